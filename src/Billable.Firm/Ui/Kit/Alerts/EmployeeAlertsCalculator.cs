using Billable.Engine.Injection;
using Billable.Firm.Ui.Menus.Staff;

namespace Billable.Firm.Ui.Kit.Alerts;

/// <summary>Counts the vacant posts, and calls when one of them can be paid for.</summary>
public sealed class EmployeeAlertsCalculator : AlertsCalculator
{
    [Inject]
    private readonly UIEmployeesAdapter _uiEmployeesAdapter = null!;

    protected override int Count => _uiEmployeesAdapter.GetMaxEmployeesTotal() - _uiEmployeesAdapter.GetEmployeesHiredTotal();

    protected override bool IsCalling => _uiEmployeesAdapter.CanAffordAnyEmployee();
}
