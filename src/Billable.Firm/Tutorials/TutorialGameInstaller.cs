using Autofac;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Firm.Tutorials.Catalogue;
using Billable.Modules.Tutorials;

namespace Billable.Firm.Tutorials;

/// <summary>Puts the tutorials' views under the scene's root, and binds the module with the firm's side of it.</summary>
public sealed class TutorialGameInstaller(Node root) : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        var settings = root.AddChild("Tutorials").Add<TutorialSettings>();
        builder.Install(new TutorialModuleInstaller());
        builder.Instance(settings);
        builder.Instance<ITutorialSettingsProvider>(settings);
        builder.Single<GameplayEventsListener>();
        builder.Single<ZodTutorialAnalyticsService>();
        builder.Single<ZodTutorialEventsListener>();
        builder.Single<ZodTutorialProgressService>();
        builder.Single<ZodTutorialsHelper>();
        builder.Single<ZodTutorialControllerFactory>();
    }
}
