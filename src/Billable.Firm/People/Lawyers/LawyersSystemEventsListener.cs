using Billable.Engine.Injection;
using Billable.Firm.Core.Analytics;
using Billable.Firm.Core.Events;
using Billable.Firm.Core.Statistics;
using Billable.Firm.Hud.MenuStack;
using Billable.Firm.Menus.Lawyers.Spins;
using Billable.Firm.People.Attributes;
using Billable.Framework.Services.Analytics;

namespace Billable.Firm.People.Lawyers;

/// <summary>Counts and reports hires, and closes the screens of a lawyer who was fired.</summary>
public sealed class LawyersSystemEventsListener
{
    [Inject] private readonly ZodUISystem _ui = null!;
    [Inject] private readonly UIGachaSpinAdapter _spins = null!;
    [Inject] private readonly ZodStatisticsService _statistics = null!;
    [Inject] private readonly IGameplayEventsListener _gameplayEvents = null!;
    [Inject] private readonly IAnalyticsProvider _analytics = null!;

    public void OnLawyerHired(LawyerController lawyer) => Hired(lawyer, new HireLawyerEvent(lawyer));

    public void OnGachaLawyerHired(LawyerController lawyer, eRarity gachaRarity) =>
        Hired(lawyer, new HireGachaLawyerEvent(lawyer, gachaRarity));

    public void OnLawyerFired(LawyerController lawyer)
    {
        _ui.LawyerDraftMenuController.RefreshWidgetsAndUpdateParentMenuData();
        if (lawyer.LawyerModel.FromGacha)
            _spins.AfterLoading(_ui.LawyerInfoPopupController.TryHide);
        else
            _ui.LawyerInfoPopupController.TryHide();
    }

    private void Hired(LawyerController lawyer, DesignEvent report)
    {
        _statistics.OnLawyerHired(lawyer);
        _gameplayEvents.OnLawyerHired();
        _analytics.SendEvent(report);
    }
}
