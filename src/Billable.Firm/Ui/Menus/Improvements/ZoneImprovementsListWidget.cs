/*
 * Keeps one row for each improvement of the current tier and starts the claim of a prize that was
 * left over. SetData forgets the tier shown and calls Refresh, which spawns rows only when the
 * controller's tier differs from the shown one, and otherwise just updates them. Spawning draws on
 * the two overrides that supply the models and fill the rows. The tick drives the rows and, once
 * after each SetData, looks for an outstanding prize.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Improvements;
using Billable.Firm.Rooms.Improvements;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Improvements;

/// <summary>The improvements of a room's current tier. It notices a new tier when it is refreshed.</summary>
public sealed class ZoneImprovementsListWidget : WidgetsDisplayer<ZoneImprovementWidget, ImprovementModel>
{
    [Inject]
    private readonly UIImprovementsAdapter _adapter = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private readonly Label _tierTitle = Caption();
    private ScrollView _scroll = null!;
    private ZodZoneImprovementSubController? _improvements;
    private IImprovementWidgetListener _listener = null!;
    private ImprovementTierStaticModel? _shownTier;
    /// <summary>
    /// Stays false until the top menu has focus and has finished its transition, because a claim
    /// opens the loading popup.
    /// </summary>
    private bool _hasLookedForPrize;

    public static ZoneImprovementsListWidget Build(string menu)
    {
        var rows = Column().Gap(Space.Tight);
        var list = new ZoneImprovementsListWidget
        {
            WidgetTemplate = new Template(ZoneImprovementWidget.Build),
            WidgetParent = rows.Node,
        };
        list._scroll = Scroll(Column(Section(list._tierTitle), rows).Gap(Space.Tight));
        return list._scroll.Named($"{menu}_Improvements").As(list);
    }

    public void SetData(ZodZoneImprovementSubController improvements, IImprovementWidgetListener listener)
    {
        _improvements = improvements;
        _listener = listener;
        // Without this, a second room on the same tier model would keep the rows of the first.
        _shownTier = null;
        _hasLookedForPrize = false;
        Refresh();
    }

    public void Refresh()
    {
        if (_improvements is null)
            return;
        if (_shownTier != _improvements.CurrentTierStaticModel)
        {
            _shownTier = _improvements.CurrentTierStaticModel;
            SpawnWidgets();
            _scroll.Offset = 0;
        }

        // The index counts from zero, so tier 0 is shown as rank 1.
        _tierTitle.Text = $"{_texts.Get("UI_RANK", TextSheets.Ui)} {_improvements.TierIndex + 1}";
        foreach (var row in Widgets)
            row.Refresh();
    }

    /// <summary>
    /// Refresh spawns the rows only after its null check, which the null-forgiving operator relies
    /// on.
    /// </summary>
    protected override IEnumerable<ImprovementModel> GetDependantElements() => _improvements!.GetAllImprovements();

    protected override void SetDataToSpawnedWidget(ZoneImprovementWidget row, ImprovementModel model) =>
        row.SetData(model, _improvements!, _listener);

    protected override void TickInternal(float deltaTime)
    {
        TickWidgets(deltaTime);

        // The claim of a tier's last prize may have failed, and no purchase is left that would try it again.
        if (
            !_hasLookedForPrize
            && _improvements is not null
            && _ui.CurrentMenuInStack is { HasFocus: true, IsTransitioning: false }
        )
        {
            // Set before the claim and whatever its outcome, or a failing server would be asked
            // again tick after tick.
            _hasLookedForPrize = true;
            _adapter.ClaimPendingPrize(_improvements, _listener);
        }
    }
}
