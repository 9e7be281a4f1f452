/*
 * Lays out figures and portraits on large sheets for checking by eye. The looks are split into
 * pages, each placed on a studio floor by LineUp. ShowClips reuses that line-up and gives each
 * figure a different animation state, while ShowPortraits builds a grid of image tiles on a canvas
 * instead. Figures and animations come from the shipped content, so new looks and states join the
 * sheets without a change here.
 */
using System.Numerics;
using Billable.Engine;
using Billable.Engine.Animation;
using Billable.Engine.Content;
using Billable.Engine.Graphics;
using Billable.Engine.Ui;
using Billable.Firm.World.Figures;
using Billable.Simulation;

namespace Workbench.Shots;

/// <summary>Line-ups of every look, every clip and every portrait.</summary>
public sealed class FigureShots : IShotList
{
    private static readonly (int, int)[] Sheet = [(1600, 1000)];

    private static FigureLibrary Figures => FigureLibrary.Of(ContentFolder.Shipped);

    /// <summary>
    /// A page takes 36 looks because LineUp centres four rows of nine. Page numbers in the names
    /// start at 1.
    /// </summary>
    public IEnumerable<Shot> Shots =>
        [
            .. Figures
                .Looks.Chunk(36)
                .Select(
                    (looks, page) =>
                        new Shot($"figures-looks{page + 1}", game => LineUp(game, looks.Select(look => look.Id)))
                        {
                            Sizes = Sheet,
                        }
                ),
            new Shot("figures-clips", ShowClips) { Sizes = Sheet },
            new Shot("figures-portraits", ShowPortraits) { Sizes = Sheet },
        ];

    private static List<Figure> LineUp(SimulatedGame game, IEnumerable<string> looks, float yaw = 25)
    {
        const int Columns = 9;
        var camera = Studio.Open(game.Stage, new Vector3(0, 0.8f, 0), height: 8.4f, pitch: 38);
        // The camera looks down, so its up direction flattened onto the floor points away from the
        // viewer. The minus sign turns it round.
        var towardsCamera = -Vector3.Normalize(camera.Up with { Y = 0 });
        var figures = looks.Select(id => Figures.Build(id)).ToList();
        foreach (var (index, figure) in figures.Index())
        {
            // Columns run from -4 to 4 and rows from -1.5 to 1.5 around the centre, with the first
            // row farthest away. Index 13 is column 4, row 1: in the middle, 1.6 units behind the
            // centre.
            figure.Transform.Position =
                (camera.Right * ((index % Columns) - 4) * 1.42f) + (towardsCamera * ((index / Columns) - 1.5f) * 3.2f);
            figure.Transform.Yaw = yaw;
            game.Stage.Root.AddChild(figure.Node);
        }

        return figures;
    }

    private static void ShowClips(SimulatedGame game)
    {
        var states = AnimationLibrary.Of(ContentFolder.Shipped).Get("person").States;
        // Takes at most one look per state, so no figure is left standing without a clip.
        var looks = Figures.Looks.Take(states.Count).Select(look => look.Id);
        // A box 0.42 high standing on the floor. It is built once and shared by the figures that
        // need a seat.
        var seat = new MeshBuilder()
            .AddBox(new Bounds(new(-0.24f, 0, -0.22f), new(0.24f, 0.42f, 0.22f)), Rgba.Parse("#C98F55"))
            .Build();
        foreach (var (figure, state) in LineUp(game, looks, yaw: 0).Zip(states))
        {
            // The parameters are set to suit the state before it is played: moving for states
            // driven by a speed parameter, and the second walk type for "walk_alternate".
            figure.Animator.SetBool("isMoving", state.SpeedParameter is not null);
            figure.Animator.SetInteger("walkType", state.Name == "walk_alternate" ? 1 : 0);
            // Looping clips start halfway and the others a fifth of the way in, past their opening
            // pose. No fade means no blend with an earlier pose.
            figure.Animator.Play(state.Name, normalizedTime: state.Clip.Loops ? 0.5f : 0.2f, fade: 0);
            if (state.Name is "type" or "write" || state.Name.StartsWith("sit", StringComparison.Ordinal))
                figure.Node.AddChild("Seat").Add(new MeshView(seat));
        }
    }

    private static void ShowPortraits(SimulatedGame game)
    {
        const int Columns = 14;
        const float Cell = 216;
        var canvas = game.Stage.Root.AddChild("Portraits");
        canvas.Add<Canvas>();
        canvas.Add<CanvasScaler>();
        // After the portrait of each look, one lawyer is repeated in every mood.
        var names = Figures
            .Looks.Select(look => Portraits.NameOf(look.Id))
            .Concat(Enum.GetValues<Mood>().Select(mood => Portraits.NameOf("lawyer_02", mood)));
        foreach (var (index, name) in names.Index())
        {
            var tile = canvas.AddChild(name);
            // Positions count from the top left, with y going down as negative. Index 15 is column
            // 1, row 1, so its corner is (246, -246); tiles are 12 smaller than their cell, which
            // leaves the gap.
            var corner = new Vector2(30 + (index % Columns * Cell), -30 - (index / Columns * Cell));
            tile.Rect().Pin(Anchor.TopLeft, new Vector2(Cell - 12), corner);
            tile.Add(new Panel { Color = Rgba.Parse("#CFE3F7"), Shape = new PanelShape(24) });
            tile.AddChild("Face").Add(new Image { Sprite = name });
        }
    }
}
