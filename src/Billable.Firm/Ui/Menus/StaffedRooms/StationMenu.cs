/*
 * Builds the sheet for one station and keeps it in step with that station. BuildSheet creates the
 * widgets, SetZone binds them to a zone, and Refresh redraws them from it. The level and
 * improvement widgets get this menu as their listener, and the three callbacks lead back to
 * Refresh. BuildSheet has to run before InitializeInternal and SetZone, because it assigns the
 * fields that both use.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Improvements;
using Billable.Firm.Ui.Menus.Rooms;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.StaffedRooms;

/// <summary>
/// What the menus of one station share: its name, its level and its improvements, under whatever each puts first.
/// </summary>
public abstract class StationMenu<T> : ZodSkillZoneMenu<T>, IImprovementWidgetListener, IZoneLevelWidgetEventsListener
    where T : VendrelEmployeeZoneController
{
    private readonly RoomPoster _poster = RoomPoster.Build();

    private Image _headerIcon = null!;
    private Label _title = null!;
    private Label _description = null!;
    private ZoneLevelWidget_old _level = null!;
    private ZoneImprovementsListWidget _improvements = null!;

    [Inject]
    protected UIZonesAdapter ZonesAdapter { get; } = null!;

    public override void SetZone(T zone)
    {
        base.SetZone(zone);
        // Both widgets need their zone data before Refresh below asks them to redraw. The header
        // icon is set only here, so a later Refresh leaves it as it is.
        _level.SetData(zone, zone.Improvements, this);
        _improvements.SetData(zone.Improvements, this);
        _headerIcon.Sprite = ZonesAdapter.GetZoneHeaderIcon(zone);
        Refresh();
    }

    public override void Refresh()
    {
        _poster.Show(Zone);
        _level.Refresh();
        _improvements.Refresh();
        _title.Text = ZonesAdapter.GetZoneName(Zone);
        _description.Text = ZonesAdapter.GetZoneDescription(Zone);
    }

    public void OnImproveLevelUp() => Refresh();

    public void OnRewardReceived() => Refresh();

    public void OnZoneLevelUp() => Refresh();

    /// <summary>
    /// The parts in top go between the header and the level widget. GetType().Name hands both
    /// widgets the name of the concrete menu, not of this base class.
    /// </summary>
    protected void BuildSheet(params ReadOnlySpan<Component?> top) =>
        Sheet(
                this,
                Header(_headerIcon = Icon(), _title = Title(), _description = Subtitle()),
                Column(top).Gap(Space.Tight),
                _level = ZoneLevelWidget_old.Build(GetType().Name),
                _improvements = ZoneImprovementsListWidget.Build(GetType().Name)
            )
            .WithPoster(_poster);

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Own(_level);
        Own(_improvements);
    }
}
