/*
 * Shows a timed job's progress as a round dial above its node. The template builds the nodes, then
 * a run goes from ShowStart through ShowProgress to ShowFinish. Disabling puts the dial back to
 * its unseen state for the next use.
 */
using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.World.Visuals;
using Billable.Modules.TimedJobs;

namespace Billable.Firm.World.JobProgress;

/// <summary>A dial over a working person that pops up, fills and shrinks away.</summary>
public sealed class ZodTimedJobView(Image fill, Node container) : Component, ITimedJobView
{
    private const float PopSeconds = 0.2f;
    /// <summary>
    /// Shared by both eases: the dial swings past full size before it settles, and swells a little
    /// before it shrinks.
    /// </summary>
    private const float Overshoot = 1.7f;
    private const float DialSize = 60f;
    private const float Height = 2.1f;

    public static Template Template { get; } = new(Build);

    public Vector3 Position
    {
        get => Transform.Position;
        set => Transform.Position = value;
    }

    public void ShowStart()
    {
        ShowProgress(0);
        ScaleTo(1, Ease.OutBack);
    }

    /// <summary>
    /// Takes a share from 0 for empty to 1 for full.
    /// </summary>
    public void ShowProgress(float progress) => fill.FillAmount = progress;

    public void ShowFinish()
    {
        ShowProgress(1);
        // Only shrinks the dial; the node stays enabled until its owner puts it away.
        ScaleTo(0, Ease.InBack);
    }

    // A view goes back to its pool in any state, and must come out of it unseen.
    protected override void OnDisabled()
    {
        // Comes before the reset, or a running tween would set the scale again afterwards.
        container.KillTweens();
        container.Transform.LocalScale = Vector3.Zero;
    }

    private static Node Build()
    {
        var fill = Pieces.Plate(Theme.Info, Shapes.Round).Filling(DialSize / 8);
        var dial = Pieces
            .Plate(Theme.White, Shapes.Round with { Border = 4, BorderColor = Theme.Ink })
            .Sized(DialSize)
            .With(fill);
        fill.FillMethod = FillMethod.Radial;
        // The same state that OnDisabled restores, so new and reused views both pop up from
        // nothing.
        dial.Transform.LocalScale = Vector3.Zero;

        var root = new Node("JobProgress");
        root.AddChild(Overhead.Of(dial, Height));
        root.Add(new ZodTimedJobView(fill, dial.Node));
        return root;
    }

    private void ScaleTo(float scale, Ease ease)
    {
        // A short job can finish within the 0.2 seconds of its pop. Without this, two tweens would
        // pull the scale both ways.
        container.KillTweens();
        container.TweenScale(scale, PopSeconds).SetEase(ease, Overshoot);
    }
}
