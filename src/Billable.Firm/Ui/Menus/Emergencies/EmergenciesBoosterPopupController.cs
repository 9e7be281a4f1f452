using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Menus.Emergencies;

/// <summary>Opens the offer of a booster, and takes it away.</summary>
public sealed class EmergenciesBoosterPopupController : MenuController<EmergenciesBoosterPopup>
{
    /// <summary>A popup that is closing has left the stack already, so the booster that it declines does not close it again.</summary>
    public void TryHide() => TryHideMenu();
}
