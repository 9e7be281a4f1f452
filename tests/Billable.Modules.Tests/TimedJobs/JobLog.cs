/*
 * Turns job callbacks into short strings in call order, so a test can compare a whole run as one
 * list, and lets it act inside the finish callback.
 */
using Billable.Modules.TimedJobs;

namespace Billable.Modules.Tests.TimedJobs;

/// <summary>Writes down what a job reports.</summary>
internal sealed class JobLog : ITimedJobEventsListener
{
    public List<string> Heard { get; } = [];

    public Action? WhenFinished { get; init; }

    public void OnJobStarted(TimedJobController job) => Heard.Add("started");

    public void OnJobProgress(TimedJobController job) => Heard.Add($"{job.Progress * 100:0}%");

    public void OnJobFinished(TimedJobController job)
    {
        Heard.Add("finished");
        WhenFinished?.Invoke();
    }
}
