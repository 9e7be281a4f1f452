using Billable.Engine.Routines;

namespace Billable.Framework.Core.Tasks;

/// <summary>Completes after some game time. The game does not use it.</summary>
public sealed class TaskWait : RoutineTask
{
    public float SecondsToWait { get; init; }

    protected override IEnumerable<Wait> Run()
    {
        yield return Wait.Seconds(SecondsToWait);
    }
}
