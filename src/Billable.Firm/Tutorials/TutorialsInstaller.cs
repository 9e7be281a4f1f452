using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.Tutorials;

/// <summary>Binds the tutorials.</summary>
public sealed class TutorialsInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<TutorialsService>();
        builder.Single<ZodTutorialProgressService>();
        builder.Single<ZodTutorialsHelper>();
        builder.Single<ZodTutorialAnalyticsService>();
    }
}
