using System.Numerics;
using Billable.Engine;
using Billable.Engine.Collision;
using Billable.Engine.Graphics;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Engine.Ui.Inspection;
using Billable.Framework.Ui;

namespace Workbench;

/// <summary>What a player can see of a game and do to it, through real input and hit-testing.</summary>
public static class Player
{
    /// <summary>How many seconds a control or a text may take to appear.</summary>
    public const double Patience = 5;

    private static readonly float[] Spots = [0.5f, 0.2f, 0.8f];

    public static bool Shows(this SimulatedGame game, string text) =>
        UiProbe.Texts(game.Stage).Any(shown => shown.Contains(text, StringComparison.Ordinal));

    /// <summary>Taps the control of that name, or else the thing in the world. Throws when the pointer cannot reach it.</summary>
    public static void Tap(this SimulatedGame game, string name)
    {
        if (!game.TryTap(name, out var problem))
            throw new InvalidOperationException(problem);
    }

    public static bool TryTap(this SimulatedGame game, string name, out string problem)
    {
        for (var waited = 0.0; waited <= Patience; waited += 0.1)
        {
            var isControl = UiProbe.TryLocate(game.Stage, name, out var onControl, out _);

            // A menu takes no taps while it comes or goes.
            var isSettled = !game.Stage.Root.FindAll<Menu>().Any(menu => menu.IsTransitioning);
            if (isSettled && (isControl ? onControl : LocateInWorld(game.Stage, name)) is { } point)
            {
                game.Get<InputState>().PushTap(point);
                game.Tick(3);
                problem = "";
                return true;
            }

            game.Wait(0.1);
        }

        UiProbe.TryLocate(game.Stage, name, out _, out problem);
        return false;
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
                if (camera.Frustum.Contains(spot) && stage.Get<DrawList>().HitTest(point) is null
                    && stage.Get<Colliders>().Raycast(camera.ScreenPointToRay(point), collider.Node.Layer)?.Collider == collider)
                    return point;
            }
        }

        return null;
    }
}
