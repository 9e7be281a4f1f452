namespace Billable.Framework.Core.Tasks;

/// <summary>
/// A task that works until it has completed once; every later start completes at once. The game does not use it.
/// </summary>
public abstract class TaskCacheable : Task
{
    private bool _alreadyCompleted;

    public override void Complete()
    {
        _alreadyCompleted = true;
        base.Complete();
    }

    protected sealed override void DoStart()
    {
        if (_alreadyCompleted)
            base.Complete();
        else
            DoStartCache();
    }

    protected abstract void DoStartCache();
}
