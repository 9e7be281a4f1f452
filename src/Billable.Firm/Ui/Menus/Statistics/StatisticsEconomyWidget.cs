/*
 * Lists the building's money figures on one card, each a text that the statistics adapter has
 * already formatted and coloured. Build lays out the labels and Refresh fills them all anew. The
 * upper part rests on what was earned in the last minute, while revenue and balance rest on what
 * the staffed offices pay for a procedure, so the two need not match.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Statistics;

/// <summary>What the building earns and what it costs.</summary>
public sealed class StatisticsEconomyWidget : BaseWidget
{
    [Inject]
    private readonly UIManagementStatisticsAdapter _statisticsAdapter = null!;

    private Label _net = null!;
    private Label _income = null!;
    private Label _balance = null!;
    private Label _profits = null!;
    private Label _salaries = null!;
    /// <summary>
    /// Covers only lawyers without an office. The net figure does not subtract it as a further
    /// cost.
    /// </summary>
    private Label _lawyersCost = null!;
    private Label _bestCaseType = null!;

    public static StatisticsEconomyWidget Build()
    {
        var economy = new StatisticsEconomyWidget();
        return Card(
                Row(Icon("icon_money"), Heading("UI_STATISTICS_NET").Flex(), economy._net = Number()),
                Divider(),
                Fact(Body("UI_STATISTICS_INCOME"), economy._income = Heading()),
                Fact(Body("UI_STATISTICS_SALARIES"), economy._salaries = Heading()),
                Fact(Body("UI_STATISTICS_FREE_LAWYERS"), economy._lawyersCost = Heading()),
                Divider(),
                Fact(Body("UI_STATISTICS_REVENUE"), economy._profits = Heading()),
                Fact(Body("UI_STATISTICS_BALANCE"), economy._balance = Heading()),
                Fact(Body("UI_STATISTICS_BEST_CASE_TYPE"), economy._bestCaseType = Heading())
            )
            .Gap(Space.Tight)
            .As(economy);
    }

    /// <summary>
    /// Net and income show "…" as long as an office has no last-minute fees yet; the other figures
    /// do not wait for that. The salaries line adds up staff and lawyers.
    /// </summary>
    public void Refresh()
    {
        _net.Text = _statisticsAdapter.GetNetIncomeOfLastMinute();
        _income.Text = _statisticsAdapter.GetFeesOfLastMinute();
        _balance.Text = _statisticsAdapter.GetBalancePerHour();
        _profits.Text = _statisticsAdapter.GetTotalRevenue();
        _salaries.Text = _statisticsAdapter.GetTotalEmployeesSalaries();
        _lawyersCost.Text = _statisticsAdapter.GetTotalFreeLawyersCost();
        _bestCaseType.Text = _statisticsAdapter.GetRentabilityProcedureType();
    }
}
