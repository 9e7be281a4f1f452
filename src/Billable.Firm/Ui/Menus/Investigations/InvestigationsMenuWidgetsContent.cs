/*
 * Lists the investigations of one type as a column of groups, with a "more to come" panel below
 * them. ShowInvestigationsOfType fades the page out, calls Rebuild at the dark point and fades it
 * in again. Rebuild takes a snapshot of what is listed at that moment, and Refresh later respawns
 * the groups against that snapshot, so newcomers can be told apart. Clicks on tiles go to the
 * injected listener, which is passed down through each group.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Investigations;

/// <summary>
/// The scrolling page of one investigation type: a group for each subtype, in the order they first appear. Projects that a
/// finished room opens meanwhile come last until the next visit, or they would push another under the pointer.
/// </summary>
public sealed class InvestigationsMenuWidgetsContent
    : WidgetsDisplayer<InvestigationsGroupWidget, IGrouping<(string Subtype, bool IsNew), InvestigationController>>
{
    private const float FadeSeconds = 0.2f;
    private const float ScrollSeconds = 0.3f;

    [Inject]
    private readonly UIInvestigationAdapter _research = null!;

    [Inject]
    private readonly IInvestigationsMenuEventsListener _listener = null!;

    private ScrollView _scroll = null!;
    private CanvasGroup _page = null!;
    private Panel _moreToCome = null!;
    private Sequence? _fade;
    private eInvestigationType _type;
    /// <summary>
    /// What was listed when the page was last rebuilt. Refresh leaves it as it is, which is what
    /// keeps later arrivals in groups of their own.
    /// </summary>
    private List<InvestigationController> _atOpening = [];

    /// <summary>
    /// Goes through the groups in the order shown, so the first match in a search is the topmost
    /// one on the page.
    /// </summary>
    private IEnumerable<InvestigationSquareWidget> Tiles => Widgets.SelectMany(group => group.Widgets);

    public static InvestigationsMenuWidgetsContent Build()
    {
        var groups = Column().Gap(Space.Wide);
        var moreToCome = Well(Icon("icon_investigator", IconSize.Large), Caption("UI_RESEARCH_MORE").Centered())
            .Justified(Align.Center)
            .Flex();
        var page = Column(groups, moreToCome).Gap(Space.Wide);
        var content = new InvestigationsMenuWidgetsContent
        {
            WidgetTemplate = new Template(InvestigationsGroupWidget.Build),
            WidgetParent = groups.Node,
            _page = page.Grouped(),
            _moreToCome = moreToCome,
        };
        return (content._scroll = Scroll(page)).Tall().As(content);
    }

    public void ShowInvestigationsOfType(eInvestigationType type, bool instantly)
    {
        // Without this, a fade begun by an earlier tab click could still reach its callback and
        // rebuild the page for the old type.
        _fade?.Kill();
        _fade = Node.Sequence()
            .Append(_page.TweenAlpha(0, FadeSeconds))
            .AppendCallback(() => Rebuild(type))
            .Append(_page.TweenAlpha(1, FadeSeconds));
        // An instant switch uses the same sequence and jumps to its end, so there is no second
        // path to keep in step.
        if (instantly)
            _fade.Complete();
    }

    /// <summary>A finished room or a new reputation level may have opened further projects.</summary>
    public void Refresh()
    {
        // The panel follows the list because both depend on what is listed now: once the last
        // hidden project of the type appears, the panel goes.
        SpawnWidgets();
        _moreToCome.Node.Active = _research.IsAnyInvestigationOfTypeToCome(_type);
    }

    /// <summary>Past the finished projects, to the first that can be started or else is left to do.</summary>
    public void ScrollToNext()
    {
        // A project that can be started wins even if an unfinished one stands above it. With tiles
        // finished, locked, startable, the third is chosen; if none can be started, the second is.
        // When all are finished the result is null and nothing scrolls.
        var next =
            Tiles.FirstOrDefault(static tile => tile.Investigation.CanBeInvestigated())
            ?? Tiles.FirstOrDefault(static tile => !tile.Investigation.Model.IsUnlocked);
        // Only the tile's Min corner is tested against the view, and the page stays where it is
        // when that corner is already inside.
        if (next?.Node.Rect() is { } tile && !_scroll.Rect.ScreenBox.Contains(tile.ScreenBox.Min))
            _scroll.SmoothScrollToCenter(tile, ScrollSeconds);
    }

    /// <summary>
    /// Does nothing when the investigation has no tile on the page, as when another type is shown.
    /// </summary>
    public void PlayUnlockEffect(InvestigationController investigation) =>
        Tiles.FirstOrDefault(tile => tile.Investigation == investigation)?.PlayUnlockEffect();

    /// <summary>
    /// Projects without a subtype are left out. False sorts before true and OrderBy is stable, so
    /// old groups keep their order and new ones follow. If A and B were there at opening and
    /// another A opens, the groups are A, B, then a second A holding only the newcomer.
    /// </summary>
    protected override IEnumerable<IGrouping<(string Subtype, bool IsNew), InvestigationController>> GetDependantElements() =>
        _research
            .GetAvailableInvestigationsOfType(_type)
            .Where(item => !string.IsNullOrEmpty(item.Model.StaticModel.Subtype))
            .GroupBy(item => (item.Model.StaticModel.Subtype, IsNew: !_atOpening.Contains(item)))
            .OrderBy(group => group.Key.IsNew);

    /// <summary>
    /// Groups are built afresh on each call, so they are matched by key and not by reference. IsNew
    /// is part of the key, which keeps the two groups of one subtype apart.
    /// </summary>
    protected override bool AreSame(
        IGrouping<(string Subtype, bool IsNew), InvestigationController> shown,
        IGrouping<(string Subtype, bool IsNew), InvestigationController> subtype
    ) => shown.Key == subtype.Key;

    protected override void SetDataToSpawnedWidget(
        InvestigationsGroupWidget group,
        IGrouping<(string Subtype, bool IsNew), InvestigationController> subtype
    ) => group.SetData(subtype, _listener);

    protected override void TickInternal(float deltaTime) => TickWidgets(deltaTime);

    private void Rebuild(eInvestigationType type)
    {
        _type = type;
        // Taken before Refresh, since the grouping reads it; with the old snapshot, the projects
        // of the new type would count as new.
        _atOpening = [.. _research.GetAvailableInvestigationsOfType(type)];
        Refresh();
        _scroll.Offset = 0;
        _scroll.StopMovement();
    }
}
