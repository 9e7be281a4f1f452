using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Menus.Emergencies;

/// <summary>Opens the offer of a booster, and takes it away.</summary>
public sealed class EmergenciesBoosterPopupController : MenuController<EmergenciesBoosterPopup>
{
    /// <summary>Only while the popup is in front and at rest, so the booster that its closing declines does not close it again.</summary>
    public void TryHide()
    {
        if (IsVisible && Menu.HasFocus && UISystem.TopMostMenu == Menu)
            HideMenu();
    }
}
