/*
 * Registers the sales system and both sales warehouses with the Autofac builder, so that they can
 * be resolved once the container is built.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Framework.GameData.Warehouses;

namespace Billable.Framework.GameData.Offers;

/// <summary>Binds sales and incremental sales.</summary>
public sealed class DISalesInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<SalesSystem>();
        builder.Single<SalesWarehouse>();
        builder.Single<IncrementalSalesWarehouse>();
    }
}
