using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Rooms.Meetings;
using Billable.Firm.Ui.Menus.SpecialRewards;
using Billable.Firm.Ui.Stack;
using Billable.Modules.Zones;

namespace Billable.Firm.Ui.Menus.Seasons;

/// <inheritdoc/>
public sealed class SeasonScreens : ISeasonScreens
{
    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly IZonesSystem _zones = null!;

    public UiRect? SelectedWidgetRect =>
        _ui.SpecialCaseMenuController.IsVisible ? _ui.SpecialCaseMenuController.SelectedWidgetRect : null;

    public void RefreshTrack() => _ui.SpecialCaseMenuController.TryRefresh();

    public void RefreshWidgets()
    {
        _ui.MainMenu.RefreshSeasonWidgets();
        _ui.SeasonOfferMenuController.HideIfSoldOut();
        _ui.ShopMenuController.TryRefresh();
        _zones.FindFirst<MeetingRoomController>(static room => room.IsBuilt)?.RefreshCaseBubble();
    }

    public void HideMenus()
    {
        _ui.SeasonOfferMenuController.TryHideMenu();
        _ui.SpecialCaseMenuController.TryHideMenu();
    }

    public void ShowSkillReward(string skillId, bool isCharge, int value)
    {
        var type = isCharge ? eSpecialRewardType.SKILL_CHARGE : eSpecialRewardType.SKILL;
        _ui.SpecialRewardsMenuController.ShowReward(new SpecialRewardData(type, skillId, value));
    }
}
