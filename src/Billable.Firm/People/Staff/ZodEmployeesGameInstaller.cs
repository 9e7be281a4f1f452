/*
 * Registers the two employee systems, the service for changing lawyers and the UI adapter with the
 * Autofac container, which then builds them and supplies their dependencies.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Firm.People.Lawyers;
using Billable.Firm.Ui.Menus.Staff;

namespace Billable.Firm.People.Staff;

/// <summary>Binds the support staff's systems.</summary>
public sealed class ZodEmployeesGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<EmployeesSystem>();
        builder.Single<EmployeesHiringSystem>();
        builder.Single<LawyerCanBeChangedService>();
        builder.Single<UIEmployeesAdapter>();
    }
}
