/*
 * Sells packs for real-money prices in two steps: the store takes payment and returns a receipt,
 * then the server trades that receipt for the pack. Product details come from StoreCatalogue, so a
 * pack cannot be bought before its product has been loaded. Whether a pack may be shown is a
 * separate question, answered by the availability service, and Purchase does not ask it again.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.Data.Design;
using Billable.Firm.LiveOps.Purchases;
using Billable.Framework.Server;
using Billable.Framework.Services.Analytics;

namespace Billable.Firm.LiveOps.Shop;

/// <summary>Says which packs are on offer, and sells them.</summary>
public interface IShopService
{
    bool IsAvailableInApp(string staticId);

    NativeInApp? FindNativeInApp(string staticId);

    /// <summary>Has the store take payment and the server credit the pack. Neither callback runs if the player backs out.</summary>
    void Purchase(string staticId, string context, Action onGranted, Action onError);
}

/// <inheritdoc/>
public sealed class ShopService : IShopService
{
    [Inject]
    private readonly IShopItemAvailabilityService _availability = null!;

    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly StoreCatalogue _catalogue = null!;

    [Inject]
    private readonly IStore _store = null!;

    [Inject]
    private readonly CallFactory _calls = null!;

    [Inject]
    private readonly PurchasesService _purchases = null!;

    [Inject]
    private readonly IAnalyticsProvider _analytics = null!;

    public bool IsAvailableInApp(string staticId) => _availability.IsAvailable(staticId);

    /// <summary>
    /// Gives null both for an id that the design lacks and for a pack without a loaded store
    /// product, so callers must handle a missing price.
    /// </summary>
    public NativeInApp? FindNativeInApp(string staticId)
    {
        if (!_design.InApps.TryGetValue(staticId, out var pack))
        {
            Log.Error($"InApp with static id {staticId} not found");
            return null;
        }

        // A pack without a SKU of its own is looked up by its id, the same fallback that
        // PretendStore uses when it names its products.
        var product = _catalogue.Find(pack.Sku ?? pack.Id);
        // Before the catalogue has loaded, a missing product is expected, so it is logged as an
        // error only afterwards.
        if (product is null && _catalogue.IsLoaded)
            Log.Error($"Failed to find a native inapp with id {staticId}");
        return product;
    }

    public void Purchase(string staticId, string context, Action onGranted, Action onError)
    {
        // Without a product nothing can be charged, so the error callback runs at once and the
        // store is never asked.
        if (FindNativeInApp(staticId) is not { } product)
        {
            onError();
            return;
        }

        _store.Buy(
            product,
            receipt =>
            {
                var call = _calls.Create<CallInApp>();
                call.InApp = staticId;
                call.Receipt = receipt;
                // Payment alone grants nothing: the success callback waits for the server to
                // accept the receipt, and a failed call ends in onError.
                _purchases.Send(call, Granted, onError);
            }
        );

        // The caller's own work comes first, and the sale is reported after it. An exception in
        // onGranted would therefore keep the event from being sent.
        void Granted()
        {
            onGranted();
            _analytics.SendEvent(
                new BusinessEvent(
                    "InApp",
                    staticId,
                    product.PriceValue,
                    product.PriceText,
                    product.CurrencyCode,
                    context,
                    null,
                    null
                )
            );
        }
    }
}
