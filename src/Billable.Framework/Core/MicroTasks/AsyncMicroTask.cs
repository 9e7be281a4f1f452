using Billable.Engine.Diagnostics;

namespace Billable.Framework.Core.MicroTasks;

/// <summary>
/// Runs its work, handler and follow-up actions on a thread of its own, so they must not touch the game.
/// The game does not use it.
/// </summary>
public sealed class AsyncMicroTask(Action taskToRun, Action<Exception> taskOnError) : MicroTask(taskToRun, taskOnError)
{
    public override void Run() => new Thread(() => Log.Guard(SafeExecution)) { IsBackground = true }.Start();
}
