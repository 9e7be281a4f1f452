using Billable.Engine.Injection;
using Billable.Framework.Core.Tasks;

namespace Billable.Framework.Core.Restarts;

/// <summary>Starts the game over. The game does not use it.</summary>
public sealed class TaskRestart : InstantTask
{
    [Inject]
    private readonly RestartManager _restartManager = null!;

    protected override void Run() => _restartManager.Restart();
}

/// <summary>Begins watching for a player who has stopped touching the game. The game does not use it.</summary>
public sealed class TaskEnableInactivityCheck : InstantTask
{
    [Inject]
    private readonly RestartManager _restartManager = null!;

    protected override void Run() => _restartManager.IsInactivityCheckDisabled = false;
}
