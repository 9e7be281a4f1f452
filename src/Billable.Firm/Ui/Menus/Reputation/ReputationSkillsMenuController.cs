using Billable.Firm.Progression.ReputationUpgrades;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Stack;
using Billable.Framework.GameData.Statistics;

namespace Billable.Firm.Ui.Menus.Reputation;

/// <summary>Hears an upgrade's switch, once it has been thrown.</summary>
public interface IReputationSkillsMenuEventsListener
{
    void OnUpgradeToggled(ReputationUpgradeController upgrade, bool on);
}

/// <summary>Opens the reputation upgrades, and passes on each switch that is thrown.</summary>
public sealed class ReputationSkillsMenuController(IStatisticsSystem counters, IGameplayEventsListener gameplayEvents)
    : MenuController<ReputationSkillsMenu>,
        IReputationSkillsMenuEventsListener
{
    public void OnUpgradeToggled(ReputationUpgradeController upgrade, bool on)
    {
        Menu.UpdateAvailablePoints();
        Menu.RefreshWidgets();
        gameplayEvents.OnReputationUpgradeToggled(upgrade.Model.StaticModel.Id, on);
        UISystem.Header.RefreshReputation();
    }

    protected override void PreShow() => counters.SetInt("REPUTATION_UPGRADES_MENU_OPENED", 1);
}
