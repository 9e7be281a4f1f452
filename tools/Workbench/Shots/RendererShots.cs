/*
 * Takes a snapshot of the world with the clock at cycle position 0 and shows it as a picture on
 * the screen. The second camera borrows the pose of the main one, and its target texture goes onto
 * a canvas.
 */
using System.Numerics;
using Billable.Engine.Graphics;
using Billable.Engine.Ui;
using Billable.Simulation;
using Billable.Templates.Utilities;

namespace Workbench.Shots;

/// <summary>What the renderer can do and the firm does not ask of it.</summary>
public sealed class RendererShots : IShotList
{
    public IEnumerable<Shot> Shots => [new("renderer-night-snapshot", ShowSnapshotAtNight) { Sizes = Shot.OneSize }];

    private static void ShowSnapshotAtNight(SimulatedGame game)
    {
        FirmDriver.Start(game);
        game.Get<ShaderGlobals>().CyclePosition = 0;

        var eye = game.Get<RenderWorld>().Camera!.Transform;
        var lens = game.Stage.Root.AddChild("Lens").Add(new SnapshotCamera { ResolutionDownsampling = 3, ExposureTime = 60 });
        // The pose is copied before the snapshot is taken, since a new node does not start where
        // the main camera stands.
        lens.Transform.Position = eye.Position;
        lens.Transform.Rotation = eye.Rotation;
        lens.TakeSnapshot();

        var canvas = game.Stage.Root.AddChild("Snapshot");
        canvas.Add<Canvas>();
        canvas.AddChild("Picture").Add(new PictureView(lens.TargetTexture)).Node.Rect().Pin(Anchor.Center, new Vector2(900));
        // One tick lets the game take in the canvas that was just added.
        game.Tick();
    }
}
