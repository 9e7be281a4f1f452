/*
 * Ties a tab bar, one tab per investigation type, to a single scrolling content that is rebuilt
 * for the chosen type. SelectInstantly prepares tab and content before the menu is shown; after
 * that, the tab bar's event drives the switch with a fade. Refresh runs on each currency refresh
 * and updates both the content and the tabs.
 */
using Billable.Engine.Injection;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Ui.Kit.Tabs;
using Billable.Firm.Ui.Stack;
using Billable.Framework.GameData.Statistics;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Investigations;

/// <summary>The loaded building's research tree, with a tab for each type of investigation.</summary>
public sealed class InvestigationsMenu : ZodMenu
{
    /// <summary>The tutorial on research waits for this counter.</summary>
    private const string MenuSeenCounter = "INVESTIGATIONS_MENU_OPENED";

    [Inject]
    private readonly IStatisticsSystem _counters = null!;

    private InvestigationTabButton[] _tabs = [];
    private ZodTabButtonsGroup _tabGroup = null!;
    private InvestigationsMenuWidgetsContent _widgetsContent = null!;

    public void SelectInstantly(eInvestigationType type)
    {
        _tabGroup.SelectInstantly((int)type);
        _widgetsContent.ShowInvestigationsOfType(type, instantly: true);
    }

    public override void Refresh()
    {
        _widgetsContent.Refresh();
        RefreshTabs();
    }

    public void PlayUnlockEffect(InvestigationController investigation) => _widgetsContent.PlayUnlockEffect(investigation);

    public override void OnCurrencyRefresh() => Refresh();

    protected override void BuildLayout()
    {
        ShowHeader = true;
        Counters = HeaderCounters.Money | HeaderCounters.Investigators | HeaderCounters.Gems;
        // A tab's index is cast to the enum and back, so the values of eInvestigationType must run
        // from 0 without gaps to match the tab order.
        _tabs = [.. Enum.GetValues<eInvestigationType>().Select(InvestigationTabButton.Build)];
        FullPopup(
                this,
                Header(Icon("icon_investigator"), Title("UI_RESEARCH_TITLE"), Subtitle("UI_RESEARCH_DESC")),
                _tabGroup = TabBar([.. _tabs]),
                _widgetsContent = InvestigationsMenuWidgetsContent.Build()
            )
            .Widened();
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        _tabGroup.Initialize();
        _tabGroup.OnTabSelected += index => _widgetsContent.ShowInvestigationsOfType((eInvestigationType)index, instantly: false);
        // The content is handed to Own, while DisposeInternal disposes the tab group itself.
        Own(_widgetsContent);
    }

    protected override void DisposeInternal()
    {
        _tabGroup.Dispose();
        base.DisposeInternal();
    }

    protected override void PreShow()
    {
        base.PreShow();
        RefreshTabs();
    }

    protected override void PostShow()
    {
        base.PostShow();
        // ScrollToNext compares positions on screen, so it waits until the menu is shown.
        _widgetsContent.ScrollToNext();
    }

    protected override void PostHide()
    {
        base.PostHide();
        // The counter is written when the menu has closed, not when it opens, and only while it is
        // still 0 or less, so later visits leave it alone.
        if (_counters.GetInt(MenuSeenCounter) <= 0)
            _counters.SetInt(MenuSeenCounter, 1);
    }

    private void RefreshTabs()
    {
        foreach (var tab in _tabs)
            tab.Refresh();
    }
}
