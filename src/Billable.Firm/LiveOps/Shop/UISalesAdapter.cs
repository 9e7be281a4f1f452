namespace Billable.Firm.LiveOps.Shop;

/// <summary>What the menus ask about sales.</summary>
// TODO: list the running sales. Until then there are none.
public sealed class UISalesAdapter
{
    public bool ShouldSalesBeVisible() => false;

    public List<ZodSaleDynamicModel> GetActiveSales() => [];

    public bool CanBuyActiveSale(ZodSaleDynamicModel sale) => false;

    public void ShowSalesMenu(ZodSaleDynamicModel sale, Action onClose) => onClose();
}
