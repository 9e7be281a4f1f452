using Billable.Engine.Injection;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Ui.Kit.Alerts;

namespace Billable.Firm.Ui.Menus.Investigations;

/// <summary>Counts the investigations that could be started now: those of one type, or all.</summary>
public sealed class InvestigationAlertsCalculator(eInvestigationType? type = null) : AlertsCalculator
{
    [Inject]
    private readonly UIInvestigationAdapter _research = null!;

    protected override int Count => _research.GetAvailableInvestigations(type);

    protected override bool IsCalling => type is null && _research.CanAffordAnyInvestigation();
}
