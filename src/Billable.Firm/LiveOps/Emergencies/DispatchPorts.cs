namespace Billable.Firm.LiveOps.Emergencies;

/// <summary>Finds the vehicles for an emergency.</summary>
public interface IEmergencyDispatchService
{
    /// <summary>A free vehicle of a kind that suits the current emergency, helicopters first.</summary>
    IDispatcherController? GetFirstAvailableDispatcher();

    /// <summary>Whether every kind of vehicle that it needs has a bay, free or not.</summary>
    bool CanDispatchEmergency(EmergencyController emergency);
}

/// <summary>A vehicle, as an emergency sees it.</summary>
public interface IDispatcherController
{
    string DispatcherType { get; }

    bool IsAvailable { get; }

    int Capacity { get; }

    /// <summary>The clients that its last dispatch took on.</summary>
    int Load { get; }

    void Dispatch(int maxLoad, int emergencyId);
}
