using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.Ui.Menus.Management;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Menus.Emergencies;

/// <summary>Opens the current emergency, and collects its rewards.</summary>
public sealed class EmergenciesMenuController(
    IEmergenciesSystem emergencies,
    IEmergenciesRewardsService rewards,
    FullVaultQuestion vault
) : MenuController<EmergenciesMenu>, IEmergenciesMenuEventsListener
{
    private bool _isCollecting;

    /// <summary>Opens this menu, or the announcement of an emergency that lacks its vehicle. With no emergency it opens nothing.</summary>
    public void ShowCurrentEmergency()
    {
        if (emergencies.CurrentEmergency is not { } emergency)
            return;

        if (emergency.CanBeDispatched)
            ShowMenu();
        else
            UISystem.EmergencyReadyPopupController.ShowMenu(emergency);
    }

    public void OnCollectButtonClicked()
    {
        vault.Ask(emergencies.CurrentEmergency is { } emergency ? rewards.GetMoneyReward(emergency) : 0, Collect);

        void Collect()
        {
            _isCollecting = true;
            HideMenu();
        }
    }

    public void OnWidgetButtonClicked(string description, UiRect target) => Menu.ToggleInfoWidget(description, target);

    // Before the stack reports the close, which would start the tutorial about rewards that are still waiting.
    public void OnMenuClosed()
    {
        if (_isCollecting && emergencies.CurrentEmergency is { RewardsPending: true } emergency)
            emergency.CollectRewards();
        _isCollecting = false;
    }
}
