using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Framework.Core.Tasks;

namespace Billable.Framework.Core.Scenes;

/// <summary>Owns the task lists that run when its scene is entered and left. Starting either stops both first.</summary>
public sealed class SceneController : Component
{
    public TaskManager? EnterTasks { get; init; }

    public TaskManager? ExitTasks { get; init; }

    public void Enter() => Run(EnterTasks);

    public void Exit() => Run(ExitTasks);

    public IEnumerable<Wait> EnterAndWait() => RunAndWait(EnterTasks);

    public IEnumerable<Wait> ExitAndWait() => RunAndWait(ExitTasks);

    public void StopTasks()
    {
        EnterTasks?.StopTasks();
        ExitTasks?.StopTasks();
    }

    private void Run(TaskManager? tasks)
    {
        StopTasks();
        tasks?.StartTasks();
    }

    private IEnumerable<Wait> RunAndWait(TaskManager? tasks)
    {
        Run(tasks);
        while (tasks is { BootCompleted: false })
            yield return Wait.NextFrame;
    }
}
