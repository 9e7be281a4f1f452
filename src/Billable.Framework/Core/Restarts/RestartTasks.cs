using Billable.Engine.Injection;
using Billable.Framework.Core.Tasks;

namespace Billable.Framework.Core.Restarts;

/// <summary>Starts the game over.</summary>
public sealed class TaskRestart : Task
{
    [Inject] private readonly RestartManager _restartManager = null!;

    protected override void DoStart()
    {
        _restartManager.Restart();
        Complete();
    }
}

/// <summary>Begins watching for a player who has stopped touching the game.</summary>
public sealed class TaskEnableInactivityCheck : Task
{
    [Inject] private readonly RestartManager _restartManager = null!;

    protected override void DoStart()
    {
        _restartManager.IsInactivityCheckDisabled = false;
        Complete();
    }
}
