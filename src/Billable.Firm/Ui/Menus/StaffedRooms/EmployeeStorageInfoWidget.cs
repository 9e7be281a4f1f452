/*
 * Shows one station in its room's list, either as a worker with level, figures and buttons or as a
 * construction in progress. The base's SetData binds the station to the parts and refreshes;
 * RefreshInternal then picks the state from whether the station is built, building and staffed.
 * The open button reports to the injected listener, while the hire button goes straight to the
 * employees menu. Layout creates the parts that the later steps write to.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.Improvements;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Staff;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using Billable.Framework.Ui.Formatting;
using Billable.Modules.Zones;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.StaffedRooms;

/// <summary>Hears the buttons on the cards of a staffed room.</summary>
public interface IEmployeeStorageRoomMenuEventsListener
{
    /// <summary>
    /// ReceptionBoothMenuController fades the room menu and opens the station's own menu. It casts
    /// the zone to VendrelEmployeeZoneController, so another kind of zone throws.
    /// </summary>
    void OnGoToGeneratorButtonClick(ZoneController zone);

    /// <summary>
    /// ReceptionBoothMenuController first hides the stacked menus one by one, then shows the
    /// current emergency.
    /// </summary>
    void OnGoToEmergencyButtonClicked();
}

/// <summary>A station in its room's list: its worker, its level and the way in. Hidden until building starts.</summary>
public sealed class EmployeeStorageInfoWidget : EmployeeZoneInfoWidget, IZoneUnderConstructionWidgetEventListener
{
    // The same during a build, so that no card moves under the pointer.
    private const float Height = 264;

    [Inject]
    private readonly IEmployeeStorageRoomMenuEventsListener _listener = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private Label _rank = null!;
    private Slider _improvementProgress = null!;
    private ButtonBase _open = null!;
    private Label _improve = null!;
    private ButtonBase _hire = null!;
    private Component _notAssignedWarning = null!;
    private Component _upgradeAlert = null!;
    private ZoneUnderConstructionAdsWidget _construction = null!;
    private DeliveryDocumentToRetrieveWidget _document = null!;

    /// <summary>Writes "III" for 3.</summary>
    public bool HasRomanLevels { get; set; }

    /// <summary>
    /// Hides the base's Build, which would make the plain card without buttons or construction.
    /// </summary>
    public static new EmployeeStorageInfoWidget Build() => new EmployeeStorageInfoWidget().LayOut();

    public void OnZoneBuildAccelerated() => Refresh();

    protected override void SetDataInternal(ZodEmployeeZoneController station)
    {
        // The station's id in the name tells the open buttons of the cards apart.
        _open.Node.Name = $"StationCard_{station.Model.Id}";
        _construction.SetData(station, this);
        // Null for other stations, which keeps the badge hidden.
        _document.SetData(station as DeliveryBoothController);
    }

    protected override void RefreshInternal(ZodEmployeeZoneController station)
    {
        var isBuilding = station.Build.IsBuilding;
        var level = station.Model.Level;
        // A station being built for the first time is not built yet but must show its
        // construction.
        Node.Active = station.IsBuilt || isBuilding;
        // A hidden card skips the rest and keeps its old contents until a later refresh shows it.
        if (!Node.Active)
            return;

        // Runs before the lines below, which hide some of the parts it fills, such as the figures.
        base.RefreshInternal(station);
        var isAssigned = UIEmployeesAdapter.HasAssignedEmployee(station);
        // The document badge is pinned to this frame and so disappears with it during a build.
        Frame.Node.Active = !isBuilding;
        Stats.Node.Active = isAssigned && !isBuilding;
        // An empty post swaps the figures for the warning and the hire button; a build hides all
        // three.
        _notAssignedWarning.Node.Active = !isAssigned && !isBuilding;
        _hire.Node.Active = _notAssignedWarning.Node.Active;
        // The caption goes when the post is empty or the improvements are complete. A staffed
        // station without improvements also matches and keeps it.
        _improve.Node.Active = isAssigned && station is not IZodImprovementZone { Improvements.IsComplete: true };
        _open.Node.Active = !isBuilding;
        _improvementProgress.Node.Active = !isBuilding;
        _construction.Node.Active = isBuilding;
        _upgradeAlert.Node.Active = station.CanBeUpgraded();
        // During a build from level 1 the text holds "1 > 2", or "I > II" with Roman levels.
        _rank.Text = _texts.Format(
            "UI_LEVEL_X",
            TextSheets.Ui,
            isBuilding ? $"{Numeral(level)} > {Numeral(level + 1)}" : Numeral(level)
        );
        _construction.Refresh();
        _document.Refresh();
        // Fills the progress bar now instead of at the next tick.
        TickInternal(0);
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Own(_construction);
        Own(_document);
        // Station is set by SetData, which must come before any click.
        Wire(_open, () => _listener.OnGoToGeneratorButtonClick(Station!));
        // Opens the list of the worker type that this station employs.
        Wire(_hire, () => _ui.EmployeesMenuController.ShowMenu(Station!.ZodModel.ZodStaticModel.WorkerType));
    }

    protected override void TickInternal(float deltaTime)
    {
        // Progress is read from the station, not counted up, so the elapsed time does not matter
        // and 0 will do.
        if (Station is IZodImprovementZone { Improvements: var improvements })
            _improvementProgress.Value = improvements.Progress;
    }

    private string Numeral(int level) => HasRomanLevels ? level.ToRoman() : level.ToDotSeparated();

    private EmployeeStorageInfoWidget LayOut()
    {
        // The rank goes in as the badge beside the name; the warning and the progress bar go under
        // the figures.
        var worker = LayOutWorker(
            RankPanel = Pill(Theme.Info, _rank = Tag()),
            _notAssignedWarning = Row(Icon("icon_warning", IconSize.Tiny), Caption("UI_STATION_VACANT").Flex()).Gap(Space.Tight),
            _improvementProgress = ProgressBar(Theme.Gold)
        );
        _document = DeliveryDocumentToRetrieveWidget.Build();
        // Frame exists only after LayOutWorker, so the badge is pinned afterwards.
        Frame.With(_document.Pinned(Anchor.BottomRight, Space.Tight, -Space.Tight));
        return LayOutCard(
                Row(
                    worker.Flex(),
                    _hire = Button("StationCard_Hire", Theme.Action, ButtonText("UI_EMPLOYEES_HIRE")),
                    _open = Button(
                            "StationCard",
                            Theme.Action,
                            Lines(Icon("glyph_next", IconSize.Tiny), _improve = Caption("UI_STATION_IMPROVE"))
                        )
                        .With(
                            _upgradeAlert = Icon("icon_upgrade", IconSize.Small)
                                .Pinned(Anchor.TopRight, Space.Tight, Space.Normal)
                        )
                ),
                _construction = ZoneUnderConstructionAdsWidget.Build("StationCard")
            )
            .Gap(Space.Tight)
            .Justified(Align.Center)
            .Do(card => card.Node.Element().MinHeight = Height)
            .As(this);
    }
}
