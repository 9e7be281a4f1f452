/*
 * Registers the store of live statistics and the StatisticsSystem that searches it before the
 * player's server state.
 */
using Autofac;
using Billable.Engine.Injection;

namespace Billable.Framework.Services.ServerStatistics;

/// <summary>Binds the server's counters.</summary>
public sealed class DIStatisticsSystemInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<StatisticsWarehouse>();
        builder.Single<StatisticsSystem>();
    }
}
