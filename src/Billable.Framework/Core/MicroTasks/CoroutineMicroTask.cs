using Billable.Engine.Routines;
using Billable.Engine.Tree;

namespace Billable.Framework.Core.MicroTasks;

/// <summary>
/// Runs a routine on a component. The routine reports failure through the handler it is given, or by throwing.
/// The game does not use it.
/// </summary>
public sealed class CoroutineMicroTask(
    Component host,
    Func<Action<Exception>, IEnumerable<Wait>> taskToRun,
    Action<Exception> taskOnError
) : Promise
{
    private Action? _thenAction;
    private bool _started;
    private bool _failed;

    public void Run()
    {
        if (_started)
            return;
        _started = true;
        Execute().Forget();
    }

    public Promise Then(Action action)
    {
        _thenAction += action;
        return this;
    }

    private async Future Execute()
    {
        try
        {
            await host.StartRoutine(Steps()).Completion;
        }
        catch (Exception error) when (!_failed)
        {
            Fail(error);
        }
    }

    // The follow-up is a step of the routine, so that it does not run when the host stops the routine half-way.
    private IEnumerable<Wait> Steps()
    {
        yield return Wait.For(taskToRun(Fail));
        if (!_failed)
            _thenAction?.Invoke();
    }

    private void Fail(Exception error)
    {
        _failed = true;
        taskOnError(error);
    }
}
