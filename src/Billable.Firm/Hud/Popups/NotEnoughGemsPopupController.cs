using Billable.Engine.Tweens;
using Billable.Firm.Hud.Buttons;
using Billable.Firm.Hud.MenuStack;

namespace Billable.Firm.Hud.Popups;

/// <summary>Leads from a price that cannot be met to the shop's gem packs.</summary>
public sealed class NotEnoughGemsPopupController : MenuController<NotEnoughGemsPopup>
{
    public void OnConfirmButtonClicked() => HideMenu().OnComplete(() => UISystem.ShopMenuController.Show(eFocusTarget.COINS));
}
