using Billable.Engine.Routines;

namespace Billable.Framework.Core.Tasks;

/// <summary>A task that is over as soon as its one step has run.</summary>
public abstract class InstantTask : Task
{
    protected abstract void Run();

    protected sealed override void DoStart()
    {
        Run();
        Complete();
    }
}

/// <summary>A task that is over when its awaited work is. Work that fails is logged and leaves the task open.</summary>
public abstract class AsyncTask : Task
{
    protected abstract Future Run();

    protected sealed override void DoStart() => StartRoutine(RunAndComplete());

    private IEnumerable<Wait> RunAndComplete()
    {
        yield return Wait.For(Run());
        Complete();
    }
}

/// <summary>A task that is over when its routine is. A routine that fails is logged and leaves the task open.</summary>
public abstract class RoutineTask : Task
{
    protected abstract IEnumerable<Wait> Run();

    protected sealed override void DoStart() => StartRoutine(RunAndComplete());

    private IEnumerable<Wait> RunAndComplete()
    {
        yield return Wait.For(Run());
        Complete();
    }
}
