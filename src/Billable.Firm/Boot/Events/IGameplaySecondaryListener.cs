namespace Billable.Firm.Boot.Events;

/// <summary>Waits for a gameplay event, such as "PROCEDURE/FINISHED/TRAFFIC".</summary>
public interface IGameplaySecondaryListener
{
    void OnGameplayEvent(string eventName);
}
