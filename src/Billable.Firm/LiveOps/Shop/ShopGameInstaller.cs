/*
 * Registers the shop's classes with the container so that they can be injected into one another.
 * PretendStore is the IStore through which StoreCatalogue loads prices and ShopService takes
 * payment.
 */
using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.LiveOps.Shop;

/// <summary>Binds the store, the shop, its sales and the inventory.</summary>
public sealed class ShopGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<PretendStore>();
        builder.Single<StoreCatalogue>();
        builder.Single<ShopService>();
        builder.Single<ShopItemAvailabilityService>();
        builder.Single<InventoryService>();
        builder.Single<ZodSaleDynamicModelProvider>();
        builder.Single<UIShopAdapter>();
        builder.Single<UISalesAdapter>();
    }
}
