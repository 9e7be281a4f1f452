/*
 * Puts the whole statistics tab together in one scrolling page. Build creates the sections,
 * Initialize takes ownership of them, and Refresh fills them from the statistics adapter. The
 * adapter decides which types appear; the three module methods here turn each type id into a
 * card's data. Where figures still await research, a hint names them instead.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Tabs;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Statistics;

/// <summary>The statistics tab: the economy, then whatever the firm has built or looked into.</summary>
public sealed class StatisticsSubMenu : SubMenu
{
    [Inject]
    private readonly UIManagementStatisticsAdapter _statisticsAdapter = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private ScrollView _scroll = null!;
    private StatisticsEconomyWidget _economy = null!;
    private ClientFlowWidget _clients = null!;
    private StatisticsSectionWidget _cases = null!;
    private StatisticsSectionWidget _production = null!;
    private StatisticsSectionWidget _customerService = null!;
    private Panel _researchHint = null!;
    private Label _toResearch = null!;

    public static StatisticsSubMenu Build()
    {
        var page = new StatisticsSubMenu();
        return Page(
            page,
            page._scroll = Scroll(
                Column(
                    page._economy = StatisticsEconomyWidget.Build(),
                    page._clients = ClientFlowWidget.Build(),
                    page._cases = StatisticsSectionWidget.Build("UI_STATISTICS_CASE_TYPES"),
                    page._researchHint = Well(
                        Row(Icon("icon_statistics", IconSize.Small), (page._toResearch = Caption()).Flex())
                    ),
                    page._production = StatisticsSectionWidget.Build("UI_STATISTICS_PRODUCTION"),
                    page._customerService = StatisticsSectionWidget.Build("UI_STATISTICS_CUSTOMER_SERVICE")
                )
            )
        );
    }

    /// <summary>
    /// Comes after Build, which assigns the sections that are owned here.
    /// </summary>
    public override void Initialize()
    {
        base.Initialize();
        Own(_economy);
        Own(_clients);
        Own(_cases);
        Own(_production);
        Own(_customerService);
    }

    public override void Refresh()
    {
        _economy.Refresh();
        _clients.Refresh();
        // The adapter returns only case types whose figures are researched, so a locked type gets
        // no card and turns up in the hint below if it has a built office.
        _cases.SetData(_statisticsAdapter.GetProcedureTypes().Select(CaseTypeModule));
        _production.SetData(_statisticsAdapter.GetProductionTypes().Select(ProductionModule));
        _customerService.SetData(_statisticsAdapter.GetCustomerServiceTypes().Select(CustomerServiceModule));
        var toResearch = _statisticsAdapter.GetLabelsOfFiguresToResearch();
        // The hint goes once nothing is left to research. Its text is still set then, with an
        // empty list, but does not show.
        _researchHint.Node.Active = toResearch.Count > 0;
        _toResearch.Text = _texts.Format("UI_STATISTICS_RESEARCH_HINT", TextSheets.Ui, string.Join(", ", toResearch));
    }

    /// <summary>
    /// Resets the scroll before the tab shows, so it does not open where the player last left it.
    /// </summary>
    protected override void PreShow() => _scroll.VerticalNormalizedPosition = 1;

    private StatisticsModule CaseTypeModule(string type) =>
        new(
            _statisticsAdapter.GetProcedureTypeLabel(type),
            _statisticsAdapter.GetProcedureTypeIcon(type),
            _statisticsAdapter.GetProcedureTypeStats(type)
        );

    /// <summary>
    /// The only one of the three that passes a capacity, which is what makes the storage row appear
    /// on the card.
    /// </summary>
    private StatisticsModule ProductionModule(string type) =>
        new(
            _statisticsAdapter.GetProductionTypeLabel(type),
            _statisticsAdapter.GetProductionTypeIcon(type),
            _statisticsAdapter.GetProductionTypeStats(type),
            _statisticsAdapter.GetProductionTypeCapacityAmount(type),
            _statisticsAdapter.GetProductionTypeCapacityPercentage(type)
        );

    /// <summary>
    /// Capacity is left at null, so the card hides its storage row.
    /// </summary>
    private StatisticsModule CustomerServiceModule(string type) =>
        new(
            _statisticsAdapter.GetCustomerServiceTypeLabel(type),
            _statisticsAdapter.GetCustomerServiceTypeIcon(type),
            _statisticsAdapter.GetCustomerServiceTypeStats(type)
        );
}
