/*
 * Lays out a room's description, its stations as cards and its extension, and keeps them in step
 * with the room. SetZone must come before showing, because PreShow refreshes from Zone. Events
 * from the child widgets, such as a level-up or a started extension, all lead to a full Refresh.
 * Subclasses add parts through the LayOut hooks, which BuildLayout calls.
 */
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Rooms;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.StaffedRooms;

/// <summary>
/// A room with its stations of one kind, its next level and the offer of one more station. Set the room, then show it.
/// </summary>
public abstract class StationListMenu<TStation>
    : ZodSkillZoneMenu<ZodZoneController>,
        IZoneUnderConstructionWidgetEventListener,
        IRoomDescriptionWidgetEventListener,
        IRoomAvailableExtensionWidgetEventListener
    where TStation : ZodEmployeeZoneController
{
    /// <summary>
    /// The first function makes a card, the second binds it to a station, which also refreshes it.
    /// </summary>
    private readonly WidgetList<EmployeeStorageInfoWidget, ZodEmployeeZoneController> _cards = new(
        static () => EmployeeStorageInfoWidget.Build().Node,
        static (card, station) => card.SetData(station)
    );
    private readonly RoomPoster _poster = RoomPoster.Build();
    private RoomDescriptionWidget _description = null!;
    private RoomAvailableExtensionWidget _extension = null!;
    private ScrollView _scroll = null!;

    /// <summary>
    /// Tells a build that raises the level from other cases; false when no zone is set.
    /// </summary>
    protected bool IsUnderConstruction => Zone is { CanLevelUp: true, Build.IsBuilding: true };

    public override void SetZone(ZodZoneController zone)
    {
        base.SetZone(zone);
        // The extension is bound only here, while the description gets the zone again on each
        // refresh.
        _extension.SetData(zone, this);
    }

    public override void Refresh()
    {
        _description.SetData(Zone, this, this);
        _extension.Refresh();
        _poster.Show(Zone);
        // Temporary stations and those of another type than TStation get no card.
        var stations = Zone.Hierarchy.FindAll<TStation>().Where(station => !station.IsTemporary);
        // Ordinal order of the template ids keeps the cards in the same places from one refresh to
        // the next.
        _cards.Show(stations.OrderBy(station => station.Model.Template.Id, StringComparer.Ordinal));

        // The description shows the construction meanwhile.
        _scroll.Node.Active = !IsUnderConstruction;
    }

    public void OnZoneBuildAccelerated() => Refresh();

    public void OnLevelUpRoom() => Refresh();

    public void OnStartExtension() => Refresh();

    protected virtual Component? LayOutHeaderFigure() => null;

    /// <summary>
    /// Placed in the scrolling part, so these widgets are hidden with the stations during
    /// construction.
    /// </summary>
    protected virtual Component[] LayOutAboveStations() => [];

    /// <summary>
    /// Stays outside the scrolling part and can therefore show while that is hidden.
    /// </summary>
    protected virtual Component? LayOutFooter() => null;

    protected override void BuildLayout()
    {
        // The concrete subclass's name, so that each menu passes its own to the widgets.
        var name = GetType().Name;
        // Must exist before the header below, which stores its icon and labels in it.
        _description = RoomDescriptionWidget.Build(name);
        Sheet(
                this,
                Header(
                    _description.ZoneIcon = Icon(),
                    _description.ZoneTitle = Title(),
                    _description.Description = Subtitle().MaxLines(3),
                    LayOutHeaderFigure()
                ),
                _description,
                _scroll = Scroll(
                    Column([
                        .. LayOutAboveStations(),
                        Column().Named("Stations").As(_cards),
                        _extension = RoomAvailableExtensionWidget.Build(name),
                    ])
                ),
                LayOutFooter()
            )
            .WithPoster(_poster);
    }

    protected override void InitializeInternal()
    {
        // A subclass that overrides this must call it, or these three widgets have no owner.
        base.InitializeInternal();
        Own(_description);
        Own(_cards);
        Own(_extension);
    }

    protected override void PreShow()
    {
        base.PreShow();
        // The menu is reused, so it would otherwise open where it was last scrolled to.
        _scroll.Offset = 0;
        Refresh();
    }

    protected override void PostHide()
    {
        base.PostHide();
        // Gives up the cards once the menu is hidden; the refresh in PreShow fills the list again.
        _cards.DespawnAllWidgets();
    }
}
