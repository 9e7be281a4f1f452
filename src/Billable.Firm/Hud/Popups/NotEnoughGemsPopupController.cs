using Billable.Firm.Hud.MenuStack;

namespace Billable.Firm.Hud.Popups;

/// <summary>Leads from a price that cannot be met to the shop's gem packs.</summary>
public sealed class NotEnoughGemsPopupController : MenuController<NotEnoughGemsPopup>
{
    // TODO: when the hide completes, open the shop focused on COINS (ShopMenuController).
    public void OnConfirmButtonClicked() => HideMenu();
}
