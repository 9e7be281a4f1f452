/*
 * Shows either a room's current level with its tier bar, or the part for its next level, but not
 * both at once. SetData stores the room, feeds both halves and registers this widget as the
 * listener of the next-level part; Refresh then picks the visible half. A click on the extend
 * button is passed on to the outer listener, while an accelerated build only refreshes this block.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Improvements;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Improvements;

/// <summary>The level of a room with improvements: the bar of its tier, and once that is full, its next level.</summary>
public sealed class ZoneLevelWidget_old : BaseWidget, IExtendButtonWidgetEventListener, IZoneUnderConstructionWidgetEventListener
{
    [Inject]
    private readonly UIZonesAdapter _zones = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private Component _currentLevel = null!;
    private Label _level = null!;
    private Label _hint = null!;
    private LevelProgressWidget _progress = null!;
    private NextLevelWidget _nextLevel = null!;
    private ZodZoneImprovementSubController _improvements = null!;
    private IZoneLevelWidgetEventsListener? _listener;

    public ZodZoneController? Zone { get; private set; }

    public static ZoneLevelWidget_old Build(string menu)
    {
        var widget = new ZoneLevelWidget_old();
        var block = Lines(
            widget._currentLevel = Row(
                Lines(widget._level = Heading(), widget._hint = Caption()),
                (widget._progress = LevelProgressWidget.Build()).Flex()
            ),
            widget._nextLevel = NextLevelWidget.Build(menu).Hidden()
        );
        // The same height for the bar and for the offer, so that the list does not move under the pointer.
        block.Node.Element().MinHeight = NextLevelWidget.Height;
        return block.Named("LevelBlock").As(widget);
    }

    public void SetData(
        ZodZoneController zone,
        ZodZoneImprovementSubController improvements,
        IZoneLevelWidgetEventsListener? listener
    )
    {
        Zone = zone;
        _improvements = improvements;
        _listener = listener;
        _progress.SetData(improvements);
        // The widget is passed twice because it fills both listener roles, the one for the extend
        // button and the one for the construction.
        _nextLevel.SetData(zone, this, this);
        Refresh();
    }

    public void Refresh()
    {
        // Before SetData there is no room, and the call does nothing.
        if (Zone is null)
            return;
        // A running build keeps the next-level part in view even when the adapter would offer no
        // level-up.
        _nextLevel.Node.Active = Zone.Build.IsBuilding || _zones.CanShowLevelUp(Zone);
        _currentLevel.Node.Active = !_nextLevel.Node.Active;
        var all = _improvements.GetAllImprovements();
        _level.Text = _zones.GetZoneCurrentLevelLabel(Zone);
        // Both figures are sums over the improvements: levels 3 of 5 and 1 of 10 give 4 and 15.
        _hint.Text = _texts.Format(
            "UI_ROOM_IMPROVED",
            TextSheets.Ui,
            all.Sum(item => item.Level),
            all.Sum(item => item.StaticModel.MaxLevel)
        );
        // The hidden half is refreshed too, so that it is up to date when the two change places.
        _progress.Refresh();
        _nextLevel.Refresh();
    }

    public void OnExtendButtonClicked() => _listener?.OnZoneLevelUp();

    public void OnZoneBuildAccelerated() => Refresh();

    protected override void InitializeInternal() => Own(_nextLevel);
}
