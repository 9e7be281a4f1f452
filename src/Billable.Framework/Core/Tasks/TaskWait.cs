using Billable.Engine.Routines;

namespace Billable.Framework.Core.Tasks;

/// <summary>Completes after some game time.</summary>
public sealed class TaskWait : Task
{
    public float SecondsToWait { get; init; }

    protected override void DoStart() => StartRoutine(WaitAndComplete());

    private IEnumerable<Wait> WaitAndComplete()
    {
        yield return Wait.Seconds(SecondsToWait);
        Complete();
    }
}
