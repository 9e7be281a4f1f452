namespace Billable.Framework.Core.MicroTasks;

/// <summary>
/// Deferred work to which follow-up actions can be chained. They run only when the work succeeded. The game does not use it.
/// </summary>
public interface Promise
{
    void Run();

    Promise Then(Action action);
}

/// <summary>Runs its work once, on the caller's thread, and hands any error to its handler. The game does not use it.</summary>
public class MicroTask(Action taskToRun, Action<Exception> taskOnError) : Promise
{
    private Action? _taskToRun = taskToRun;

    public virtual void Run() => SafeExecution();

    public Promise Then(Action action)
    {
        _taskToRun += action;
        return this;
    }

    protected void SafeExecution()
    {
        try
        {
            _taskToRun?.Invoke();
        }
        catch (Exception error)
        {
            taskOnError(error);
        }

        _taskToRun = null;
    }
}
