/*
 * Answers the busy-workers popup's questions about one zone under construction: its name, gem
 * price, time left and progress. SetUp picks that zone and the getters read it, so it has to run
 * before them. The choice is kept until SetUp runs again, even if another build would by then end
 * sooner.
 */
using Billable.Engine.Injection;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Popups;

namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>Fills the finish-now popup with the build that ends first, when every builder is busy.</summary>
public sealed class BuildFinishWaitPopupDataService()
    : BusyWorkersPopupDataService(eFocusTarget.BUILDERS, "FINISH_WAIT_POPUP_OPENED_BUILDERS")
{
    [Inject]
    private readonly UIZonesAdapter _zones = null!;

    [Inject]
    private readonly UIBuildersAdapter _builders = null!;

    private ZodZoneController _zone = null!;

    protected override (string Title, string Description, string HireMore) TextKeys =>
        ("UI_BUILDERS_BUSY_TITLE", "UI_BUILDERS_BUSY_DESC", "UI_HIRE_MORE_BUILDERS");

    /// <summary>
    /// Throws when nothing is being built, so a build must be running at this point.
    /// </summary>
    public override void SetUp() =>
        _zone = _zones.GetFirstZoneToFinishBuilding() ?? throw new InvalidOperationException("Nothing is being built.");

    public override string GetElementName() => _zones.GetZoneName(_zone);

    public override int GetInstantFinishPrice() => _zones.GetInstantBuildGemsCost(_zone);

    public override float GetWaitTimeLeft() => _zone.Build.RemainingTime;

    public override float GetWaitProgress() => _zones.GetBuildProgress(_zone);

    public override bool IsPurchaseBuildersButtonVisible() => !_builders.HasMaxBuilderTeams();

    public override void OnFinishButtonClicked() => _zones.PurchaseInstantBuild(_zone, TryHidePopup);
}
