using Billable.Firm.People.Clients;
using Billable.Modules.Queues;

namespace Billable.Firm.Rooms.Emergencies;

/// <summary>Someone who waits in an office's emergency queue on a patient's behalf.</summary>
public interface IPatientCarrier : IQueueElement
{
    bool IsMoving { get; }

    /// <summary>Takes the patient out of the wheelchair and forgets them.</summary>
    ClientController? HandOverPatient();

    void SendEvent(string eventName);
}
