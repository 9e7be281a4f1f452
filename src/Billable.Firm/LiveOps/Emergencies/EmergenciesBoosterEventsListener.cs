namespace Billable.Firm.LiveOps.Emergencies;

/// <summary>Hears a booster come, start and end.</summary>
public interface IEmergenciesBoosterEventsListener
{
    void OnBoosterDeactivated(EmergenciesBoosterController booster);

    void OnBoosterActivated(EmergenciesBoosterController booster);

    void OnBoosterReady(EmergenciesBoosterController booster);
}

/// <summary>Keeps the booster's widget and popup up to date.</summary>
// TODO: hide the booster popup and refresh the booster widget.
public sealed class EmergenciesBoosterEventsListener : IEmergenciesBoosterEventsListener
{
    public void OnBoosterDeactivated(EmergenciesBoosterController booster) { }

    public void OnBoosterActivated(EmergenciesBoosterController booster) { }

    public void OnBoosterReady(EmergenciesBoosterController booster) { }
}
