/*
 * Draws the road of the current emergency, with one AmbulanceTravelWidget for each vehicle it has
 * taken from the ambulance system. BuildRoad gives the road alone; BuildCard adds a title, a time
 * bar and a button, held in _shortcut, which is null for the bare road. Refresh sets the
 * visibility and the name and adds missing vehicles, and the tick then updates the time and moves
 * the vehicles. A new emergency or a new vehicle appears only after a Refresh.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Ambulances;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Firm.Ui.Menus.StaffedRooms;
using Billable.Framework.Ui.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Emergencies;

/// <summary>The road between the firm and the scene, with every vehicle that is on its way. Hidden while there is no emergency.</summary>
public sealed class AmbulancesTravelWidget : RefreshableWidget
{
    private const float RoadHeight = 36;
    private const float StripHeight = 216;

    [Inject]
    private readonly IAmbulancesSystem _ambulances = null!;

    [Inject]
    private readonly IEmergenciesSystem _emergencies = null!;

    [Inject]
    private readonly UIEmergenciesAdapter _adapter = null!;

    [Inject]
    private readonly IEmployeeStorageRoomMenuEventsListener _listener = null!;

    /// <summary>
    /// Holds the widgets in the order of the system's list, from its first entry on; Refresh counts
    /// them to find out which vehicles are still missing.
    /// </summary>
    private readonly List<AmbulanceTravelWidget> _vehicles = [];
    private UiRect _groundLane = null!;
    private UiRect _airLane = null!;
    private Component _noVehicleNotice = null!;
    private Shortcut? _shortcut;

    /// <summary>The road alone, for the emergencies menu.</summary>
    public static AmbulancesTravelWidget BuildRoad()
    {
        var widget = new AmbulancesTravelWidget();
        return widget.LayOutRoad().As(widget);
    }

    /// <summary>The road under the emergency's name and time and a button that leads to it, for a room's menu.</summary>
    public static AmbulancesTravelWidget BuildCard(string menu)
    {
        var time = Tag();
        var shortcut = new Shortcut(
            Heading(),
            ProgressBar(Theme.Gold, time),
            time.As(new TimeLabel()),
            Button($"{menu}_Emergency", Theme.Alert, ButtonText("UI_EMERGENCY_VIEW"))
        );
        var widget = new AmbulancesTravelWidget { _shortcut = shortcut };
        return Card(
                Row(EmergencyPieces.Siren(), Lines(shortcut.Title, shortcut.TimeBar).Flex(), shortcut.Button),
                widget.LayOutRoad()
            )
            .As(widget);
    }

    public override void Refresh()
    {
        var emergency = _emergencies.CurrentEmergency;
        Node.Active = emergency is not null;
        if (emergency is null)
            return;

        _shortcut?.Title.Text = _adapter.GetEmergencyName(emergency);
        // Asks whether a vehicle is built, not whether it is travelling: a single built one hides
        // the notice even while it stands still, and an empty list shows it.
        _noVehicleNotice.Node.Active = !_ambulances.Ambulances.Any(vehicle => vehicle.Model.IsBuilt);
        // With 2 widgets and 3 vehicles, the first 2 are skipped and only the third is added. This
        // relies on the system's list growing at its end and keeping its order.
        foreach (var ambulance in _ambulances.Ambulances.Skip(_vehicles.Count))
            AddVehicle(ambulance);
        // A tick of no length fills in the time and the positions at once, without waiting for the
        // next frame.
        TickInternal(0);
    }

    protected override void InitializeInternal()
    {
        if (_shortcut is not null)
            Wire(_shortcut.Button, _listener.OnGoToEmergencyButtonClicked);
    }

    protected override void TickInternal(float deltaTime)
    {
        // The emergency can end between two refreshes, so it is looked up on each tick and not
        // kept in a field.
        if (!Node.Active || _emergencies.CurrentEmergency is not { } emergency)
            return;

        _shortcut?.TimeBar.Value = emergency.Progress;
        _shortcut?.Time.Show(emergency.RemainingDuration);
        foreach (var vehicle in _vehicles)
            vehicle.Tick(deltaTime);
    }

    private void AddVehicle(AmbulanceController ambulance)
    {
        // Helicopters get their own icon and the raised lane; every other dispatcher type shares
        // the ground lane.
        var flies = ambulance.Model.DispatcherType == eDispatcherType.HELICOPTER;
        var vehicle = AmbulanceTravelWidget.Build(ambulance, flies ? "icon_heliport" : "icon_emergencies");
        (flies ? _airLane : _groundLane).Node.AddChild(vehicle.Node);
        _vehicles.Add(vehicle);
    }

    /// <summary>
    /// Sets the two lanes and the notice while it builds, so it must run before the first Refresh,
    /// which uses them.
    /// </summary>
    private Panel LayOutRoad()
    {
        // Cut from both ends of each lane to leave room for the building and the scene. A
        // vehicle's travel is a share of its lane's width, so this also shortens its way.
        var end = IconSize.Large + Space.Loose;
        // The inset takes 216 - 36 = 180 from the strip and leaves a band 36 high, whose radius of
        // 18 rounds its ends into half circles.
        var road = Plate(Theme.Named("emergency_road"), Shapes.Tile with { Radius = RoadHeight / 2 })
            .Filling(new Insets(0, StripHeight - RoadHeight, 0, 0));
        _noVehicleNotice = Pill(Theme.Alert, Tag("UI_EMERGENCY_NO_VEHICLE")).Pinned(Anchor.Center);
        return Plate(Theme.Named("emergency_sky"), Shapes.Tile)
            .Named("Road")
            .Height(StripHeight)
            .With(
                Icon("emergency_skyline").Filling(new Insets(0, Space.Wide, 0, RoadHeight - Space.Tight / 2)),
                road,
                Icon("icon_building_01", IconSize.Large).Pinned(Anchor.BottomLeft, Space.Tight, Space.Normal),
                Icon("icon_scene", IconSize.Large - Space.Normal).Pinned(Anchor.BottomRight, -Space.Tight, Space.Tight),
                _airLane = Layer().Filling(new Insets(end, 0, end, IconSize.Small + Space.Tight)),
                _groundLane = Layer().Filling(new Insets(end, 0, end, 0)),
                _noVehicleNotice
            );
    }

    private sealed record Shortcut(Label Title, Slider TimeBar, TimeLabel Time, ButtonBase Button);
}
