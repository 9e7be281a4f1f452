using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Tabs;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Statistics;

/// <summary>The statistics tab: the economy, then whatever the firm has built or looked into.</summary>
public sealed class StatisticsSubMenu : SubMenu
{
    [Inject]
    private readonly UIManagementStatisticsAdapter _statisticsAdapter = null!;

    private ScrollView _scroll = null!;
    private StatisticsEconomyWidget _economy = null!;
    private StatisticsSectionWidget _cases = null!;
    private StatisticsSectionWidget _production = null!;
    private StatisticsSectionWidget _customerService = null!;
    private Panel _researchHint = null!;

    public static StatisticsSubMenu Build()
    {
        var page = new StatisticsSubMenu();
        return Page(
            page,
            page._scroll = Scroll(
                Column(
                    page._economy = StatisticsEconomyWidget.Build(),
                    page._cases = StatisticsSectionWidget.Build("UI_STATISTICS_CASE_TYPES"),
                    page._production = StatisticsSectionWidget.Build("UI_STATISTICS_PRODUCTION"),
                    page._customerService = StatisticsSectionWidget.Build("UI_STATISTICS_CUSTOMER_SERVICE"),
                    page._researchHint = Well(
                            Icon("icon_statistics", IconSize.Large),
                            Caption("UI_STATISTICS_RESEARCH_HINT").Centered()
                        )
                        .Justified(Align.Center)
                        .Flex()
                )
            )
        );
    }

    public override void Initialize()
    {
        base.Initialize();
        Own(_economy);
        Own(_cases);
        Own(_production);
        Own(_customerService);
    }

    public override void Refresh()
    {
        _economy.Refresh();
        _cases.SetData(_statisticsAdapter.GetProcedureTypes().Select(CaseTypeModule));
        _production.SetData(_statisticsAdapter.GetProductionTypes().Select(ProductionModule));
        _customerService.SetData(_statisticsAdapter.GetCustomerServiceTypes().Select(CustomerServiceModule));
        _researchHint.Node.Active = !_cases.Node.Active;
    }

    protected override void PreShow() => _scroll.VerticalNormalizedPosition = 1;

    private StatisticsModule CaseTypeModule(string type) =>
        new(
            _statisticsAdapter.GetProcedureTypeLabel(type),
            _statisticsAdapter.GetProcedureTypeIcon(type),
            _statisticsAdapter.GetProcedureTypeStats(type)
        );

    private StatisticsModule ProductionModule(string type) =>
        new(
            _statisticsAdapter.GetProductionTypeLabel(type),
            _statisticsAdapter.GetProductionTypeIcon(type),
            _statisticsAdapter.GetProductionTypeStats(type),
            _statisticsAdapter.GetProductionTypeCapacityAmount(type),
            _statisticsAdapter.GetProductionTypeCapacityPercentage(type)
        );

    private StatisticsModule CustomerServiceModule(string type) =>
        new(
            _statisticsAdapter.GetCustomerServiceTypeLabel(type),
            _statisticsAdapter.GetCustomerServiceTypeIcon(type),
            _statisticsAdapter.GetCustomerServiceTypeStats(type)
        );
}
