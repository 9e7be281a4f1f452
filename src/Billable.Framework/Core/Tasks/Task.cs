using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Tree;

namespace Billable.Framework.Core.Tasks;

/// <summary>
/// One step of starting, entering or leaving something. Override <see cref="DoStart"/> and call <see cref="Complete"/> when
/// the work is done; as it stands, it is a pure ordering point. Its routines end whenever it is reset.
/// </summary>
public class Task : Component
{
    [Inject]
    private readonly TaskManagerSettings _settings = null!;

    private readonly List<Task> _dependencies = [];

    public IReadOnlyList<Task> Dependencies => _dependencies;

    /// <summary>The manager that last started this task.</summary>
    public TaskManager? TaskManager { get; set; }

    /// <summary>Whether its list counts as booted only once this task has completed.</summary>
    public bool IsBoot { get; set; }

    public bool IsCompleted { get; private set; }

    public float Progress { get; set; }

    /// <summary>This task's weight in its manager's progress.</summary>
    public float MaxProgress { get; set; } = 1f;

    public double StartTime { get; private set; }

    /// <summary>Once set, later runs of the list complete this task without starting it.</summary>
    protected bool DontRunAgain { get; set; }

    public bool HasDependency(Task task) => _dependencies.Contains(task);

    public bool AddDependency(Task task)
    {
        if (HasDependency(task))
        {
            Log.Warning($"#Tasks Editor# Task {this} already depends on {task}. Ignoring dependency addition");
            return false;
        }

        _dependencies.Add(task);
        Log.Info($"#Tasks# Task {this} now depends on {task}");
        return true;
    }

    public bool RemoveDependency(Task task)
    {
        if (!_dependencies.Remove(task))
        {
            Log.Warning($"#Tasks Editor# Task {this} does not depend on {task}. Ignoring remove.");
            return false;
        }

        Log.Info($"#Tasks# Task {this} no longer depends on {task}");
        return true;
    }

    /// <summary>Resets the task and starts it as soon as its dependencies have completed, if possible inside this call.</summary>
    public void WaitDependencies()
    {
        Trace($"Task {this} is now waiting for its dependencies to complete.");
        StopTask();
        StartRoutine(DoWaitDependencies());
    }

    public void StopTask()
    {
        ClearCompletion();
        StopRoutines();
        DoStop();
    }

    public virtual void Complete()
    {
        Progress = 1f;
        IsCompleted = true;
        var now = Stage.Clock.RealTime;
        Trace(
            $"{this} completed. Start: {StartTime} Duration:{now - StartTime} IsBoot: {IsBoot} "
                + $"Total duration: {now - TaskManager?.StartTime}"
        );
    }

    public override string ToString() => Node.Name;

    internal void DependOn(IEnumerable<Task> tasks) => _dependencies.AddRange(tasks);

    internal void ClearCompletion()
    {
        Progress = 0f;
        IsCompleted = false;
    }

    protected virtual void DoStart() => Complete();

    /// <summary>Abandons running work. Called on every reset.</summary>
    protected virtual void DoStop() { }

    private bool HasAllDependenciesCompleted()
    {
        var unfinished = _dependencies.Find(static task => task is { IsAlive: true, IsCompleted: false });
        if (unfinished is not null && _settings.EnableTaskLogs)
            Trace($"Task {unfinished} has not yet finished, and is a dependency for task {this}");
        return unfinished is null;
    }

    private IEnumerable<Wait> DoWaitDependencies()
    {
        if (!HasAllDependenciesCompleted())
        {
            Trace($"Task {this} can't start because some dependencies have not completed.");
            do yield return Wait.Seconds(_settings.CheckCompletedTaskInterval);
            while (!HasAllDependenciesCompleted());
        }

        Trace($"Dependencies for task {this} have completed and now can start.");
        StartTime = Stage.Clock.RealTime;
        Trace($"{this} started at {StartTime}");
        if (DontRunAgain)
            Complete();
        else
            DoStart();
    }

    private void Trace(string message)
    {
        if (_settings.EnableTaskLogs)
            Log.Info($"#Tasks# {message}");
    }
}
