using System.Numerics;
using Billable.Engine;
using Billable.Engine.Collision;
using Billable.Engine.Graphics;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Engine.Ui.Inspection;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;

namespace Billable.Simulation;

/// <summary>What a player can see of a game and do to it, through real input and hit-testing.</summary>
public static class Player
{
    /// <summary>How many seconds a control or a text may take to appear.</summary>
    public const double Patience = 5;

    /// <summary>How many seconds of play may go into saving up, or into waiting for work to be done.</summary>
    public const double LongPatience = 1800;

    private const int DragSteps = 3;

    // A quick hand takes a tenth of a second.
    private const int PressFrames = 6;

    // The seconds between two looks at what is about to be tapped.
    private const double Glance = 0.05;

    // In pixels.
    private const float EdgeWidth = 3;

    private static readonly float[] Spots = [0.5f, 0.2f, 0.8f];

    public static bool Shows(this SimulatedGame game, string text) =>
        UiProbe.Texts(game.Stage).Any(shown => shown.Contains(text, StringComparison.Ordinal));

    /// <summary>Whether no menu is coming or going. One that is takes no taps.</summary>
    public static bool IsSettled(this SimulatedGame game) => !game.Stage.Root.FindAll<Menu>().Any(menu => menu.IsTransitioning);

    /// <summary>The active buttons whose names start with the prefix.</summary>
    public static IEnumerable<ButtonBase> Buttons(this SimulatedGame game, string prefix) =>
        game.Stage.Root.FindAll<ButtonBase>().Where(button => button.Node.Name.StartsWith(prefix, StringComparison.Ordinal));

    /// <summary>Drags with the left button, and holds still before letting go so that nothing is flung.</summary>
    public static void Drag(this SimulatedGame game, Vector2 from, Vector2 to, int framesHeld = 12)
    {
        var input = game.Get<InputState>();
        input.Push(InputEvent.PointerDown(from));
        for (var step = 1; step <= DragSteps; step++)
        {
            game.Tick();
            input.Push(InputEvent.PointerMoved(Vector2.Lerp(from, to, (float)step / DragSteps)));
        }

        game.Tick(1 + framesHeld);
        input.Push(InputEvent.PointerUp(to));
        game.Tick();
    }

    /// <summary>Taps the control of that name, or drags to the thing in the world and taps it. Throws if it cannot.</summary>
    public static void Tap(this SimulatedGame game, string name)
    {
        if (!game.TryTap(name, out var problem))
            throw new InvalidOperationException(problem);
    }

    public static bool TryTap(this SimulatedGame game, string name, out string problem)
    {
        problem = "";
        Vector2? last = null;
        for (var waited = 0.0; waited <= Patience; waited += Glance)
        {
            var isControl = UiProbe.TryLocate(game.Stage, name, out var onControl, out problem);
            var point = isControl ? NearEdge(game.Stage, onControl) : LocateInWorld(game.Stage, name);
            if (point is null)
                DragTowards(game, name);

            // What still moves is not aimed at yet.
            if (!game.IsSettled())
                point = null;
            if (point is { } aim && aim == last)
            {
                game.Click(aim);
                return true;
            }

            last = point;
            game.Wait(Glance);
        }

        return false;
    }

    /// <summary>Clicks as a hand does, which takes some frames.</summary>
    public static void Click(this SimulatedGame game, Vector2 point)
    {
        var input = game.Get<InputState>();
        input.Push(InputEvent.PointerDown(point));
        game.Tick(PressFrames);
        input.Push(InputEvent.PointerUp(point));
        game.Tick(2);
    }

    /// <summary>At the right end of the control at this point, if the pointer reaches it there: a hand seldom hits the middle.</summary>
    private static Vector2 NearEdge(Stage stage, Vector2 point)
    {
        var control = ControlAt(point);
        if (control is null)
            return point;
        var edge = point with { X = control.Rect().ScreenBox.Max.X - EdgeWidth };
        return ControlAt(edge) == control ? edge : point;

        Node? ControlAt(Vector2 place) =>
            PointerDispatcher.Nearest<IPressHandler>(stage.Get<DrawList>().HitTest(place)?.Rect.Node);
    }

    private static void DragTowards(SimulatedGame game, string name)
    {
        var centre = game.Get<Screen>().Size / 2;
        if (
            game.Get<RenderWorld>().Camera is not { } camera
            || game.Stage.Root.Find(name)?.Get<BoxCollider>() is not { } collider
            || game.Get<DrawList>().HitTest(centre) is not null
        )
            return;
        var offset = Vector2.Clamp(
            camera.WorldToScreen(collider.WorldBounds.Center).AsVector2() - centre,
            -centre / 2,
            centre / 2
        );
        if (offset.Length() > centre.Length() / 8)
            game.Drag(centre, centre - offset);
    }

    private static Vector2? LocateInWorld(Stage stage, string name)
    {
        if (stage.Get<RenderWorld>().Camera is not { } camera || stage.Root.Find(name) is not { } node)
            return null;
        foreach (var collider in node.FindAll<BoxCollider>())
        {
            var box = collider.WorldBounds;
            foreach (var spot in Spots.SelectMany(_ => Spots, (x, z) => box.Min + (box.Size * new Vector3(x, 0.5f, z))))
            {
                var point = camera.WorldToScreen(spot).AsVector2();
                if (
                    camera.Frustum.Contains(spot)
                    && stage.Get<DrawList>().HitTest(point) is null
                    && stage.Get<Colliders>().Raycast(camera.ScreenPointToRay(point), collider.Node.Layer)?.Collider == collider
                )
                    return point;
            }
        }

        return null;
    }
}
