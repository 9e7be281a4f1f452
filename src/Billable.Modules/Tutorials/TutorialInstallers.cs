using Autofac;
using Billable.Engine.Injection;

namespace Billable.Modules.Tutorials;

/// <summary>Binds the tutorials service; its four ports are the game's.</summary>
public sealed class TutorialModuleInstaller : IInstaller
{
    public void Install(ContainerBuilder builder) => builder.Single<TutorialsService>();
}

/// <summary>Binds the module for a game that brings only its settings and its controller factory.</summary>
public sealed class DefaultTutorialGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<DefaultTutorialProgressService>();
        builder.Single<DefaultTutorialEventsListener>();
        builder.Install(new TutorialModuleInstaller());
    }
}

/// <summary>Ignores what it hears.</summary>
public sealed class DefaultTutorialEventsListener : ITutorialEventsListener
{
    public void OnTutorialStepCompleted(string tutorialId, int step) { }

    public void OnTutorialFinished(string tutorialId) { }
}
