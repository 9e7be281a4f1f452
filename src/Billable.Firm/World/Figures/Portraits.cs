/*
 * Serves portrait sprites by name. The table of names is made at first use from the looks, their
 * aliases and the moods. Draw finds the look and mood there, builds a fresh figure and has its
 * merged meshes drawn, while PictureOf does the same merging for a figure that a caller has posed.
 */
using System.Numerics;
using Billable.Engine;
using Billable.Engine.Content;
using Billable.Engine.Graphics;
using Billable.Engine.Tree;
using Billable.Engine.Ui;

namespace Billable.Firm.World.Figures;

/// <summary>
/// Head-and-shoulders sprites drawn from the figures themselves: "portrait_" and a look's id,
/// with "_glad" or "_cross" at the end for a mood.
/// </summary>
public sealed class Portraits(ContentFolder content, MeshSprites sprites) : ISpriteSource
{
    private static readonly Lighting Light = new()
    {
        ToSun = new Vector3(-0.35f, 0.6f, 1f),
        Sun = new Rgba(0.33f, 0.30f, 0.24f),
        Sky = new Rgba(0.80f, 0.81f, 0.88f),
        Ground = new Rgba(0.68f, 0.66f, 0.70f),
    };

    private FigureLibrary Figures => FigureLibrary.Of(content);

    private Dictionary<string, (Look Look, Mood Mood)> Sitters => field ??= ListSitters();

    public static string NameOf(string lookId, Mood mood = Mood.Calm) => WithMood($"portrait_{lookId}", mood);

    public bool Has(string name) => Sitters.ContainsKey(name);

    /// <summary>
    /// Expects a name that Has accepts; another one throws here instead of giving null.
    /// </summary>
    public SpritePixels? Draw(string name, int size)
    {
        var (look, mood) = Sitters[name];
        return sprites.Draw(PictureOf(Figures.Build(look.Id, mood).Node), size);
    }

    /// <summary>A figure's head and shoulders, as it is posed.</summary>
    public static MeshPicture PictureOf(Node figure)
    {
        var mesh = new MeshBuilder();
        // World matrices bake the pose into the merged mesh. The focus below is a fixed point 1.22
        // above the origin, so the figure must stand there to be in the picture.
        foreach (var view in figure.FindAll<MeshView>())
            mesh.Add(view.Mesh, view.Transform.WorldMatrix, view.Palette);
        return new MeshPicture(mesh.Build())
        {
            Focus = new(0, 1.22f, 0),
            Span = 1.16f,
            Pitch = 14,
            Yaw = 196,
            Lighting = Light,
        };
    }

    /// <summary>
    /// Calm adds nothing, while Glad turns portrait_x into portrait_x_glad.
    /// </summary>
    private static string WithMood(string name, Mood mood) =>
        mood == Mood.Calm ? name : $"{name}_{mood.ToString().ToLowerInvariant()}";

    /// <summary>
    /// A look gives one name per mood, and as many again if it has an alias; OfType drops a missing
    /// one. Names that differ only in case count as duplicates and make ToDictionary throw.
    /// </summary>
    private Dictionary<string, (Look, Mood)> ListSitters() =>
        (
            from look in Figures.Looks
            from name in new[] { NameOf(look.Id), look.PortraitAlias }.OfType<string>()
            from mood in Enum.GetValues<Mood>()
            select (WithMood(name, mood), (look, mood))
        ).ToDictionary(StringComparer.OrdinalIgnoreCase);
}
