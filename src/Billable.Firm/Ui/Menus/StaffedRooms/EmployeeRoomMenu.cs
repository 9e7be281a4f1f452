/*
 * Runs a room menu in which pooled tiles stand for the stations and a tab offers the next one to
 * build. SetData must set the room before the menu is shown, since PreShow spawns the tiles and
 * refreshes from it. Each refresh looks up the next unbuilt station again, and the ticks and the
 * build button use that result until the next refresh. Hiding the menu gives the tiles back to the
 * pool.
 */
using System.Diagnostics.CodeAnalysis;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Core.Pools;

namespace Billable.Firm.Ui.Menus.StaffedRooms;

/// <summary>
/// The base of a room menu with one numbered tile for each station, the room's extension and a tab that builds the next
/// station. A subclass lays it out, and sets the parts. The game does not use it.
/// </summary>
[SuppressMessage("Design", "CA1001", Justification = "What it owns are nodes, which are destroyed with their parent.")]
public abstract class EmployeeRoomMenu : ZodMenu
{
    private const int InitialTiles = 3;

    /// <summary>
    /// Tiles now in use, in the order of their numbers. Filled in PreShow and emptied by
    /// DespawnWidgets.
    /// </summary>
    private readonly List<EmployeeInfoWidgetBase> _tiles = [];
    private InternalPool<EmployeeInfoWidgetBase> _pool = null!;
    /// <summary>
    /// Found by RefreshBuildTab; null once each station in the room is built.
    /// </summary>
    private ZodZoneController? _unbuiltCubicle;

    public bool CanBuildCubicle => _unbuiltCubicle is { CanBuild: true };

    protected ZodZoneController Room { get; private set; } = null!;
    protected ScrollView List { get; set; } = null!;
    protected Node TileContainer { get; set; } = null!;
    protected Template TileTemplate { get; set; } = null!;
    protected ExtensionWidget Extension { get; set; } = null!;
    protected Component BuildTab { get; set; } = null!;
    protected Component BuildElements { get; set; } = null!;
    protected Component BuildingElements { get; set; } = null!;
    protected BuyButton BuildButton { get; set; } = null!;
    protected TimeLabel TimeLeftLabel { get; set; } = null!;

    public void SetData(ZodZoneController room)
    {
        Room = room;
        Extension.SetData(room);
    }

    public override void Refresh()
    {
        Extension.Refresh();
        RefreshBuildTab();
        _tiles.ForEach(tile => tile.Refresh());
    }

    protected abstract IEnumerable<ZodZoneController> GetZonesToSpawn();

    protected abstract void OnBuildButtonClickInternal(ZodZoneController unbuiltCubicle);

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        // Needs the template and container that the subclass sets, so both must exist by now.
        _pool = new InternalPool<EmployeeInfoWidgetBase>(TileTemplate, TileContainer, InitialTiles);
        Own(Extension);
        // The field is read at the click, so the handler gets the station found by the latest
        // refresh.
        Wire(BuildButton, () => OnBuildButtonClickInternal(_unbuiltCubicle!));
    }

    protected override void DisposeInternal()
    {
        // The tiles go back before the pool that takes them is disposed.
        DespawnWidgets();
        _pool.Dispose();
        base.DisposeInternal();
    }

    protected override void PreShow()
    {
        base.PreShow();
        List.Offset = 0;
        foreach (var station in GetZonesToSpawn())
        {
            _tiles.Add(_pool.Spawn());
            // The count already includes the new tile, so the first station gets number 1.
            _tiles[^1].SetData(station, _tiles.Count);
        }

        Refresh();
    }

    protected override void PostHide()
    {
        base.PostHide();
        DespawnWidgets();
    }

    protected override void TickInternal(float deltaTime)
    {
        base.TickInternal(deltaTime);
        // A running build counts down here; otherwise the button gets the tick.
        if (_unbuiltCubicle is { Build.IsBuilding: true })
            TimeLeftLabel.Show(_unbuiltCubicle.Build.RemainingTime);
        else
            BuildButton.Tick(deltaTime);

        foreach (var tile in _tiles)
            tile.Tick();
    }

    private void RefreshBuildTab()
    {
        // The lowest template id in ordinal order comes next, and ordinal order compares
        // characters: an id ending in "10" sorts before one ending in "2". With no unbuilt
        // station, MinBy returns null.
        _unbuiltCubicle = Room
            .Hierarchy.Find<ZodZoneController>(station => !station.IsBuilt)
            .MinBy(station => station.Model.Template.Id, StringComparer.Ordinal);
        BuildTab.Node.Active = CanBuildCubicle;
        if (_unbuiltCubicle is not { Build.IsBuilding: var isBuilding } station)
            return;

        BuildingElements.Node.Active = isBuilding;
        BuildElements.Node.Active = !isBuilding;
        // Before the build starts, the label shows how long level 1 will take.
        TimeLeftLabel.Show(isBuilding ? station.Build.RemainingTime : station.Model.GetBuildDuration(1));
        BuildButton.SetPrice(station.GetBuildMoneyCost(1));
    }

    private void DespawnWidgets()
    {
        // The list is cleared only after the loop, as changing it inside would break the
        // enumeration.
        foreach (var tile in _tiles)
        {
            tile.Dispose();
            _pool.Despawn(tile);
        }

        _tiles.Clear();
    }
}
