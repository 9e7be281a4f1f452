using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Firm.Menus.Staff;
using Billable.Firm.Menus.Travel;
using Billable.Firm.Tutorials;

namespace Billable.Firm.Hud.Alerts;

/// <summary>The base of the firm's alert rules, none of which calls for attention during a tutorial.</summary>
public abstract class AlertsCalculator : Component, IAlertsCalculator
{
    [Inject] private readonly ZodTutorialsHelper _tutorialsHelper = null!;

    protected virtual int Count => 0;

    protected virtual bool IsCalling => false;

    public int CalculateNumberOfAlerts() => _tutorialsHelper.IsAnyTutorialRunning ? 0 : Count;

    public bool ShouldEnableColorAlert() => !_tutorialsHelper.IsAnyTutorialRunning && IsCalling;
}

/// <summary>Counts the vacant posts, and calls when one of them can be paid for.</summary>
public sealed class EmployeeAlertsCalculator : AlertsCalculator
{
    [Inject] private readonly UIEmployeesAdapter _uiEmployeesAdapter = null!;

    protected override int Count => _uiEmployeesAdapter.GetMaxEmployeesTotal() - _uiEmployeesAdapter.GetEmployeesHiredTotal();

    protected override bool IsCalling => _uiEmployeesAdapter.CanAffordAnyEmployee();
}

/// <summary>Calls when a new building can be entered.</summary>
public sealed class PrestigeAlertsCalculator : AlertsCalculator
{
    [Inject] private readonly UICityAdapter _cityAdapter = null!;

    protected override bool IsCalling => _cityAdapter.ShouldShowNewPrestigeAvailable();
}
