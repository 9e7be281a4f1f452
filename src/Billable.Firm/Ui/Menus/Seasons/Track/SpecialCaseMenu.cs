/*
 * Puts together the season's popup: the case file, the featured prize, the points multiplier, the
 * level bar and the track of prizes. BuildLayout makes the tree, and SetData binds it to the
 * current season and resets its parts. Refresh then updates whatever changes during play; PreShow
 * calls it, so SetData has to come before the menu is shown. Claims are only noted here, through
 * OnClaimRequested, and the featured prize picks them up at the next Refresh.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.People.IntensiveCare;
using Billable.Firm.People.Staff;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Backgrounds;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Seasons.Track;

/// <summary>Decorations that the track's menu shows during one season only. The game does not use it.</summary>
public sealed record SeasonVisualElement(string SeasonId, IReadOnlyList<Node> Items);

/// <summary>The season's case and its track of prizes.</summary>
public sealed class SpecialCaseMenu : ZodMenu
{
    private const float FileWidth = 780;

    [Inject]
    private readonly SeasonUIAdapter _season = null!;

    [Inject]
    private readonly EmployeesSystem _employees = null!;

    [Inject]
    private readonly ISpecialCaseMenuEventsListener _listener = null!;

    private readonly Image _emblem = Icon();
    private readonly Label _title = Title();
    private readonly Label _hint = Subtitle();
    private readonly Label _time = Tag();
    private readonly Label _multiplier = Tag();
    private readonly CaseFileWidget _caseFile = CaseFileWidget.Build();
    private readonly SpecialCaseLevelWidget _levelWidget = SpecialCaseLevelWidget.Build();
    private readonly SeasonPassStepWidget _featuredPrize = SeasonPassStepWidget.Build();
    private readonly SeasonPrizeStepWidgetDisplayer _steps = SeasonPrizeStepWidgetDisplayer.Build();
    private readonly VendrelInfoWidget _tooltip = Tooltip();
    private BackgroundParallax _pattern = null!;
    private Panel _header = null!;
    private TimeLabel _timeLeft = null!;
    private ButtonBase _multiplierButton = null!;
    private Panel _multiplierOwned = null!;
    /// <summary>
    /// The season that SetData last drew. Refresh does nothing while this is null or no longer the
    /// current season.
    /// </summary>
    private SeasonController? _shown;
    private SeasonPrizeModel? _lastTapped;

    public SpecialCaseMenu() => ShowHeader = true;

    public List<SeasonVisualElement> SeasonVisualElements { get; } = [];

    /// <summary>
    /// Needs a current season. It sets what stays fixed for that season and leaves hint, time,
    /// prizes and multiplier to Refresh.
    /// </summary>
    public void SetData()
    {
        _shown = _season.GetCurrentSeason()!;
        _lastTapped = null;
        _title.Text = _season.GetSeasonName();
        _emblem.Sprite = _season.GetSeasonMainMenuIcon();
        _header.Color = SeasonUIAdapter.GetSeasonOfferDarkColor(_shown.Model.StaticModel.VisualIndex);
        _caseFile.SetData(_shown);
        _levelWidget.SetData();
        _steps.SetData();
        // Runs on every SetData, so that decorations of the season shown before are switched off.
        ShowVisualsOf(_shown.Model.StaticModel.Id);
    }

    /// <summary>
    /// Stopping on a change of season keeps the new season's numbers from appearing on a track and
    /// case file drawn for the old one. The menu catches up when SetData is called again.
    /// </summary>
    public override void Refresh()
    {
        // A season that finishes makes way for the next at once, while its menu may still be on screen.
        if (_shown is null || _shown != _season.GetCurrentSeason())
            return;

        // Points and building name are passed whichever hint is chosen, so any of the hint texts
        // may use them.
        _hint.Text = Texts.Format(
            ChooseHint(_shown),
            TextSheets.Ui,
            _season.GetPointsPerClient(),
            _season.GetSeasonBuildingName()
        );
        _steps.RefreshWidgets();
        _levelWidget.RefreshData();
        _caseFile.Refresh();
        RefreshFeaturedPrize();

        _multiplierButton.Node.Active = _season.ShouldPremiumOfferBeVisible();
        // Unlike the offer above, whose rule lies in the adapter, the badge for an owned
        // multiplier is decided here: it needs an active season as well as the manager.
        _multiplierOwned.Node.Active = _season.IsSeasonActive() && _season.HasSeasonManager();
        _multiplier.Text = Texts.Format(
            "UI_SEASON_MULTIPLIER",
            TextSheets.Ui,
            _season.GetSeasonManagerPointsMultiplierFormatted()
        );
        _timeLeft.Show(_season.GetSeasonRemainingTime());
    }

    /// <summary>
    /// Remembers the request without taking it for a success. RefreshFeaturedPrize checks that the
    /// prize is really claimed before it shows it.
    /// </summary>
    public void OnClaimRequested(SeasonPrizeModel prize) => _lastTapped = prize;

    public void OnInfoButtonClicked(string label, UiRect anchor) => _tooltip.Toggle(label, anchor);

    protected override void BuildLayout()
    {
        _timeLeft = _time.As(new TimeLabel { Format = DescribeTimeLeft });
        _header = Header(_emblem, _title, _hint);
        _multiplierButton = Button(
            "SpecialCaseMenu_Multiplier",
            Theme.Gold,
            Icon("icon_reward_points", IconSize.Small),
            ButtonText("UI_SEASON_DOUBLE")
        );
        _multiplierOwned = Pill(Theme.Positive, Icon("glyph_check", Space.Wide), _multiplier);
        // Belongs to neither column yet; the adaptive callback below gives it a parent.
        var file = Column(_caseFile.Flex(), _featuredPrize, _multiplierButton, _multiplierOwned).Flex();
        var side = Column().Width(FileWidth);
        var list = Column(_steps);
        var status = Row(_levelWidget.Flex(), Pill(Theme.Navy, Icon("icon_clock", IconSize.Tiny), _time));
        var body = Row(side, Column(status, Scroll(list)).Flex()).Gap(Space.Loose).Aligned(Align.Stretch).Tall();
        _pattern = FullPopup(this, _header, body).Widened().AddPattern("glyph_pilcrow");

        // The case file stands beside the track where there is room, and otherwise scrolls with it.
        body.Adaptive(isWide =>
        {
            // The empty side column is switched off when narrow, so that it does not hold its 780
            // of width.
            side.Node.Active = isWide;
            // One and the same file moves between the two places, so its widgets keep their state
            // when the layout changes.
            file.Node.SetParent(isWide ? side.Node : list.Node);
            // In the narrow layout this puts the file above the steps, which are already in the
            // list.
            file.Node.SiblingIndex = 0;
        });
        // Added after the popup's content so that the tooltip is drawn on top of it.
        this.With(_tooltip);
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        _pattern.Initialize();
        // The level bar and the featured prize are plain components rather than widgets, so they
        // are not handed over here.
        Own(_caseFile);
        Own(_steps);
        Own(_tooltip);
        Wire(_multiplierButton, _listener.OnBuyMultiplierButtonClick);
    }

    protected override void PreShow()
    {
        base.PreShow();
        // Brings the content up to date before the menu appears, as things may have changed while
        // it was hidden.
        Refresh();
    }

    protected override void LoseFocusInternal() => _tooltip.Hide();

    /// <summary>
    /// Keeps the clock running between refreshes, which do not come at a fixed pace.
    /// </summary>
    protected override void TickInternal(float deltaTime) => _timeLeft.Show(_season.GetSeasonRemainingTime());

    private void ShowVisualsOf(string seasonId)
    {
        // A season without decorations gives an empty list, and the loop then hides every item.
        var current = SeasonVisualElements.Find(element => element.SeasonId == seasonId)?.Items ?? [];
        foreach (var item in SeasonVisualElements.SelectMany(element => element.Items))
            item.Active = current.Contains(item);
    }

    // The prize that the player has just claimed, or else the better one of the next step.
    private void RefreshFeaturedPrize()
    {
        // Steps count from zero, so the current level is also the index of the next step: at level
        // 3, index 3 is the fourth. Past the last step, or once the season is over, there is none
        // and the card is hidden.
        var next = _season.IsSeasonActive() ? _season.GetSeasonPrizeSteps().ElementAtOrDefault(_season.GetCurrentLevel()) : null;
        _featuredPrize.Node.Active = next is not null;
        if (next is null)
            return;

        // A claimed prize comes first and stays featured on later refreshes, until another prize
        // is tapped or SetData clears it.
        if (_lastTapped is not null && _season.IsPrizeClaimed(_lastTapped))
            _featuredPrize.SetData(_lastTapped);
        else if (next.PremiumPrizeModel.Type == ZodSeasonConstants.PRIZE_TYPE_SKILL)
            _featuredPrize.SetData(next.PremiumPrizeModel);
        else
            _featuredPrize.SetData(next.FreePrizeModel);
    }

    /// <summary>
    /// The first match wins, so the order matters. A won season shows that hint even if it has also
    /// ended, and a missing worker is mentioned only when the player is in the right city and the
    /// last clue is still locked.
    /// </summary>
    private string ChooseHint(SeasonController season) =>
        season.CompletedSuccessfully ? "UI_SEASON_HINT_WON"
        : !season.IsActive ? "UI_SEASON_HINT_OVER"
        : season.HasUnlockedLastClue ? "UI_SEASON_HINT_LAST_CLUE"
        : !_season.IsSeasonOnCurrentCityRelated() ? "UI_SEASON_HINT_ELSEWHERE"
        : _employees.Find(worker => worker is ICUWorkerController).Count == 0 ? "UI_SEASON_HINT_NO_WORKER"
        : "UI_SEASON_HINT_POINTS";

    /// <summary>
    /// Zero and negative times both read as over.
    /// </summary>
    private string DescribeTimeLeft(int seconds) =>
        seconds > 0 ? seconds.ToShortReadableTime(Texts, 3) : Texts.Get("UI_SEASON_OVER", TextSheets.Ui);
}
