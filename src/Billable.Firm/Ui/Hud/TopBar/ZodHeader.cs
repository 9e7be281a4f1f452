/*
 * Feeds the bar's counters from the currency, builder, prestige and reputation services and moves
 * them in and out. The Refresh methods pull current values and push them into the widgets, so
 * whoever changes a value must call the matching one; a change of language refreshes them all.
 * Show and Hide fade the whole bar and set each counter's animator flag from the HeaderCounters
 * given. InitializeInternal has to run first, since investigators and reputation are ignored until
 * it has.
 */
using Billable.Engine.Animation;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Data.Flags;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Progression.Builders;
using Billable.Firm.Progression.Prestige;
using Billable.Firm.Progression.Reputation;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Hud.FlyingResources;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Formatting;

namespace Billable.Firm.Ui.Hud.TopBar;

/// <summary>The strip of counters at the top of the screen. Each menu chooses which of them it shows.</summary>
public sealed partial class ZodHeader : BaseWidget, ITopBar
{
    public const int DEFAULT_ORDER_IN_LAYER = 99;

    private const float FadeDuration = 0.15f;

    [Inject]
    private readonly ICurrencyService _currencies = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly IResourcesEffectsService _effects = null!;

    [Inject]
    private readonly IFlagsProviderService _flags = null!;

    [Inject]
    private readonly IBuildersService _builders = null!;

    [Inject]
    private readonly IPrestigeService _prestige = null!;

    [Inject]
    private readonly IBonusWorkersService _bonusWorkers = null!;

    [Inject]
    private readonly TutorialSettings _tutorialSettings = null!;

    [Inject]
    private readonly ZodTutorialsHelper _tutorials = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private Canvas _canvas = null!;
    private HeaderTabWidget _buildersTab = null!;
    private HeaderTabWidget _investigatorsTab = null!;
    private MoneyChangedTabWidget _moneyChangedTab = null!;
    private FullVaultTab _fullVaultTab = null!;
    /// <summary>
    /// The latest showing or hiding, kept so that the next one can kill it before both work on the
    /// same fade.
    /// </summary>
    private Sequence? _showSequence;
    private bool _blockShow;
    private bool _isInitialized;

    public HeaderTabWidget MoneyWidget { get; private set; } = null!;

    public HeaderTabWidget GemsWidget { get; private set; } = null!;

    public HeaderTabWidget TokensWidget { get; private set; } = null!;

    public HeaderTabWidget PrestigeWidget { get; private set; } = null!;

    public ReputationWidget ReputationWidget { get; private set; } = null!;

    public bool IsVisible => Node.IsActiveInTree;

    public bool IsOverMenu { get; private set; }

    public void Refresh()
    {
        RefreshPrestige();
        RefreshAllCurrencies();
        RefreshBuilders();
        RefreshInvestigators();
        RefreshReputation();
        // These four are the counters built with a shop target. Their plus stays away until the
        // first lessons are over.
        foreach (var counter in new[] { MoneyWidget, GemsWidget, _buildersTab, _investigatorsTab })
            counter.ShowPlus(_tutorials.AreFirstLessonsOver);
    }

    public void RefreshAllCurrencies()
    {
        RefreshMoney();
        RefreshGems();
        RefreshTokens();
    }

    /// <summary>
    /// A null or unknown currency matches no branch and refreshes nothing.
    /// </summary>
    public void RefreshCurrency(string? currencyType)
    {
        if (currencyType == CurrencyService.MONEY_CURRENCY)
            RefreshMoney();
        else if (currencyType == CurrencyService.GEMS_CURRENCY)
            RefreshGems();
        else if (currencyType == CurrencyService.TOKENS_CURRENCY)
            RefreshTokens();
    }

    /// <summary>
    /// Figure, gauge and full-vault notice all depend on the amount of money, so they are renewed
    /// together.
    /// </summary>
    public void RefreshMoney()
    {
        MoneyWidget.RefreshText(_currencies.MoneyController.GetAmount().ToShortUnitWithUnits(_texts));
        MoneyWidget.RefreshCapacityGraphic();
        _fullVaultTab.Refresh();
    }

    public void RefreshGems() => RefreshPremium(GemsWidget, eResourceType.GEMS, _currencies.GemsController);

    public void RefreshTokens() => RefreshPremium(TokensWidget, eResourceType.TOKENS, _currencies.LawyerTokenController);

    public void RefreshPrestige() => PrestigeWidget.RefreshText(_prestige.CurrentPrestige.ToDotSeparated());

    public void RefreshBuilders()
    {
        // Bonus builders count as free but not in the total, so the first number may exceed the
        // second: two idle of two, plus one bonus builder, reads "3/2".
        var free = _builders.IdleBuilders.Count + _bonusWorkers.CountAvailableBonusWorkers("builder");
        _buildersTab.RefreshText($"{free}/{_builders.Builders.Count}");
        _buildersTab.RefreshVisibility(ShouldBuildersBeVisible());
    }

    /// <summary>Also while the bar is hidden, since a menu that brings it back refreshes nothing.</summary>
    public void RefreshInvestigators()
    {
        if (!_isInitialized)
            return;

        var owned = _currencies.InvestigatorsCurrencyController.GetPremiumAmount();
        // With 2 owned, 1 bonus researcher and 1 busy, the tab reads "2/2". The total counts only
        // the owned ones.
        var free = owned + _bonusWorkers.CountAvailableBonusWorkers("researcher") - _bonusWorkers.GetCommonBusyInvestigators();
        // Research whose hired researcher left while the firm was in another building goes on without one.
        _investigatorsTab.RefreshText($"{Math.Max(free, 0)}/{owned}");
    }

    public void RefreshReputation() => ReputationWidget.Refresh();

    public void ShowReputation(ReputationLevel level)
    {
        // The level is first worked out before there is a bar, which then asks for it.
        if (_isInitialized)
            ReputationWidget.ShowReputation(level);
    }

    public void ShowMoneyChangedTab(double amount, string concept)
    {
        // With a menu open the notice is dropped, not kept for later.
        if (_ui.MenusStack.Count == 0)
            _moneyChangedTab.Show(amount, concept);
    }

    public void HideMoneyChangedTab() => _moneyChangedTab.Hide();

    public Sequence Show(HeaderCounters counters)
    {
        var fade = Node.Group().FadeIn(FadeDuration);
        if (_blockShow)
            return fade;
        _showSequence?.Kill();
        // The counters are told to slide only after the fade, when the bar can be seen.
        _showSequence = fade.AppendCallback(() => SlideTabs(counters));
        return _showSequence;
    }

    public Sequence Hide()
    {
        _showSequence?.Kill();
        // The callback only sets the animator flags and does not wait for them, so the counters
        // slide out while the bar fades.
        _showSequence = Node.Sequence()
            .AppendCallback(() => SlideTabs(HeaderCounters.None))
            .Append(Node.Group().FadeOut(FadeDuration));
        return _showSequence;
    }

    /// <summary>
    /// Lifts or lowers the bar for a menu and marks it as over one. It stays so until
    /// ResetSortingLayer is called.
    /// </summary>
    public void ChangeSortingOrder(int order)
    {
        _canvas.SortingOrder = order;
        IsOverMenu = true;
    }

    public void ResetSortingLayer()
    {
        _canvas.SortingOrder = DEFAULT_ORDER_IN_LAYER;
        IsOverMenu = false;
    }

    /// <summary>While it is set, showing the bar brings in none of its counters.</summary>
    public void SetBlockShow(bool block) => _blockShow = block;

    void ITopBar.Show(HeaderCounters counters) => Show(counters);

    void ITopBar.Hide() => Hide();

    protected override void InitializeInternal()
    {
        Own(MoneyWidget);
        Own(PrestigeWidget);
        Own(_buildersTab);
        Own(_investigatorsTab);
        Own(GemsWidget);
        Own(TokensWidget);
        Own(_moneyChangedTab);
        Own(_fullVaultTab);
        Own(ReputationWidget);
        // No menu chooses the stars: they show whenever the bar does.
        PrestigeWidget.Node.Require<Animator>().SetBool(HeaderPieces.IsVisible, true);

        // Fills in money, gems and tokens only. Builders, investigators and prestige get their
        // texts from a later Refresh.
        RefreshAllCurrencies();
        // Starts inactive and transparent, so that the first Show has something to fade in from.
        Node.Active = false;
        Node.Group().Alpha = 0;
        _blockShow = false;
        _isInitialized = true;
        _texts.LanguageChanged += OnLanguageChanged;
    }

    protected override void DisposeInternal()
    {
        // Undoes the subscription made on initialising; without it the localizer would go on
        // calling a disposed bar.
        _texts.LanguageChanged -= OnLanguageChanged;
        Node.KillTweens();
        _isInitialized = false;
    }

    /// <summary>
    /// Shortened amounts and the text for the maximum level come from the localizer, so they must
    /// be written again.
    /// </summary>
    private void OnLanguageChanged(LanguageCode language) => Refresh();

    // While its icons fly, the counter is theirs to count up.
    private void RefreshPremium(HeaderTabWidget tab, eResourceType type, IPremiumCurrencyController currency)
    {
        // A refresh during the flight is skipped, not postponed: the text stays as the effect
        // leaves it until the next refresh.
        if (!_effects.IsResourceEffectActive(type))
            tab.RefreshText(currency.GetPremiumAmount().ToDotSeparated());
    }

    private bool ShouldBuildersBeVisible()
    {
        // This question also writes: the first builder sets a flag, so the tab stays visible even
        // if the count later drops to zero.
        if (_builders.Builders.Count > 0)
            _flags.SetFlag(FlagsProviderService.GLOBAL_CONTEXT, ZodFlagsIDService.BUILDERS_VISIBLE);
        return _tutorialSettings.DisableInEditor
            || _flags.GetFlag(FlagsProviderService.GLOBAL_CONTEXT, ZodFlagsIDService.BUILDERS_VISIBLE);
    }

    /// <summary>
    /// Every counter listed gets its flag set or cleared, so the argument is the full choice and
    /// not an addition: Money with Gems brings in those two and sends the other four out. Prestige
    /// is not listed, as its flag is set once on initialising.
    /// </summary>
    private void SlideTabs(HeaderCounters counters)
    {
        Slide(MoneyWidget, HeaderCounters.Money);
        Slide(_buildersTab, HeaderCounters.Builders);
        Slide(_investigatorsTab, HeaderCounters.Investigators);
        Slide(ReputationWidget, HeaderCounters.Reputation);
        Slide(GemsWidget, HeaderCounters.Gems);
        Slide(TokensWidget, HeaderCounters.Tokens);

        void Slide(BaseWidget tab, HeaderCounters counter) =>
            tab.Node.Require<Animator>().SetBool(HeaderPieces.IsVisible, counters.HasFlag(counter));
    }
}
