/*
 * Announces an emergency with its story, its figures and whether it can be dispatched, then
 * reports how it was closed. SetData has to come before the popup is shown, because PreShow and
 * the ticks read the emergency. Confirming sets a flag and asks the listener to close the popup,
 * and PostHide hands that flag back so that the listener can open the emergencies menu. The popup
 * also serves an emergency that is past its READY state, without the alarm and with the time that
 * is left.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.Rooms.ProblemSolving;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Emergencies;

/// <summary>Hears the announcement of an emergency being answered.</summary>
public interface IEmergencyReadyPopupEventsListener
{
    /// <summary>
    /// Asks for the popup to be hidden. What follows is decided later, in OnPopupClosed.
    /// </summary>
    void OnPopupCloseRequested();

    /// <summary>
    /// Called after the popup is hidden. The argument is true only if it was closed through the
    /// confirm button.
    /// </summary>
    void OnPopupClosed(bool showEmergencyMenu);
}

/// <summary>Tells an emergency's story, and whether the firm has the vehicles for it. The run starts once it is closed.</summary>
public sealed class EmergencyReadyPopup : ZodMenu
{
    private const string AlarmSound = "emergency_alarm";

    [Inject]
    private readonly IEmergencyReadyPopupEventsListener _listener = null!;

    [Inject]
    private readonly ISolveService _solver = null!;

    [Inject]
    private readonly UIEmergenciesAdapter _adapter = null!;

    private Label _title = null!;
    private Label _message = null!;
    private Image _picture = null!;
    private Image _typeIcon = null!;
    private Label _typeName = null!;
    private Label _clients = null!;
    private TimeLabel _time = null!;
    private Component _unavailableContent = null!;
    private ButtonBase _confirmButton = null!;
    private Label _confirmLabel = null!;
    private Label _startsOnClose = null!;
    private ButtonBase _solveButton = null!;
    private EmergencyController _emergency = null!;
    /// <summary>
    /// Carries the player's choice from the click to PostHide, and meanwhile keeps the main menu
    /// from returning.
    /// </summary>
    private bool _shouldOpenEmergencyMenu;

    public override bool TurnsUpByItself => true;

    /// <summary>
    /// True until the emergency leaves READY. It decides the alarm, the note about the start and
    /// which time is shown.
    /// </summary>
    private bool IsNews => _emergency.State == eEmergencyState.READY;

    // The emergencies menu follows at once, so the HUD would only blink.
    protected override bool ShouldShowMainMenuOnHide => !_shouldOpenEmergencyMenu;

    public void SetData(EmergencyController emergency)
    {
        _emergency = emergency;
        Refresh();
    }

    public override void Refresh()
    {
        var definition = _emergency.Model.StaticModel;
        _title.Text = _adapter.GetEmergencyName(_emergency);
        _message.Text = _adapter.GetEmergencyDesc(_emergency);
        _picture.Sprite = definition.PopupImage;
        _typeIcon.Sprite = _adapter.GetEmergencyTypeSprite(_emergency);
        _typeName.Text = _adapter.GetEmergencyTypeName(_emergency);
        _clients.Text = definition.PatientsGoal.ToDotSeparated();
        _startsOnClose.Node.Active = IsNews;
        ShowTime();

        // Without the means to dispatch, the popup explains what is missing and offers to show it.
        // The confirm button stays usable under another caption and does the same as before.
        var canBeDispatched = _emergency.CanBeDispatched;
        _unavailableContent.Node.Active = !canBeDispatched;
        _confirmLabel.Text = Texts.Get(canBeDispatched ? "UI_EMERGENCY_RESPOND" : "UI_EMERGENCY_CARRY_ON", TextSheets.Ui);
    }

    protected override void BuildLayout()
    {
        ClosesOnOutsideClick = false;
        Popup(
            this,
            EmergencyPieces.AlarmHeader(_title = Title(), Subtitle("UI_EMERGENCY")),
            _picture = EmergencyPieces.StoryPicture(Widths.Popup - (2 * Space.Wide)),
            _message = Body().Centered(),
            Split(
                    StatTile(_typeIcon = Icon(), Caption("UI_EMERGENCY_CASES"), _typeName = Number()),
                    StatTile(Icon("icon_clients"), Caption("UI_EMERGENCY_CLIENTS"), _clients = Number()),
                    StatTile(
                        Icon("icon_clock"),
                        Caption("UI_EMERGENCY_TIME"),
                        Number().Do(time => _time = time.As(new TimeLabel()))
                    )
                )
                .Gap(Space.Tight),
            _unavailableContent = Well(
                Row(
                    Icon("icon_heliport"),
                    Caption("UI_EMERGENCY_NEEDS_HELICOPTER").Tinted(Theme.Negative).Flex(),
                    _solveButton = Button(
                        new SolvableButton(),
                        "EmergencyReadyPopup_Solve",
                        Theme.Action,
                        ButtonText("UI_SHOW_ME")
                    )
                )
            ),
            _confirmButton = Button("EmergencyReadyPopup_Confirm", Theme.Confirm, _confirmLabel = ButtonText()),
            _startsOnClose = Caption("UI_EMERGENCY_STARTS").Centered()
        );
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Wire(_confirmButton, OnConfirmClicked);
        // Leads the player to what the emergency depends on. It does not set the flag, so it never
        // asks for the emergencies menu.
        Wire(_solveButton, _solver.FocusOnEmergencyDependency);
    }

    protected override void PreShow()
    {
        base.PreShow();
        // Cleared on each showing, or a confirmation from an earlier one would open the menu after
        // a plain close.
        _shouldOpenEmergencyMenu = false;
        if (IsNews)
            SoundService.PlaySound(AlarmSound);
    }

    protected override void PostHide()
    {
        base.PostHide();
        _listener.OnPopupClosed(_shouldOpenEmergencyMenu);
    }

    /// <summary>
    /// Ticks renew only the time. The rest, including whether the emergency can be dispatched,
    /// waits for Refresh.
    /// </summary>
    protected override void TickInternal(float deltaTime) => ShowTime();

    /// <summary>
    /// Before the start there is no countdown to show, so the full duration stands in: a run of 600
    /// reads 600 while READY, and then whatever remains of it.
    /// </summary>
    private void ShowTime() => _time.Show(IsNews ? _emergency.Model.StaticModel.Duration : _emergency.RemainingDuration);

    private void OnConfirmClicked()
    {
        // Set before the request, because hiding the popup reads the flag to decide on the main
        // menu and on what to open next.
        _shouldOpenEmergencyMenu = true;
        _listener.OnPopupCloseRequested();
    }
}
