using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.LiveOps.Ambulances;

/// <summary>Hears the legs of a vehicle's trip.</summary>
public interface IAmbulancesEventsListener
{
    void OnAmbulanceLeft(AmbulanceController ambulance);

    void OnAmbulanceStartLeaveAnimation(AmbulanceController ambulance);

    void OnAmbulanceStartReturnAnimation(AmbulanceController ambulance);

    void OnAmbulanceReadyToUse(AmbulanceController ambulance);
}

/// <summary>Counts the clients that a vehicle has brought in, and keeps the bays' menu up to date.</summary>
public sealed class AmbulanceEventsListener(ZodUISystem ui, IEmergenciesSystem emergencies) : IAmbulancesEventsListener
{
    public void OnAmbulanceLeft(AmbulanceController ambulance) { }

    public void OnAmbulanceStartLeaveAnimation(AmbulanceController ambulance) => ui.RefreshMenus();

    public void OnAmbulanceStartReturnAnimation(AmbulanceController ambulance) { }

    public void OnAmbulanceReadyToUse(AmbulanceController ambulance)
    {
        if (emergencies.CurrentEmergency?.Model is { } emergency && emergency.UniqueId == ambulance.Model.EmergencyId)
            emergency.FetchedPatients += ambulance.Load;
        ui.RefreshMenus();
    }
}
