/*
 * Answers the four stages of a menu's life. The skill menu borrows the camera: its zoom is saved
 * and changed before the menu opens, and given back before it closes, so the two calls must come
 * as a pair. Opening and closing are both sent as UI events, and each may start a tutorial.
 * Closing also checks the season prizes and the end-of-season dialog, whichever menu it was.
 */
using Billable.Engine.Injection;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Menus.Skills;
using Billable.Firm.Rooms;
using Billable.Framework.Ui;
using Billable.Modules.Cameras;

namespace Billable.Firm.Core.Events;

public sealed partial class GameplayEventsListener
{
    public const float CameraZoomDuration = 0.4f;

    private const float BirdsEyeZoom = 1f;

    [Inject] private readonly ICameraService _camera = null!;
    [Inject] private readonly ZodSeasonPrizeClaimService _seasonPrizes = null!;
    [Inject] private readonly ISeasonEndDialogService _seasonEndDialog = null!;

    private float _savedZoom;

    public void OnMenuWillOpen(Menu menu)
    {
        if (menu is not VendrelSkillMenu)
            return;

        // Read before ZoomTo, as this is the value that OnMenuWillClose goes back to.
        _savedZoom = _camera.ZoomFactor;
        _camera.ZoomTo(BirdsEyeZoom, CameraZoomDuration);
    }

    public void OnMenuDidOpen(Menu menu)
    {
        // The event carries the name of the menu's node, in capitals that don't vary with the
        // player's language, so renaming the node changes what listeners receive.
        SendAlsoAsAny("UI/OPEN", menu.Node.Name.ToUpperInvariant());
        // TODO: report "MENU_OPENED" under "Emergencies" and "Any", with the days played, once there is an emergencies menu.
        if (IsInTutorial)
            return;

        _tutorialGate.TryStartTutorialAfterMenuOpens(menu);
        if (menu is VendrelSkillMenu)
            RefreshBuildIndicators();
    }

    public void OnMenuWillClose(Menu menu)
    {
        if (menu is VendrelSkillMenu)
            _camera.ZoomTo(_savedZoom, CameraZoomDuration);
    }

    public void OnMenuDidClose(Menu menu)
    {
        SendAlsoAsAny("UI/CLOSE", menu.Node.Name.ToUpperInvariant());
        // Only the closing of the last menu counts here; one that uncovers another menu starts no
        // tutorial.
        if (_ui.MenusStack.Count == 0 && !IsInTutorial)
            _tutorialGate.TryStartTutorialAfterMenuCloses();

        _seasonPrizes.CheckPrizeClaim();
        _seasonEndDialog.TryShowEndDialog();
        if (menu is VendrelSkillMenu)
            RefreshBuildIndicators();
        if (_ui.MenusStack.Count == 0)
            _ui.Header.Refresh();
    }

    public void OnSubMenuSelected(int index) => Send($"UI/SUBMENU_SELECTED/{index}");

    private void RefreshBuildIndicators()
    {
        // Zones already built or under construction are passed over.
        foreach (var zone in _zones.Find<ZodZoneController>(static zone => !zone.IsBuilt && !zone.Build.IsBuilding))
            zone.RefreshRoofAndBuildIndicator();
    }
}
