/*
 * Presents an emergency's rewards in two states: while it runs, a time bar and a disabled collect
 * button, and once rewards are pending, an outcome and a button that ends it. SetData binds the
 * emergency and fills the cards, Refresh switches between the states and repaints the cards, and
 * the tick moves only the time. Both buttons report to the same listener method. Refresh has to be
 * called again when clients are served or the emergency ends, since ticks do not update those
 * parts.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Emergencies;

/// <summary>
/// An emergency's rewards, under the clients served towards them and the time that is left or the outcome, and the button that
/// collects them.
/// </summary>
public sealed class EmergenciesRewardContainerWidget : BaseWidget
{
    private const int TimeUnits = 2;
    private const float BarHeight = Space.Loose + Space.Normal;

    [Inject]
    private readonly IEmergenciesMenuEventsListener _listener = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private WidgetList<EmergenciesRewardWidget, string> _cards = null!;
    private Slider _timeBar = null!;
    private TimeLabel _remainingTime = null!;
    private Panel _outcomePanel = null!;
    private Label _outcome = null!;
    private Slider _servedBar = null!;
    private Label _served = null!;
    private Label _collectLater = null!;
    private ButtonBase _claimButton = null!;
    private ButtonBase _closeButton = null!;
    private EmergencyController? _emergency;

    public static EmergenciesRewardContainerWidget Build() => new EmergenciesRewardContainerWidget().LayOut();

    public void SetData(EmergencyController emergency)
    {
        // Set before the cards are shown, because the list's binding callback reads the id from
        // this field.
        _emergency = emergency;
        _cards.Show(emergency.Model.StaticModel.RewardIds);
        Refresh();
    }

    public void Refresh()
    {
        if (_emergency is null)
            return;

        var isPending = _emergency.RewardsPending;
        var isAchieved = _emergency.Model.AnyRewardAchieved;
        _timeBar.Node.Active = !isPending;
        _collectLater.Node.Active = !isPending;
        _outcomePanel.Node.Active = isPending;
        ShowOutcome(_emergency.Model);
        ShowServed(_emergency.Model);

        // While the emergency runs, the collect button is visible but disabled. With rewards
        // pending it is enabled if at least one was achieved, and otherwise the dismiss button
        // takes its place, so exactly one of the two is visible.
        _claimButton.Node.Active = isAchieved || !isPending;
        _claimButton.Interactable = isPending;
        _closeButton.Node.Active = isPending && !isAchieved;

        // The cards keep their own won state, so each has to look again at whether its goal has
        // been reached.
        foreach (var card in _cards.Widgets)
            card.Refresh();
        TickInternal(0);
    }

    protected override void InitializeInternal()
    {
        Own(_cards);
        Wire(_claimButton, _listener.OnCollectButtonClicked);
        // Dismissing takes the same path as collecting: the listener closes the menu and has the
        // pending emergency collected, even when no reward was achieved.
        Wire(_closeButton, _listener.OnCollectButtonClicked);
    }

    protected override void TickInternal(float deltaTime)
    {
        // Once the emergency no longer runs, the bar and the time keep their last values.
        if (_emergency is not { Running: true })
            return;

        _timeBar.Value = _emergency.Progress;
        _remainingTime.Show(_emergency.RemainingDuration);
    }

    private void ShowOutcome(EmergencyModel emergency)
    {
        // Won means that no clients are left to heal. With 4 left and 1 of 3 rewards unlocked it
        // is partly won, and with none unlocked it is lost. The text receives both counts, here 1
        // and 3.
        var isWon = emergency.RemainingPatientsToHeal == 0;
        var isPartlyWon = !isWon && emergency.AnyRewardAchieved;
        var key =
            isWon ? "UI_EMERGENCY_WON"
            : isPartlyWon ? "UI_EMERGENCY_PARTLY_WON"
            : "UI_EMERGENCY_LOST";
        _outcome.Text = _texts.Format(key, TextSheets.Ui, emergency.UnlockedRewards.Count(), emergency.Rewards.Count);
        _outcome.Color = isPartlyWon ? Theme.Ink : Theme.White;
        _outcomePanel.Color =
            isWon ? Theme.Positive
            : isPartlyWon ? Theme.Gold
            : Theme.Slate;
    }

    private void ShowServed(EmergencyModel emergency)
    {
        var goal = emergency.StaticModel.PatientsGoal;
        // Capped so that extra clients do not overrun the bar: 12 healed towards a goal of 10 read
        // as 10 of 10. The cast below keeps the fraction, so 7 of 10 fills 0.7 and not 0.
        var served = Math.Min(emergency.HealedPatients, goal);
        _servedBar.Value = (float)served / goal;
        _served.Text = _texts.Format("UI_EMERGENCY_SERVED_OF", TextSheets.Ui, served, goal);
    }

    private string FormatTime(int seconds) =>
        _texts.Format("UI_EMERGENCY_TIME_LEFT", TextSheets.Ui, seconds.ToLongReadableTime(_texts, TimeUnits));

    private EmergenciesRewardContainerWidget LayOut()
    {
        var time = Heading();
        _remainingTime = time.As(new TimeLabel { Format = FormatTime });
        _cards = Split()
            .Gap(Space.Tight)
            .As(
                new WidgetList<EmergenciesRewardWidget, string>(
                    EmergenciesRewardWidget.Build,
                    (card, rewardId) => card.SetData(_emergency!.Id, rewardId)
                )
            );
        return Column(
                _timeBar = ProgressBar(Theme.Gold, time.Centered()).Height(BarHeight),
                _outcomePanel = Pill(Theme.Positive, _outcome = Heading()),
                _servedBar = ProgressBar(Theme.Confirm, _served = Heading().Centered()).Height(BarHeight),
                _cards,
                Lines(
                        _collectLater = Caption("UI_EMERGENCY_COLLECT_LATER").Centered(),
                        _claimButton = Button("EmergenciesMenu_Collect", Theme.Confirm, ButtonText("UI_EMERGENCY_COLLECT")),
                        _closeButton = Button("EmergenciesMenu_Dismiss", Theme.Slate, ButtonText("UI_EMERGENCY_DISMISS"))
                    )
                    .Gap(Space.Tight)
            )
            .As(this);
    }
}
