using Billable.Engine.Injection;
using Billable.Firm.Hud.Alerts;
using Billable.Firm.Progression.Investigations;

namespace Billable.Firm.Menus.Research;

/// <summary>Counts the investigations that could be started now: those of one type, or all.</summary>
public sealed class InvestigationAlertsCalculator(eInvestigationType? type = null) : AlertsCalculator
{
    [Inject] private readonly UIInvestigationAdapter _research = null!;

    protected override int Count => _research.GetAvailableInvestigations(type);

    protected override bool IsCalling => type is null && _research.CanAffordAnyInvestigation();
}
