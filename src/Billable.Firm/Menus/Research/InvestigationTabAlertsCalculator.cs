/*
 * Supplies the alert count for one investigation type, asking the adapter anew on each call. While
 * any tutorial runs the count is 0, whatever is available, and the colour alert stays off in
 * either case.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Firm.Hud.Alerts;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Tutorials;

namespace Billable.Firm.Menus.Research;

/// <summary>Counts the investigations of one type that could be started now.</summary>
public sealed class InvestigationTabAlertsCalculator(eInvestigationType type) : Component, IAlertsCalculator
{
    [Inject] private readonly UIInvestigationAdapter _research = null!;
    [Inject] private readonly ZodTutorialsHelper _tutorials = null!;

    public int CalculateNumberOfAlerts() => _tutorials.IsAnyTutorialRunning ? 0 : _research.GetAvailableInvestigations(type);

    public bool ShouldEnableColorAlert() => false;
}
