/*
 * Passes each hire and dismissal on to the menus, and hires also to statistics, gameplay events
 * and analytics. LawyersSystem calls it after changing its roster, so the refreshed menus already
 * find the new state.
 */
using Billable.Engine.Injection;
using Billable.Firm.Data.Statistics;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.Reporting;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Menus.Lawyers.Gacha;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Services.Analytics;

namespace Billable.Firm.People.Lawyers;

/// <summary>Counts and reports hires, and closes the screens of a lawyer who was fired.</summary>
public sealed class LawyersSystemEventsListener
{
    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly UIGachaSpinAdapter _spins = null!;

    [Inject]
    private readonly ZodStatisticsService _statistics = null!;

    [Inject]
    private readonly IGameplayEventsListener _gameplayEvents = null!;

    [Inject]
    private readonly IAnalyticsProvider _analytics = null!;

    /// <summary>
    /// The report is built from the lawyer before Hired runs, so it holds whatever the event reads
    /// at that moment, ahead of the statistics update.
    /// </summary>
    public void OnLawyerHired(LawyerController lawyer) => Hired(lawyer, new HireLawyerEvent(lawyer));

    public void OnGachaLawyerHired(LawyerController lawyer, eRarity gachaRarity) =>
        Hired(lawyer, new HireGachaLawyerEvent(lawyer, gachaRarity));

    public void OnLawyerFired(LawyerController lawyer)
    {
        _ui.RefreshMenus();
        // Removal leaves the exchange id in place, so the origin can still be told here. For a
        // lawyer from a spin, closing the popup is left to AfterLoading.
        if (lawyer.LawyerModel.FromGacha)
            _spins.AfterLoading(_ui.LawyerInfoPopupController.TryHide);
        else
            _ui.LawyerInfoPopupController.TryHide();
    }

    private void Hired(LawyerController lawyer, DesignEvent report)
    {
        _ui.RefreshMenus();
        _statistics.OnLawyerHired(lawyer);
        _gameplayEvents.OnLawyerHired();
        _analytics.SendEvent(report);
    }
}
