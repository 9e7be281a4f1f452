using System.Numerics;
using Billable.Firm.LiveOps.Ambulances;
using Billable.Firm.People.Clients;
using Billable.Firm.People.InRooms;
using Billable.Firm.People.Staff;
using Billable.Firm.Rooms.Emergencies;

namespace Billable.Firm.People.Paramedics;

/// <summary>One of a vehicle's crew, who wheels a client to an office and queues there for them.</summary>
public sealed class ParamedicController(ZodPeopleModel model) : EmployeeController(model), IParamedic, IPatientCarrier
{
    public const string DelayVariable = "DELAY";

    private const string WaitFinishedEvent = "WAIT_FINISHED";

    public AmbulanceController? Ambulance { get; private set; }

    /// <summary>The client in the wheelchair.</summary>
    public ClientController? AssignedPatient { get; private set; }

    public ParamedicView? ParamedicView => BaseView as ParamedicView;

    public bool IsMoving => View is { IsMoving: true };

    public bool HasCustomTimeOut => false;

    public void AssignAmbulance(AmbulanceController ambulance) => Ambulance = ambulance;

    public void ExitFromAmbulance(float delay)
    {
        Fsm?.SetFloat(DelayVariable, delay);
        SendEvent(WaitFinishedEvent);
    }

    public void SeatPatient(ClientController patient)
    {
        AssignedPatient = patient;
        if (patient.View is { } body)
            ParamedicView?.SitInChair(body.Transform);
    }

    /// <summary>Empties the wheelchair, and answers with whoever sat in it.</summary>
    public ClientController? ReleasePatient()
    {
        if (AssignedPatient is not { } patient)
            return null;

        AssignedPatient = null;
        ParamedicView?.EmptyChair();
        return patient;
    }

    /// <summary>The client hears that it is their turn, as those on the chairs do.</summary>
    public ClientController? HandOverPatient()
    {
        var patient = ReleasePatient();
        patient?.SendEvent(QueueFsmEvents.Finished);
        return patient;
    }

    public float GetCustomTimeOut() => int.MaxValue;

    // The places are too close for one wheelchair behind another, so they are parked side by side.
    public void OnAssignQueuePosition(Vector3 worldPoint) => Navigation.MoveTo(worldPoint, Quaternion.Identity);

    public void OnFinishQueue() => SendEvent(QueueFsmEvents.Finished);

    public void OnCloseQueue() => SendEvent(QueueFsmEvents.Closed);

    public void OnQueueWaitTimeOut() => SendEvent(QueueFsmEvents.TimedOut);

    protected override void SpawnInWorldInternal()
    {
        base.SpawnInWorldInternal();
        ParamedicView?.SetWheelChairActive(false);
        if (Ambulance?.View is { } bay)
            Navigation.Teleport(bay.ParamedicsSpawnPoint.Position, Quaternion.Identity);
    }

    // Otherwise the client's body would go back to the pool with the paramedic's.
    protected override void DespawnFromWorldInternal() => ReleasePatient();
}
