/*
 * Accepts only an office whose queue is open and not full, ties the client to it, then tries to
 * enqueue them. The outcome leaves as one of two machine events.
 */
using Billable.Engine.StateMachines;
using Billable.Firm.Rooms.Offices;

namespace Billable.Firm.People.Clients;

/// <summary>Joins an office's queue from wherever the client is, and makes them belong to the office.</summary>
public sealed class ClientEnterOfficeQueue : ClientStateMachineBaseAction
{
    public string OfficeId { get; set; } = "";

    public MachineEvent OnQueueFailedEvent { get; set; }

    public MachineEvent OnQueueSuccessEvent { get; set; }

    protected override void OnEnter() => Send(TryJoin() ? OnQueueSuccessEvent : OnQueueFailedEvent);

    private bool TryJoin()
    {
        if (ZonesSystem.Find(OfficeId) is not OfficeRoomController { Queue: { IsOpen: true, IsFull: false } } office)
            return false;

        Client.Queue.IsRejoining = OwnRoom == office;
        // The client is tied to the office before the enqueue, so a refusal has to undo it below;
        // they then belong to no room at all, whatever room they had before.
        Client.AssociatedZone.AssociateZone(office, callAssociateEvent: true);
        if (office.Queue.TryToEnqueue(Client.Queue))
            return true;

        Client.AssociatedZone.FreeZone();
        return false;
    }
}
