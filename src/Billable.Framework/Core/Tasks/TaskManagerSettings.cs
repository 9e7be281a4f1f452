namespace Billable.Framework.Core.Tasks;

/// <summary>How often waiting tasks look at their dependencies, and whether they say so in the log.</summary>
public sealed class TaskManagerSettings
{
    public float CheckCompletedTaskInterval { get; init; } = 0.016f;

    public bool EnableTaskLogs { get; init; }
}
