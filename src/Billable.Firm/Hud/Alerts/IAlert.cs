namespace Billable.Firm.Hud.Alerts;

/// <summary>A sign on a button that something can be done behind it.</summary>
public interface IAlert
{
    bool IsVisible { get; }

    void Initialize();

    void Dispose();

    void Refresh();

    void CleanAlerts();
}
