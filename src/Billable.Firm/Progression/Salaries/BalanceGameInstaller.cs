/*
 * Registers ZodBalanceService with the Autofac container through the Single extension.
 */
using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.Progression.Salaries;

public sealed class BalanceGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder) => builder.Single<ZodBalanceService>();
}
