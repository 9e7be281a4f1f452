using Autofac;
using Billable.Engine.Injection;
using Billable.Engine.Routines;

namespace Billable.Modules.Tasks;

/// <summary>Runs routines for an owner that is not in the scene tree. Each owner is given a service of its own.</summary>
public interface ITaskService
{
    /// <summary>The first step runs inside this call.</summary>
    Routine StartTask(IEnumerable<Wait> task);

    /// <summary>Steps that start the task on this service and wait for its end.</summary>
    IEnumerable<Wait> StartAndWait(IEnumerable<Wait> task);

    void StopTask(Routine handle);

    void StopAllTasks();
}

/// <inheritdoc cref="ITaskService"/>
/// <remarks>Its container disposes it, so no routine outlives its owner's scene.</remarks>
public sealed class TaskService(RoutineRunner runner) : ITaskService, IDisposable
{
    private List<Routine> _routines = [];

    public Routine StartTask(IEnumerable<Wait> task)
    {
        var owned = _routines;
        owned.RemoveAll(static routine => !routine.IsRunning);
        var started = runner.Start(task);
        // A new list means that the first step has just stopped everything.
        if (owned == _routines)
            owned.Add(started);
        else
            started.Stop();
        return started;
    }

    public IEnumerable<Wait> StartAndWait(IEnumerable<Wait> task)
    {
        yield return Wait.For(StartTask(task));
    }

    public void StopTask(Routine handle) => handle.Stop();

    public void StopAllTasks()
    {
        var stopping = _routines;
        _routines = [];
        foreach (var routine in stopping)
            routine.Stop();
    }

    public void Dispose() => StopAllTasks();
}

/// <summary>Binds a new task service for each object that asks for one.</summary>
public sealed class TaskServiceInstaller : IInstaller
{
    public void Install(ContainerBuilder builder) => builder.RegisterType<TaskService>().As<ITaskService>();
}
