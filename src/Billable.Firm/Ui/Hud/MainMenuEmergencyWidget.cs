/*
 * Shows the current emergency on the HUD as one tappable tile with three interchangeable contents,
 * one for each eEmergencyWidgetState. Refresh works out the state, swaps the content and colour,
 * and redraws the numbers, but leaves sliding in to Show. While the emergency runs, ticks update
 * the time and the two progress bars. LayOut builds the tile and puts the button, the slide and
 * this widget on the same node.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Firm.Ui.Menus.Emergencies;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Hud;

/// <summary>What the HUD says of the current emergency.</summary>
public enum eEmergencyWidgetState
{
    IN_PROGRESS,
    /// <summary>
    /// Over, with no reward achieved.
    /// </summary>
    FINISHED,
    FINISHED_WITH_REWARDS,
}

/// <summary>The current emergency on the HUD: its time and its clients while it runs, then what waits to be collected.</summary>
public sealed class MainMenuEmergencyWidget : BaseWidget
{
    private const float WidgetWidth = 372;
    private const float SlideSeconds = 0.4f;
    private const float FillSeconds = 0.1f;

    [Inject]
    private readonly IEmergenciesSystem _emergencies = null!;

    [Inject]
    private readonly UIEmergenciesAdapter _adapter = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    private ButtonBase _button = null!;
    private EdgeSlide _slide = null!;
    private Component _progressElements = null!;
    private Component _finishedElements = null!;
    private Component _finishedWithPrizesElements = null!;
    private TimeLabel _progressLabel = null!;
    private Label _servedLabel = null!;
    private Image _inVendrelFill = null!;
    private Image _healedFill = null!;
    private Image _prizeImage = null!;
    /// <summary>
    /// The counts last drawn, kept so that ticks restart the fill tweens only on a change. Null
    /// forces the next running tick to draw.
    /// </summary>
    private (int Healed, int Fetched)? _shownCounts;

    public eEmergencyWidgetState State { get; private set; }

    public static MainMenuEmergencyWidget Build() => new MainMenuEmergencyWidget().LayOut();

    public void Show() => _slide.Show();

    public void Hide() => _slide.Hide();

    public void Refresh()
    {
        // With no emergency the tile vanishes at once, and State and the contents keep their last
        // values.
        if (_emergencies.CurrentEmergency is not { } emergency)
        {
            _slide.HideInstantly();
            return;
        }

        RefreshState(emergency);
        _progressElements.Node.Active = State == eEmergencyWidgetState.IN_PROGRESS;
        _finishedElements.Node.Active = State == eEmergencyWidgetState.FINISHED;
        _finishedWithPrizesElements.Node.Active = State == eEmergencyWidgetState.FINISHED_WITH_REWARDS;
        _button.EnabledColor = State switch
        {
            eEmergencyWidgetState.IN_PROGRESS => Theme.Named("emergency_header"),
            eEmergencyWidgetState.FINISHED => Theme.Paper,
            _ => HudPieces.Calling,
        };
        _button.SetColorBackground(_button.EnabledColor);
        // Takes the last unlocked reward in the list as the picture. With none unlocked the old
        // sprite stays, which does not show, as that picture belongs to the FINISHED_WITH_REWARDS
        // content.
        if (emergency.Model.UnlockedRewards.LastOrDefault() is { } lastPrize)
            _prizeImage.Sprite = _adapter.GetEmergencyRewardIcon(lastPrize.StaticModel.Id);

        // Forgetting the counts makes the tick below redraw the label and bars even if a new
        // emergency starts with the same numbers as the old one. For an emergency that has ended,
        // that tick changes nothing.
        _shownCounts = null;
        TickInternal(0);
    }

    protected override void InitializeInternal()
    {
        // The click is wired here and not in LayOut, because _ui is injected and is not there yet
        // while the tile is being built.
        Wire(_button, _ui.EmergenciesMenuController.ShowCurrentEmergency);
        _slide.HideInstantly();
    }

    protected override void TickInternal(float deltaTime)
    {
        // No event tells of an emergency that a script has replaced.
        if (_emergencies.CurrentEmergency is null && _slide.IsShown)
            Hide();
        // Once the emergency stops running, its time and counts stay as last drawn. The switch to
        // a finished content comes from Refresh, not from here.
        if (_emergencies.CurrentEmergency is not { Running: true } emergency)
            return;

        UpdateRemainingTime(emergency);
        UpdatePatientsProgress(emergency.Model);
    }

    private static void Fill(Image bar, float amount)
    {
        // Ends the fill still under way, so that two tweens do not pull the same bar to different
        // amounts.
        bar.Node.KillTweens();
        bar.TweenFill(amount, FillSeconds);
    }

    private void RefreshState(EmergencyController emergency) =>
        State = emergency switch
        {
            { Running: true } => eEmergencyWidgetState.IN_PROGRESS,
            { Model.AnyRewardAchieved: true } => eEmergencyWidgetState.FINISHED_WITH_REWARDS,
            _ => eEmergencyWidgetState.FINISHED,
        };

    private void UpdateRemainingTime(EmergencyController emergency) => _progressLabel.Show(emergency.RemainingDuration);

    private void UpdatePatientsProgress(EmergencyModel emergency)
    {
        // With 3 healed and 5 fetched of a goal of 10, the label reads 3/10 and the fills go to
        // 0.3 and 0.5. The casts keep the fractions from being cut to whole numbers.
        var counts = (emergency.HealedPatients, emergency.FetchedPatients);
        if (counts == _shownCounts)
            return;

        _shownCounts = counts;
        var goal = emergency.StaticModel.PatientsGoal;
        _servedLabel.Text = $"{emergency.HealedPatients}/{goal}";
        Fill(_healedFill, (float)emergency.HealedPatients / goal);
        Fill(_inVendrelFill, (float)emergency.FetchedPatients / goal);
    }

    private MainMenuEmergencyWidget LayOut()
    {
        const float PictureSize = IconSize.Normal + Space.Tight;
        var time = Number().OnDark().Centered();
        _progressLabel = time.As(new TimeLabel());
        // The healed fill is added after the fetched one, and the label last, so that the shorter
        // bar lies on the longer one and the text on both.
        var bar = Plate(Theme.Paper, Shapes.Round)
            .Height(Space.Loose)
            .With(
                _inVendrelFill = Plate(Theme.Gold, Shapes.Bar).Named("BroughtInFill"),
                _healedFill = Plate(Theme.Confirm, Shapes.Bar).Named("ServedFill"),
                _servedLabel = Tag().Tinted(Theme.Ink)
            );
        // All three contents are built once and stacked in the same plate. Refresh leaves exactly
        // one of them active.
        var plate = Lines(
                _progressElements = Row(EmergencyPieces.Siren(PictureSize), Lines(time, bar).Flex()).Gap(Space.Tight),
                _finishedElements = Row(Icon("icon_hourglass", PictureSize), Heading("UI_EMERGENCY_OVER").Centered().Flex())
                    .Gap(Space.Tight),
                _finishedWithPrizesElements = Row(
                        _prizeImage = Icon(size: PictureSize),
                        Heading("UI_EMERGENCY_COLLECT").Centered().Flex()
                    )
                    .Gap(Space.Tight)
            )
            .Padded(new Insets(Space.Tight, Space.Tight, Space.Normal, Space.Normal + 6))
            .As(new Panel { Color = Theme.Paper, Shape = HudPieces.Raised });
        _button = Tappable("Hud_Emergency", plate.Width(WidgetWidth));
        _slide = _button.As(new EdgeSlide(WidgetWidth, SlideSeconds));
        return _button.As(this);
    }
}
