using Billable.Firm.People.Clients;
using Billable.Firm.Rooms.Queues;
using Billable.Modules.Queues;

namespace Billable.Firm.Rooms.Offices;

/// <summary>Someone who waits in an office's emergency queue on a patient's behalf.</summary>
// TODO: paramedics implement this once emergencies are built.
public interface IPatientCarrier : IQueueElement
{
    bool IsMoving { get; }

    /// <summary>Takes the patient out of the wheelchair and forgets them.</summary>
    ClientController? HandOverPatient();

    void SendEvent(string eventName);
}

/// <summary>Lets the first paramedic in only once they have reached the door.</summary>
public sealed class EmergenciesZoneQueueConditionsController : IZoneQueueConditionsController
{
    private ZoneQueueSubController? _queue;

    public bool ShouldDequeue => _queue?.ElementAt(0) is IPatientCarrier { IsMoving: false };

    public void SetQueue(ZoneQueueSubController queue) => _queue = queue;
}
