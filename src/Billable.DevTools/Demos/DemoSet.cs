/*
 * Builds the surroundings that the demo scenes share, so that each scene adds only its own
 * subject. Build hangs the floor, camera and caption under the given root, while Block and
 * RandomColor are small helpers that the scenes and their units also call.
 */
using System.Numerics;
using Billable.Engine;
using Billable.Engine.Graphics;
using Billable.Engine.Timing;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;

namespace Billable.DevTools.Demos;

/// <summary>What the demo scenes stand on: a floor, a camera and a line of instructions.</summary>
internal static class DemoSet
{
    public static void Build(Node root, float floorSize, float viewHeight, string instructions)
    {
        var floor = Block(new Vector3(floorSize, 0.2f, floorSize), Theme.Sand);
        var ground = root.AddChild("Floor").Add(new MeshView(floor) { IsStatic = true, CastsShadow = false });
        // Block puts the base of the box at its node, so lowering the node by the slab's thickness
        // of 0.2 brings the walkable top to y = 0.
        ground.Transform.LocalPosition = new Vector3(0, -0.2f, 0);

        // The orthographic size is half the visible height: a viewHeight of 9 gives 4.5.
        root.AddChild("Camera")
            .Add(new Camera { IsOrthographic = true, OrthographicSize = viewHeight / 2 })
            .Aim(Vector3.Zero, pitch: 46, yaw: 225, distance: 150);

        var canvas = root.AddChild("Canvas");
        canvas.Add<Canvas>();
        canvas.Add<CanvasScaler>();
        var caption = Pieces.Body().OnDark().Centered();
        caption.Text = instructions;
        canvas.AddChild(Pieces.Banner(Theme.Navy, caption).Pinned(Anchor.Top, 0, -Space.Normal).Node);
    }

    /// <summary>A box that stands on its node.</summary>
    public static Mesh Block(Vector3 size, Rgba color) =>
        new MeshBuilder().AddBox(Bounds.Around(new Vector3(0, size.Y / 2, 0), size), color).Build();

    /// <summary>
    /// Draws each channel separately and fixes alpha at 1, so the colour is opaque.
    /// </summary>
    public static Rgba RandomColor(this Dice dice) => new(dice.Value(), dice.Value(), dice.Value(), 1);
}
