/*
 * Lists the reputation upgrades in two groups, those up to the current level and those of the
 * next, below the level's progress and the free points. PreShow empties the set of new ids, lets
 * Refresh gather them again and fill the menu, and then saves the upgrade data. Refresh chooses
 * the upgrades for both lists, whereas UpdateAvailablePoints and RefreshWidgets only redraw what
 * is there, which is what the controller needs after a toggle. Rows look up their badge in the
 * shared set, so it has to be filled before the lists are shown.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Reputation;
using Billable.Firm.Progression.ReputationUpgrades;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Colours;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Reputation;

/// <summary>The upgrades that reputation points can hold switched on, and those that the next level brings.</summary>
public sealed class ReputationSkillsMenu : ZodMenu
{
    [Inject]
    private readonly IReputationSystem _reputation = null!;

    [Inject]
    private readonly IReputationUpgradesService _upgrades = null!;

    [Inject]
    private readonly IReputationSkillsMenuEventsListener _listener = null!;

    [Inject]
    private readonly UIReputationUpgradesAdapter _adapter = null!;

    [Inject]
    private readonly IColorLibrary _colors = null!;

    private readonly HashSet<string> _newUpgrades = [];
    private Label _reputationPointsLabel = null!;
    private Label _levelLabel = null!;
    private Label _starsLabel = null!;
    private Slider _starsBar = null!;
    private Label _starsCaption = null!;
    private Component _nextLevelPanel = null!;
    private WidgetList<ReputationSkillWidget, ReputationUpgradeController> _rows = null!;
    private WidgetList<ReputationSkillWidget, ReputationUpgradeController> _nextLevelRows = null!;

    public override void Refresh()
    {
        // The union only adds, so an upgrade that was new at an earlier Refresh keeps its badge
        // even once IsNewUpgrade stops reporting it. This has to precede the two Show calls, whose
        // rows read the set.
        _newUpgrades.UnionWith(_upgrades.ReputationUpgrades.Select(IdOf).Where(_upgrades.IsNewUpgrade));
        var level = _reputation.GetReputationLevel();
        // A level beyond MaxLevel counts as the top too. The label then shows a fixed text in
        // place of a fraction such as 3 / 10.
        var isTop = level.Level >= _reputation.MaxLevel;
        _levelLabel.Text = _adapter.GetRankName(level.Level + 1);
        _starsBar.Value = level.NormalizedProgress;
        _starsCaption.Node.Active = !isTop;
        _starsLabel.Text = isTop
            ? Texts.Get("UI_REPUTATION_TOP", TextSheets.Ui)
            : $"{level.LocalProgressAmount} / {level.LocalTargetProgressAmount}";
        UpdateAvailablePoints();

        // OrderBy is stable, so upgrades of equal rank keep the order in which the service lists
        // them.
        var all = _upgrades.ReputationUpgrades.OrderBy(RankOf).ToList();
        var next = all.FindAll(upgrade => RankOf(upgrade) == level.Level + 1);
        // At level 2 the first list holds ranks up to 2 and the second holds rank 3, while rank 4
        // appears in neither. If no upgrade has rank 3, the first list takes them all, rank 4
        // included.
        _rows.Show(next.Count == 0 ? all : all.Where(upgrade => RankOf(upgrade) <= level.Level));
        _rows.Node.Active = _rows.Widgets.Count > 0;
        _nextLevelRows.Show(next);
        _nextLevelPanel.Node.Active = next.Count > 0 && !isTop;
    }

    /// <summary>
    /// The colour tag covers only the free points, so with 2 free of 5 the text reads 2/5 with the
    /// 2 coloured. Both figures are read anew at each call.
    /// </summary>
    public void UpdateAvailablePoints()
    {
        var colour = _colors.GetAssociatedColor("reputation_available_points");
        var total = _reputation.GetReputationPoints(_reputation.GetReputationLevel());
        _reputationPointsLabel.Text = $"<color={colour}>{_upgrades.GetAvailableReputationPoints()}</color>/{total}";
    }

    /// <summary>
    /// Redraws the existing rows without choosing upgrades again. Each row asks once more whether
    /// the free points cover its cost, so switching one upgrade on can disable another's switch.
    /// </summary>
    public void RefreshWidgets()
    {
        foreach (var row in _rows.Widgets.Concat(_nextLevelRows.Widgets))
            row.Refresh();
    }

    protected override void BuildLayout() =>
        Popup(
                this,
                Header(Icon("icon_reputation"), Title("UI_REPUTATION_TITLE"), Subtitle("UI_REPUTATION_DESC")),
                Split(
                    Well(
                            Row(Icon("icon_star", IconSize.Tiny), _levelLabel = Heading()).Gap(Space.Tight),
                            _starsCaption = Caption("UI_REPUTATION_STARS"),
                            _starsBar = ProgressBar(Theme.Gold, _starsLabel = Tag())
                        )
                        .Gap(Space.Tight),
                    StatTile(Icon("icon_reputation"), Caption("UI_REPUTATION_FREE_POINTS"), _reputationPointsLabel = Number())
                ),
                Scroll(
                    Column(
                            _rows = Rows(),
                            _nextLevelPanel = Column(Section(Heading("UI_REPUTATION_NEXT")), _nextLevelRows = Rows())
                                .Gap(Space.Tight)
                        )
                        .Padded(new Insets(0, Space.Tight))
                )
            )
            .Widened();

    /// <summary>
    /// Both lists are made in BuildLayout, so the layout has to be built before they are handed
    /// over here.
    /// </summary>
    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Own(_rows);
        Own(_nextLevelRows);
    }

    // What is new keeps its badge until the menu closes.
    protected override void PreShow()
    {
        base.PreShow();
        // The order matters: ids from the last showing go first, Refresh then asks which upgrades
        // are new, and only after that is the data saved.
        _newUpgrades.Clear();
        Refresh();
        _upgrades.SaveUpgradesData();
    }

    private static string IdOf(ReputationUpgradeController upgrade) => upgrade.Model.StaticModel.Id;

    private static int RankOf(ReputationUpgradeController upgrade) => upgrade.Model.StaticModel.Rank;

    /// <summary>
    /// The lambda looks in _newUpgrades when a row is filled, not when the list is made, so the set
    /// may still be empty while the layout is built.
    /// </summary>
    private WidgetList<ReputationSkillWidget, ReputationUpgradeController> Rows() =>
        Cards()
            .As(
                new WidgetList<ReputationSkillWidget, ReputationUpgradeController>(
                    ReputationSkillWidget.Build,
                    (row, upgrade) => row.SetData(upgrade, _listener, _newUpgrades.Contains(IdOf(upgrade)))
                )
            );
}
