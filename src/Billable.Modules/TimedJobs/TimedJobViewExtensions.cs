using Billable.Engine.Tweens;

namespace Billable.Modules.TimedJobs;

/// <summary>What the owners of jobs do alike with a job's progress view.</summary>
public static class TimedJobViewExtensions
{
    private const float FinishedViewSeconds = 1;

    /// <summary>Leaves the view, if there is one, a moment to show the finish, and then takes it out of the world.</summary>
    public static void RetireView(this TimedJobController job, Tweener tweener)
    {
        if (job.View is { } view)
            tweener
                .Sequence()
                .AppendCallback(view.ShowFinish)
                .AppendInterval(FinishedViewSeconds)
                .AppendCallback(job.DespawnFromWorld);
    }
}
