/*
 * Supplies the finish-now popup with texts, price, remaining time and button actions for one room
 * under construction. SetUp picks that room and must run before anything that reads _zone, which
 * then stays the same until the next SetUp. Price, progress and time left are asked for afresh on
 * each call, so they follow the running build. Finishing and going to the shop both set the
 * popup-seen counter, and only after the popup has hidden.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tweens;
using Billable.Firm.Hud.Buttons;
using Billable.Firm.Hud.MenuStack;
using Billable.Firm.Hud.Popups;
using Billable.Firm.Rooms;
using Billable.Framework.GameData.Statistics;

namespace Billable.Firm.Menus.Construction;

/// <summary>Fills the finish-now popup with the build that ends first, when every builder is busy.</summary>
public sealed class BuildFinishWaitPopupDataService : IFinishWaitPopupDataService
{
    private const string Sheet = "UI";

    /// <summary>The tutorial on builders waits for this counter.</summary>
    private const string PopupSeenCounter = "FINISH_WAIT_POPUP_OPENED_BUILDERS";

    [Inject] private readonly UIZonesAdapter _zones = null!;
    [Inject] private readonly UIBuildersAdapter _builders = null!;
    [Inject] private readonly ZodUISystem _ui = null!;
    [Inject] private readonly IStatisticsSystem _counters = null!;
    [Inject] private readonly Localizer _texts = null!;

    private ZodZoneController _zone = null!;

    /// <summary>
    /// Throws when no room is building; UIZonesAdapter.LevelUpZone checks for a running build
    /// before it shows the popup with this service.
    /// </summary>
    public void SetUp() =>
        _zone = _zones.GetFirstZoneToFinishBuilding() ?? throw new InvalidOperationException("Nothing is being built.");

    public string GetPopupTitle() => _texts.Get("UI_BUILDERS_BUSY_TITLE", Sheet);

    public string GetPopupDescription() => _texts.Get("UI_BUILDERS_BUSY_DESC", Sheet);

    public string GetElementName() => _zones.GetZoneName(_zone);

    public string GetPurchaseButtonText() => _texts.Get("UI_HIRE_MORE_BUILDERS", Sheet);

    public int GetInstantFinishPrice() => _zones.GetInstantBuildGemsCost(_zone);

    public float GetWaitTimeLeft() => _zone.Build.RemainingTime;

    public float GetWaitProgress() => _zones.GetBuildProgress(_zone);

    public bool IsPurchaseBuildersButtonVisible() => !_builders.HasMaxBuilderTeams();

    public void OnWaitTimeFinished() => TryHidePopup();

    public void OnFinishButtonClicked() => _zones.PurchaseInstantBuild(_zone, TryHidePopup);

    public void OnGoToBuildersShopButtonClicked() => _ui.FinishWaitPopupController.HideMenu().OnComplete(() =>
    {
        _ui.ShopMenuController.Show(eFocusTarget.BUILDERS);
        _counters.SetInt(PopupSeenCounter, 1);
    });

    /// <summary>
    /// Reached both when the wait ends and when a purchase succeeds, so the popup may already be
    /// hidden or covered by another menu; the check then leaves the popup and the counter alone.
    /// </summary>
    private void TryHidePopup()
    {
        if (_ui.FinishWaitPopupController is { IsVisible: true } popup && _ui.CurrentMenuInStack == popup.Menu)
            popup.HideMenu().OnComplete(() => _counters.SetInt(PopupSeenCounter, 1));
    }
}
