using System.Numerics;
using Billable.Engine.Diagnostics;
using Billable.Engine.StateMachines;
using Billable.Firm.People.Clients;
using Billable.Firm.People.InRooms;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.IntensiveCare;
using Billable.Modules.People;

namespace Billable.Firm.People.IntensiveCare;

/// <summary>
/// Walks to the ICU, joins its queue and takes a seat. A loaded client starts at the queue's entry, or gets "QUEUE_FINISH"
/// if they had a bed. "ERROR" says that there is no way there.
/// </summary>
public sealed class ClientJoinICUQueue : ICUClientStateMachineBaseAction, IPeopleNavigationEventsListener
{
    private ICUZoneController _icu = null!;

    /// <summary>There is no ICU, no place in its queue, or no seat that can be reached.</summary>
    public MachineEvent OnEnqueueFailed { get; set; }

    public void OnTargetPointReached(PeopleController person)
    {
        Person.Navigation.RemoveExternalEventsListener();
        Join();
    }

    public void OnNavigationError(string errorMessage)
    {
        Log.Error($"Failed to navigate: {errorMessage}");
        Send(ErrorEventName);
    }

    public void OnPathNodeReached(PeopleController person, Vector3 directionNextNode) { }

    public void OnLookDirectionReached(PeopleController person) { }

    protected override void OnEnter()
    {
        if (ICUZone is not { } icu)
        {
            Log.Error("Could not find ICU zone");
            Send(OnEnqueueFailed);
            return;
        }

        _icu = icu;

        // Before the walk, not after it: a client who belongs to no room would be left out of a save made on the way.
        Person.AssociatedZone.AssociateZone(icu, callAssociateEvent: true);
        KeepRunning();
        if (IsPastTheQueue)
        {
            Send(QueueFsmEvents.Finished);
        }
        else if (Client.ClientModel.ProcessState is eClientProcessState.HEADING_ICU_QUEUE or eClientProcessState.ICU_QUEUE)
        {
            Person.Navigation.Teleport(icu.Queue.EntryPosition, Quaternion.Identity);
            Join();
        }
        else
        {
            Client.ClientModel.SetProcessState(eClientProcessState.HEADING_ICU_QUEUE);
            Person.Navigation.MoveTo(icu.Queue.EntryPosition);
            Person.Navigation.AddExternalEventsListener(this);
        }
    }

    private void Join()
    {
        if (!_icu.Queue.TryToEnqueue(Person.Queue))
        {
            Send(OnEnqueueFailed);
            return;
        }

        Client.ClientModel.SetProcessState(eClientProcessState.ICU_QUEUE);
        if (HoldFreeSlot(_icu, eSlotType.OfficeWaiting)?.View is { } seat)
        {
            Play(GoTo(seat, OnEnqueueFailed));
            return;
        }

        Log.Warning($"No free slot of type {eSlotType.OfficeWaiting}");
        Send(OnEnqueueFailed);
    }
}
