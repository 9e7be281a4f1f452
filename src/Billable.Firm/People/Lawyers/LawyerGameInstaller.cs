using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.People.Lawyers;

public sealed class LawyerGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<LawyersSystem>();
        builder.Single<LawyerSalaries>();
        builder.Single<LawyersSystemEventsListener>();
    }
}
