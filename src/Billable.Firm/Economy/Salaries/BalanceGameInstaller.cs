using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.Economy.Salaries;

public sealed class BalanceGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder) => builder.Single<ZodBalanceService>();
}
