using Billable.Firm.Data.Design;
using Billable.Firm.LiveOps.Purchases;
using Billable.Framework.Server;

namespace Billable.Firm.LiveOps.Shop;

/// <summary>Counts and uses up the items that the server holds for the player.</summary>
public sealed class InventoryService(
    RuvAdevOzorudOvezo design,
    RezIrerEdevaraZovaz account,
    CallFactory calls,
    PurchasesService purchases
)
{
    /// <summary>The screen is covered meanwhile, so an item cannot be used twice, nor its effect lost to a journey.</summary>
    public void UseItem(string itemId, int amount, Action<string>? onConsumeSuccess)
    {
        if (account.GetItemByTemplateId(itemId) is not { } held || held.Quantity < amount)
        {
            purchases.ShowErrorPopup();
            return;
        }

        var call = calls.Create<CallConsumeItem>();
        call.Amount = amount;
        call.ItemId = held.Id;
        purchases.Send(call, () => onConsumeSuccess?.Invoke(itemId), purchases.ShowErrorPopup);
    }

    public int GetItemsAmountById(string type) => design.GetItem(type) is null ? 0 : account.Items.Find(type)?.Quantity ?? 0;

    public int GetItemsAmountByType(VendrelItemType type) =>
        design.Items.Values.Where(item => item.Type == type.Name).Sum(item => GetItemsAmountById(item.Id));
}
