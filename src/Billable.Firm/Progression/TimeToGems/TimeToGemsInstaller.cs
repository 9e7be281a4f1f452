/*
 * Registers the conversion service along with the Settings object it is configured by, created
 * here with its defaults.
 */
using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.Progression.TimeToGems;

public sealed class TimeToGemsInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Instance(new TimeToGemsService.Settings());
        builder.Single<TimeToGemsService>();
    }
}
