using Billable.Engine.Injection;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>A running build, with the offers to shorten it by a video or finish it for gems.</summary>
public sealed class ZoneUnderConstructionAdsWidget : BaseWidget
{
    private const string AdsContext = "TIME_BUILDING";

    [Inject]
    private readonly UIZonesAdapter _zones = null!;

    private ZoneBuildProgressBar _bar = null!;
    private VendrelVideosGemsButton _offers = null!;
    private ZodZoneController? _zone;
    private IZoneUnderConstructionWidgetEventListener? _listener;

    public static ZoneUnderConstructionAdsWidget Build(string menu)
    {
        var widget = new ZoneUnderConstructionAdsWidget();
        var progress = Lines(
            Row(Icon("icon_builder", IconSize.Tiny), Heading("UI_UNDER_CONSTRUCTION").MaxLines(1)).Gap(Space.Tight),
            widget._bar = ZoneBuildProgressBar.Build()
        );
        // The bar stands where the level's price was and will be, so a click too many spends nothing.
        return Row((widget._offers = VendrelVideosGemsButton.Build(menu)).Flex(), progress.Width(Widths.Price))
            .Named("Construction")
            .As(widget);
    }

    public void SetData(ZodZoneController zone, IZoneUnderConstructionWidgetEventListener? listener)
    {
        _zone = zone;
        _listener = listener;
        _bar.SetZone(zone);
        Refresh();
    }

    public void Refresh()
    {
        if (_zone is null)
            return;
        // The videos are counted for each level, and the level may have risen since the menu opened.
        _offers.SetData(_zone.ZodModel.LevelId, (int)MathF.Ceiling(_zones.GetBuildDuration(_zone)), AdsContext);
        TickInternal(0);
    }

    protected override void InitializeInternal() => Own(_offers);

    // Kept while the menu is hidden: a popup may take the focus while a video plays, and the reward must still come.
    protected override void OnCreated()
    {
        _offers.OnBuyButtonPressed += FinishNow;
        _offers.OnVideoWatched += Shorten;
    }

    protected override void TickInternal(float deltaTime)
    {
        if (_zone is not { Build.IsBuilding: true })
            return;
        _bar.Tick(deltaTime);
        _offers.Tick(deltaTime, (int)_zone.Build.RemainingTime, _zones.GetInstantBuildGemsCost(_zone));
    }

    private void FinishNow()
    {
        if (_zone is { Build.IsBuilding: true })
            _zones.PurchaseInstantBuild(_zone, () => _listener?.OnZoneBuildAccelerated());
    }

    private void Shorten(int seconds)
    {
        _zones.ReduceBuildTime(_zone!);
        _listener?.OnZoneBuildAccelerated();
        _bar.Refresh();
    }
}
