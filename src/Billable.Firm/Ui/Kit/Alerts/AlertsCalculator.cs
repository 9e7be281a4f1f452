using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Firm.Tutorials;

namespace Billable.Firm.Ui.Kit.Alerts;

/// <summary>The rule behind an alert: a component on the alert's node or below it.</summary>
public interface IAlertsCalculator
{
    void Initialize() { }

    int CalculateNumberOfAlerts();

    bool ShouldEnableColorAlert();

    void CleanAlerts() { }
}

/// <summary>The base of the firm's alert rules, none of which calls for attention during a tutorial.</summary>
public abstract class AlertsCalculator : Component, IAlertsCalculator
{
    [Inject]
    private readonly ZodTutorialsHelper _tutorialsHelper = null!;

    protected virtual int Count => 0;

    protected virtual bool IsCalling => false;

    public int CalculateNumberOfAlerts() => _tutorialsHelper.IsAnyTutorialRunning ? 0 : Count;

    public bool ShouldEnableColorAlert() => !_tutorialsHelper.IsAnyTutorialRunning && IsCalling;
}
