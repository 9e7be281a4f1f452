/*
 * Fills a room's title, icon, description, next level and statistics from one zone. SetData passes
 * this widget to NextLevelWidget as the click listener, so a click comes back here, goes on to the
 * menu's listener and then redraws everything. The construction listener is handed straight
 * through, and this widget does not hear those events itself.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>
/// A room without improvements of its own: its figures, and its next level as an offer, a requirement or a running build.
/// </summary>
public sealed class RoomDescriptionWidget : BaseWidget, IExtendButtonWidgetEventListener
{
    [Inject]
    private readonly UIZonesAdapter _zones = null!;

    private NextLevelWidget _nextLevel = null!;
    private ZoneStatsWidget _stats = null!;
    private ZodZoneController? _zone;
    private IRoomDescriptionWidgetEventListener? _listener;

    // The menu's header shows these three, and hands them over to be filled.
    public Label? ZoneTitle { get; set; }

    public Image? ZoneIcon { get; set; }

    public Label? Description { get; set; }

    public static RoomDescriptionWidget Build(string menu)
    {
        var widget = new RoomDescriptionWidget();
        return Column(widget._nextLevel = NextLevelWidget.Build(menu), widget._stats = ZoneStatsWidget.Build())
            .Named("Description")
            .As(widget);
    }

    public void SetData(
        ZodZoneController zone,
        IRoomDescriptionWidgetEventListener? listener,
        IZoneUnderConstructionWidgetEventListener? constructionListener
    )
    {
        _zone = zone;
        _listener = listener;
        _nextLevel.SetData(zone, this, constructionListener);
        // NextLevelWidget has already refreshed itself by now; this call is needed for the header
        // parts and the statistics.
        Refresh();
    }

    public void Refresh()
    {
        if (_zone is null)
            return;
        // Each header part is optional and is skipped when null. Parts assigned after SetData stay
        // unfilled until the next Refresh.
        ZoneTitle?.Text = _zones.GetZoneName(_zone);
        ZoneIcon?.Sprite = _zones.GetZoneHeaderIcon(_zone);
        Description?.Text = _zones.GetZoneDescription(_zone);
        _nextLevel.Refresh();
        _stats.SetData(_zone);
    }

    public void OnExtendButtonClicked()
    {
        // The listener goes first, so that the redraw takes in whatever it changes.
        _listener?.OnLevelUpRoom();
        Refresh();
    }

    protected override void InitializeInternal()
    {
        Own(_nextLevel);
        Own(_stats);
    }
}
