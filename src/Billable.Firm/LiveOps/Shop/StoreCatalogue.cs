namespace Billable.Firm.LiveOps.Shop;

/// <summary>The store's products with their prices.</summary>
// TODO: load the products. Until then the catalogue is empty.
public sealed class StoreCatalogue
{
    public bool IsLoaded => false;

    public string? FindPrice(string sku) => null;
}
