using Billable.Engine.Routines;
using Billable.Engine.Tree;

namespace Billable.Framework.Core.MicroTasks;

/// <summary>Makes micro tasks. One made without an error handler throws when its work fails. The game does not use it.</summary>
public static class MicroTaskFactory
{
    public static MicroTask CreateMicroTask(Action taskToRun, Action<Exception>? taskOnError = null) =>
        new(taskToRun, taskOnError ?? DefaultErrorAction);

    public static AsyncMicroTask CreateAsyncMicroTask(Action taskToRun, Action<Exception>? taskOnError = null) =>
        new(taskToRun, taskOnError ?? DefaultErrorAction);

    public static CoroutineMicroTask CreateCoroutineMicroTask(
        Component host,
        Func<Action<Exception>, IEnumerable<Wait>> taskToRun,
        Action<Exception>? taskOnError = null
    ) => new(host, taskToRun, taskOnError ?? DefaultErrorAction);

    public static void DefaultErrorAction(Exception error) => throw new InvalidOperationException("task failed", error);
}
