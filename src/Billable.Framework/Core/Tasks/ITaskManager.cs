namespace Billable.Framework.Core.Tasks;

/// <summary>A list of tasks that can be run, and run again.</summary>
public interface ITaskManager
{
    /// <summary>Whether every boot task has completed since the last start.</summary>
    bool BootCompleted { get; }

    void StartTasks();

    void StopTasks();

    /// <summary>The share of the boot tasks that is done, from 0 to 1.</summary>
    float GetBootProgress();
}
