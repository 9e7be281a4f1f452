/*
 * Runs the shop page: it refreshes the sections and scrolls to one on request. A request goes
 * through ScrollToTarget, which scrolls at once if the menu is visible and settled, and otherwise
 * stores the target for PostShow. PreShow refreshes before that, so each section's visibility is
 * decided by the time the stored target is checked.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Ui.Kit.Backgrounds;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>One long page of everything that can be bought, with a section for each <see cref="eFocusTarget"/>.</summary>
public sealed partial class ShopMenu : ZodMenu, INativeInAppRefreshMenu
{
    private const string NoAdsWidget = "ShopManagerWidget_NoAds";
    private const float ScrollDuration = 0.2f;

    [Inject]
    private readonly IStore _store = null!;

    private BackgroundParallax _pattern = null!;
    private Label _notice = null!;
    private ScrollView _scroll = null!;
    private ShopTabBaseContent[] _tabContents = [];
    private UiRect? _scrollTarget;

    public override void Refresh()
    {
        _notice.Text = _store.Notice;
        foreach (var section in _tabContents)
            section.Refresh();
    }

    public void OnInAppsRefresh() => Refresh();

    /// <summary>
    /// NO_ADS means a card and not a section, so it is handled before the cast that turns the other
    /// targets into an index.
    /// </summary>
    public void FocusOnTarget(eFocusTarget target) =>
        ScrollToTarget(
            target == eFocusTarget.NO_ADS
                ? _tabContents[0].GetChildWidgetByName(NoAdsWidget).Node.Rect()
                : _tabContents[(int)target].Node.Rect()
        );

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        _pattern.Initialize();
        foreach (var section in _tabContents)
        {
            Own(section);
            Wire(section.ContentButton, () => ScrollToTarget(section.Node.Rect()));
        }
    }

    protected override void PreShow()
    {
        base.PreShow();
        _scroll.VerticalNormalizedPosition = 1;
        Refresh();
    }

    protected override void PostShow()
    {
        base.PostShow();
        // A target that the refresh has hidden is passed over without a scroll.
        if (_scrollTarget is { Node.Active: true } target)
            _scroll.ScrollToTop(target, ScrollDuration);
        // Cleared even if no scroll was made, so that an old request cannot move the page at a
        // later opening.
        _scrollTarget = null;
    }

    private void ScrollToTarget(UiRect target)
    {
        if (IsVisible && !IsTransitioning)
            _scroll.ScrollToTop(target, ScrollDuration);
        else
            _scrollTarget = target;
    }
}
