using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.Economy.GemPrices;

/// <summary>Binds the price of finishing a wait now.</summary>
public sealed class TimeToGemsInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Instance(new TimeToGemsService.Settings());
        builder.Single<TimeToGemsService>();
    }
}
