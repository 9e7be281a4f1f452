using Billable.Engine.Injection;
using Billable.Firm.Data.Design;
using Billable.Firm.LiveOps.Purchases;
using Billable.Framework.Server;

namespace Billable.Firm.LiveOps.Shop;

/// <summary>Counts and uses up the items that the server holds for the player.</summary>
public sealed class InventoryService
{
    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly RezIrerEdevaraZovaz _account = null!;

    [Inject]
    private readonly CallFactory _calls = null!;

    [Inject]
    private readonly PurchasesService _purchases = null!;

    /// <summary>The screen is covered meanwhile, so an item cannot be used twice, nor its effect lost to a journey.</summary>
    public void UseItem(string itemId, int amount, Action<string>? onConsumeSuccess)
    {
        if (_account.GetItemByTemplateId(itemId) is not { } held || held.Quantity < amount)
        {
            _purchases.ShowErrorPopup();
            return;
        }

        var call = _calls.Create<CallConsumeItem>();
        call.Amount = amount;
        call.ItemId = held.Id;
        _purchases.Send(call, () => onConsumeSuccess?.Invoke(itemId), _purchases.ShowErrorPopup);
    }

    public int GetItemsAmountById(string type) => _design.GetItem(type) is null ? 0 : _account.Items.Find(type)?.Quantity ?? 0;

    public int GetItemsAmountByType(VendrelItemType type) =>
        _design.Items.Values.Where(item => item.Type == type.Name).Sum(item => GetItemsAmountById(item.Id));
}
