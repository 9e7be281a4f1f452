using Billable.Engine.Tweens;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Popups;

/// <summary>Leads from a price that cannot be met to the shop's gem packs.</summary>
public sealed class NotEnoughGemsPopupController : MenuController<NotEnoughGemsPopup>
{
    public void OnConfirmButtonClicked() => HideMenu().OnComplete(() => UISystem.ShopMenuController.Show(eFocusTarget.COINS));
}
