/*
 * Fills a sheet with the current emergency's name, text, picture, progress and rewards.
 * BuildLayout creates the widgets, InitializeInternal takes them over, and PreShow reads the
 * emergency and hands it to the progress and the rewards. When the emergency is running and a
 * built vehicle can serve it, PreShow also turns the view to the room where that vehicle parks,
 * and PreHide restores the view. The listener learns of the closing in PostHide.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Ambulances;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Stack;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Emergencies;

/// <summary>Hears the buttons of the emergencies menu.</summary>
public interface IEmergenciesMenuEventsListener
{
    void OnCollectButtonClicked();

    void OnWidgetButtonClicked(string description, UiRect target);

    void OnMenuClosed();
}

/// <summary>The progress and the rewards of the current emergency, with its vehicles' yard in view.</summary>
public sealed class EmergenciesMenu : ZodMenu
{
    [Inject]
    private readonly IEmergenciesMenuEventsListener _listener = null!;

    [Inject]
    private readonly IEmergenciesSystem _emergencies = null!;

    [Inject]
    private readonly IAmbulancesSystem _ambulances = null!;

    [Inject]
    private readonly UIEmergenciesAdapter _adapter = null!;

    [Inject]
    private readonly RoomFraming _framing = null!;

    private Label _title = null!;
    private Label _description = null!;
    private Image _picture = null!;
    private EmergenciesProgressWidget _progress = null!;
    private EmergenciesRewardContainerWidget _rewards = null!;
    private VendrelInfoWidget _info = null!;

    public EmergenciesMenu() => ShowHeader = true;

    /// <summary>
    /// Renews only the progress and the rewards; the title, the text and the picture are set in
    /// PreShow and stay until the menu is shown again.
    /// </summary>
    public override void Refresh()
    {
        _progress.Refresh();
        _rewards.Refresh();
    }

    public void ToggleInfoWidget(string description, UiRect target) => _info.Toggle(description, target);

    protected override void BuildLayout()
    {
        _picture = EmergencyPieces.StoryPicture(Widths.Column - (2 * Space.Wide));
        // Without a minimum height the flexible picture can shrink when the sheet is short,
        // leaving the space to the text and the rewards.
        _picture.Node.Element().MinHeight = 0;
        _progress = EmergenciesProgressWidget.Build();
        // The header takes the Area of the progress widget, so that widget has to be built before
        // this call. The picture is active only while the window counts as wide.
        Sheet(
            this,
            EmergencyPieces.AlarmHeader(_title = Title(), trailing: _progress.Area),
            _picture.Flex(),
            _description = Caption().Centered(),
            _progress,
            _rewards = EmergenciesRewardContainerWidget.Build()
        )
            .Window.Adaptive(isWide => _picture.Node.Active = isWide);
        // Added to the menu itself and not to the sheet, so the tooltip takes no row among the
        // sheet's pieces.
        this.With(_info = Tooltip());
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Own(_progress);
        Own(_rewards);
        Own(_info);
    }

    protected override void PreShow()
    {
        base.PreShow();
        // With no emergency nothing is filled in and the view stays where it is.
        if (_emergencies.CurrentEmergency is not { } emergency)
            return;

        _title.Text = _adapter.GetEmergencyName(emergency);
        _description.Text = _adapter.GetEmergencyDesc(emergency);
        _picture.Sprite = emergency.Model.StaticModel.PopupImage;
        _progress.SetData(emergency);
        _rewards.SetData(emergency);
        // Both conditions must hold: an emergency that is not running, or one without a yard,
        // leaves the view alone.
        if (emergency.Running && FindYard(emergency) is { } yard)
            _framing.Focus(yard);
    }

    protected override void PreHide()
    {
        base.PreHide();
        _info.Hide();
        // Runs at every hide, even when PreShow framed no yard, so Restore must cope with having
        // no Focus before it.
        _framing.Restore();
    }

    protected override void PostHide()
    {
        base.PostHide();
        _listener.OnMenuClosed();
    }

    private ZodZoneController? FindYard(EmergencyController emergency)
    {
        // Takes the first match in the system's order, whether or not that vehicle is on its way.
        // A built vehicle whose dispatcher type cannot serve this emergency is passed over.
        var vehicle = _ambulances.Ambulances.FirstOrDefault(vehicle =>
            vehicle.Model.IsBuilt && emergency.Model.StaticModel.CanBeServedBy(vehicle.DispatcherType)
        );
        // Gives null when no vehicle matched, and also when the parking's parent zone is missing
        // or of another type, since the cast does not throw.
        return vehicle?.Model.Parking.Hierarchy.ParentZone as ZodZoneController;
    }
}
