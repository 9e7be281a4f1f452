/*
 * Reads sales from the player's account, either one by its id or the list of those active right
 * now.
 */
using Billable.Firm.Data.Design;
using Billable.Framework.Server;

namespace Billable.Firm.LiveOps.Shop;

/// <summary>Finds the sales that the server has given this player.</summary>
public interface ISaleDynamicModelProvider
{
    ZodSaleDynamicModel? FindSale(string saleId);

    List<ZodSaleDynamicModel> GetActiveSales();
}

/// <inheritdoc/>
public sealed class ZodSaleDynamicModelProvider(RezIrerEdevaraZovaz account, ITimeProvider clock) : ISaleDynamicModelProvider
{
    public ZodSaleDynamicModel? FindSale(string saleId) => account.GetZodSale(saleId);

    public List<ZodSaleDynamicModel> GetActiveSales()
    {
        // One clock reading serves the whole filter, so two sales are not judged at different
        // moments.
        var now = clock.Time;
        return [.. account.Sales.Records.OfType<ZodSaleDynamicModel>().Where(sale => sale.IsActive(now))];
    }
}
