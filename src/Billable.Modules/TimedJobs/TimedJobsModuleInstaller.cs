using Autofac;
using Billable.Engine.Injection;

namespace Billable.Modules.TimedJobs;

/// <summary>
/// Binds the registry and its default factories. A game that shows jobs adds an <see cref="ITimedJobViewsPool"/>.
/// </summary>
public sealed class TimedJobsModuleInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<TimedJobsSystem>();
        builder.Single<TimedJobModelDefaultFactory>();
        builder.Single<TimedJobControllerDefaultFactory>();
    }
}
