/*
 * Keeps the store's products by SKU for the shop to look up. TaskLoadStoreProducts starts the load
 * and finishes without waiting, so until the store answers IsLoaded is false and lookups give
 * null. When the answer comes, the UI listener is told so that it can react to the prices.
 */
using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Firm.Data.Design;
using Billable.Firm.Ui.Menus.Shop;
using Billable.Framework.Core.Tasks;

namespace Billable.Firm.LiveOps.Shop;

/// <summary>The store's products with their prices.</summary>
public sealed class StoreCatalogue
{
    [Inject]
    private readonly IStore _store = null!;

    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly UIEventsListener _listener = null!;

    [Inject]
    private readonly Application _application = null!;

    private readonly Dictionary<string, NativeInApp> _products = [];

    public bool IsLoaded { get; private set; }

    public void Load() =>
        _store.LoadProducts(
            _design.InApps.Values,
            products =>
            {
                // Assigning by key lets a repeated load replace earlier entries, where Add would
                // throw on a duplicate SKU.
                foreach (var product in products)
                    _products[product.Sku] = product;
                // Set before the listener is called, so that whatever it triggers already sees a
                // loaded catalogue.
                IsLoaded = true;
                _listener.OnNativeInAppInitialized();
            }
        );

    public NativeInApp? Find(string sku) => _products.GetValueOrDefault(sku);

    /// <summary>
    /// Null means that the product is unknown or not loaded yet.
    /// </summary>
    public string? FindPrice(string sku) => Find(sku) is { } product ? PriceOf(product) : null;

    public string PriceOf(NativeInApp product) => product.GetPrice(_application.Info.SystemLanguage);
}

/// <summary>Asks the store for its prices, without waiting for them.</summary>
public sealed class TaskLoadStoreProducts : InstantTask
{
    [Inject]
    private readonly StoreCatalogue _catalogue = null!;

    protected override void Run() => _catalogue.Load();
}
