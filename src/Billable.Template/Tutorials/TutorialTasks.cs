using Autofac;
using Billable.Engine.Injection;
using Billable.Engine.StateMachines;
using Billable.Engine.Tree;
using Billable.Framework.Core.Tasks;

namespace Billable.Templates.Tutorials;

/// <summary>Runs a tutorial, if it is due, and completes when it has finished.</summary>
public sealed class TaskInitTutorial(TutorialController tutorial) : Task
{
    public void StopTutorial()
    {
        tutorial.ResetTutorial();
        tutorial.Disable();
    }

    protected override void DoStart()
    {
        if (!tutorial.CanBeEnabled())
        {
            Complete();
            return;
        }

        tutorial.FinishCallback = Complete;
        tutorial.Enable();
    }
}

public sealed class TaskStopAllTutorials : InstantTask
{
    protected override void Run() => Stage.Root.FindAll<TaskInitTutorial>().ToList().ForEach(task => task.StopTutorial());
}

/// <summary>Binds a scene's tutorials, each under its progress id, and the actions of their graphs.</summary>
public sealed class DITutorialControllersInstaller(params TutorialController[] tutorials) : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Install(ActionSource.Of<TutorialController>());
        foreach (var tutorial in tutorials)
            builder.Instance(tutorial, tutorial.ProgressId);
    }
}
