namespace Billable.Firm.Tutorials;

/// <summary>Waits for a gameplay event, such as "PROCEDURE/FINISHED/TRAFFIC".</summary>
public interface IGameplaySecondaryListener
{
    void OnGameplayEvent(string eventName);
}
