/*
 * Registers ZodBalanceService in the container, so that other classes can have it injected.
 */
using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.Economy.Salaries;

/// <summary>Binds the payroll.</summary>
public sealed class BalanceGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder) => builder.Single<ZodBalanceService>();
}
