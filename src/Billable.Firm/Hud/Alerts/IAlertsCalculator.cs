namespace Billable.Firm.Hud.Alerts;

/// <summary>The rule behind an alert: a component on the alert's node or below it.</summary>
public interface IAlertsCalculator
{
    void Initialize() { }

    int CalculateNumberOfAlerts();

    bool ShouldEnableColorAlert();

    void CleanAlerts() { }
}
