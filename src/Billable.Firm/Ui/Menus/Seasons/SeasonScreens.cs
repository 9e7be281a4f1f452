/*
 * Passes season changes on to the screens that show them: the main menu, the open menus, the offer
 * menu and the meeting room's bubble.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Rooms.Meetings;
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

    /// <summary>
    /// Null while the special case menu is not visible, even if something was selected in it.
    /// </summary>
    public UiRect? SelectedWidgetRect =>
        _ui.SpecialCaseMenuController.IsVisible ? _ui.SpecialCaseMenuController.SelectedWidgetRect : null;

    public void RefreshTrack() => _ui.RefreshMenus();

    public void RefreshWidgets()
    {
        _ui.MainMenu.RefreshSeasonWidgets();
        // Closes a sold-out offer menu before the menus are refreshed.
        _ui.SeasonOfferMenuController.HideIfSoldOut();
        _ui.RefreshMenus();
        // Only the first built meeting room is refreshed; with none built, nothing happens.
        _zones.FindFirst<MeetingRoomController>(static room => room.IsBuilt)?.RefreshCaseBubble();
    }

    public void HideMenus()
    {
        _ui.SeasonOfferMenuController.TryHideMenu();
        _ui.SpecialCaseMenuController.TryHideMenu();
    }
}
