/*
 * Draws the pictures that DialogCharacterWidget asks for by name. NameOf builds the name from
 * character, expression and face, and Sitters maps each such name back to what is needed to pose
 * the figure, so both sides must go through NameOf.
 */
using Billable.Engine.Content;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.World.Figures;

namespace Billable.Firm.Dialogs.Characters;

/// <summary>Waist-up sprites of the cast, one for each expression and mouth. It belongs in the root container.</summary>
public sealed class SpeakerPortraits(ContentFolder content, MeshSprites sprites) : ISpriteSource
{
    /// <summary>
    /// Built at first use from every character with every expression. Distinct matters when an
    /// expression speaks with its resting face: the name would occur twice and ToDictionary would
    /// throw.
    /// </summary>
    private Dictionary<string, (string Look, CharacterExpressionData Expression, Mood Face)> Sitters =>
        field ??= (
            from character in DialogCast.Of(content).Characters
            from expression in DialogCast.Of(content).Expressions
            from face in new[] { expression.Value.Face, expression.Value.Speaking }.Distinct()
            select (NameOf(character.Key, expression.Key, face), (character.Value, expression.Value, face))
        ).ToDictionary();

    public static string NameOf(string characterId, string expression, Mood face) => $"speaker_{characterId}_{expression}_{face}";

    public bool Has(string name) => Sitters.ContainsKey(name);

    public SpritePixels? Draw(string name, int size)
    {
        // Throws for a name that Has does not know.
        var (look, expression, face) = Sitters[name];
        var figure = FigureLibrary.Of(content).Build(look, face).Node;
        // A joint that this figure lacks is skipped.
        foreach (var (joint, turn) in expression.Pose)
            figure.Find(joint)?.Transform.LocalRotation = Transform.Euler(turn.X, turn.Y, turn.Z);
        return sprites.Draw(
            Portraits.PictureOf(figure) with
            {
                Focus = new(0, 1.2f, 0),
                Span = 1.44f,
                Pitch = 8,
                Yaw = 164,
            },
            size
        );
    }
}
