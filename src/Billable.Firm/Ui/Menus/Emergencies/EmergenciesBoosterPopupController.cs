using Billable.Engine.Diagnostics;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Menus.Emergencies;

/// <summary>Opens the offer of a booster, and takes it away.</summary>
public sealed class EmergenciesBoosterPopupController(IEmergenciesBoosterSystem boosters)
    : MenuController<EmergenciesBoosterPopup>
{
    /// <summary>Does nothing once the popup has begun to close, so declining a booster does not close it twice.</summary>
    public void TryHide() => TryHideMenu();

    protected override void PreShow()
    {
        if (boosters.CurrentBooster is null)
            Log.Error("Booster shouldnt be null here");
    }
}
