namespace Billable.Firm.Hud.Alerts;

/// <summary>The rule behind an alert: a component on the alert's node or below it.</summary>
// TODO: InvestigationAlertsCalculator, InvestigationTabAlertsCalculator, EmployeeAlertsCalculator and PrestigeAlertsCalculator,
// once their UI adapters exist. None of them counts anything while ZodTutorialsHelper.IsAnyTutorialRunning.
public interface IAlertsCalculator
{
    void Initialize() { }

    int CalculateNumberOfAlerts();

    bool ShouldEnableColorAlert();

    void CleanAlerts() { }
}
