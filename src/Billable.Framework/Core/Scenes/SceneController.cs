using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Framework.Core.Tasks;

namespace Billable.Framework.Core.Scenes;

/// <summary>Owns the task lists that run when its scene is entered and left. Starting either stops both first.</summary>
public sealed class SceneController(TaskManager enterTasks, TaskManager exitTasks) : Component
{
    public TaskManager EnterTasks => enterTasks;

    public TaskManager ExitTasks => exitTasks;

    /// <summary>
    /// Gives a scene a controller with empty lists, under the name that its <see cref="SceneModel"/> looks for.
    /// </summary>
    public static SceneController AddTo(Node root, string name)
    {
        var node = root.AddChild(name);
        return node.Add(new SceneController(node.AddChild("Enter").Add<TaskManager>(), node.AddChild("Exit").Add<TaskManager>()));
    }

    public void Enter() => Run(enterTasks);

    public void Exit() => Run(exitTasks);

    public IEnumerable<Wait> EnterAndWait() => RunAndWait(enterTasks);

    public IEnumerable<Wait> ExitAndWait() => RunAndWait(exitTasks);

    public void StopTasks()
    {
        enterTasks.StopTasks();
        exitTasks.StopTasks();
    }

    private void Run(TaskManager tasks)
    {
        StopTasks();
        tasks.StartTasks();
    }

    private IEnumerable<Wait> RunAndWait(TaskManager tasks)
    {
        Run(tasks);
        yield return Wait.Until(() => tasks.BootCompleted);
    }
}
