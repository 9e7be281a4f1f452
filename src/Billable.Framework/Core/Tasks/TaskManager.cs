using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Framework.Core.Messaging;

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

/// <summary>Runs a list of tasks, each as soon as its dependencies have completed.</summary>
public class TaskManager : Component, ITaskManager
{
    [Inject]
    private readonly IMessageBus _bus = null!;

    [Inject]
    private readonly TaskManagerSettings _settings = null!;

    [Inject]
    private readonly SceneLoader _scenes = null!;

    private List<Task> _tasks = [];

    /// <summary>When set, the list is collected from this node and its active descendants at every start.</summary>
    public Node? TaskContainer { get; init; }

    public IReadOnlyList<Task> Tasks => _tasks;

    public double StartTime { get; private set; }

    public bool BootCompleted { get; private set; }

    /// <summary>Appends a boot task, on a child node named after its class, that starts after the given ones.</summary>
    public T Add<T>(params Task[] after)
        where T : Task, new() => Add(new T(), after);

    /// <inheritdoc cref="Add{T}(Task[])"/>
    public T Add<T>(T task, params Task[] after)
        where T : Task
    {
        task.IsBoot = true;
        task.DependOn(after);
        _tasks.Add(task);
        return (TaskContainer ?? Node).AddChild(task.GetType().Name).Add(task);
    }

    public void StartTasks()
    {
        BootCompleted = false;
        StartTime = Stage.Clock.RealTime;
        _bus.Notify(new LoadingStartEvent((float)StartTime));
        if (TaskContainer is not null)
            _tasks = [.. TaskContainer.FindAll<Task>()];

        // All are cleared first, or a task listed before its dependency would take the last run's completion for this one's.
        foreach (var task in _tasks)
            task.ClearCompletion();
        foreach (var task in _tasks)
        {
            task.TaskManager = this;
            task.WaitDependencies();
        }

        StartRoutine(WaitBootCompleted());
    }

    public void StopTasks()
    {
        StopRoutines();
        foreach (var task in _tasks)
            task.StopTask();
    }

    public float GetBootProgress()
    {
        float done = 0f,
            total = 0f;
        foreach (var task in _tasks)
        {
            if (task.IsBoot)
            {
                done += task.Progress;
                total += task.MaxProgress;
            }
        }

        return done == 0f ? 0f : done / total;
    }

    protected virtual void OnBootTasksCompleted() { }

    private IEnumerable<Wait> WaitBootCompleted()
    {
        do yield return Wait.Seconds(_settings.CheckCompletedTaskInterval);
        while (_tasks.Exists(static task => task is { IsBoot: true, IsCompleted: false }));

        BootCompleted = true;
        var now = Stage.Clock.RealTime;
        _bus.Notify(new LoadingEndEvent((float)now, (float)(now - StartTime), _scenes.Main?.Name ?? ""));
        OnBootTasksCompleted();
    }
}
