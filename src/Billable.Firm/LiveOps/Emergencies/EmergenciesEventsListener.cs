namespace Billable.Firm.LiveOps.Emergencies;

/// <summary>Hears what happens during an emergency.</summary>
public interface IEmergenciesEventsListener
{
    void OnEmergencyPatientHealed();
}

/// <inheritdoc/>
// TODO: open and close the offices' emergency queues and refresh the emergency menus.
public sealed class EmergenciesEventsListener : IEmergenciesEventsListener
{
    public void OnEmergencyPatientHealed() { }
}
