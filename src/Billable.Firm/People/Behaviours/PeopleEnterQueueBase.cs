using System.Numerics;
using Billable.Engine.StateMachines;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Queues;
using Billable.Modules.People;

namespace Billable.Firm.People.Behaviours;

/// <summary>Walks to the entry of a room's queue, joins it there and from then on belongs to the room.</summary>
public abstract class PeopleEnterQueueBase : ZodPeopleStateMachineBaseAction, IPeopleNavigationEventsListener
{
    public MachineEvent OnQueueFailedEvent { get; set; }

    public MachineEvent OnQueueSuccessEvent { get; set; }

    /// <summary>Joins from where the person is, as one does who was already waiting when the game was saved.</summary>
    public bool WithoutWalking { get; set; }

    protected abstract ZodZoneController? Room { get; }

    private ZoneQueueSubController? Queue => (Room as IQueueZone)?.GetZoneQueueSubController();

    public void OnTargetPointReached(PeopleController person)
    {
        Person.Navigation.RemoveExternalEventsListener();
        var joined = Queue?.TryToEnqueue(Person.Queue) ?? false;
        if (joined)
            Person.AssociatedZone.AssociateZone(Room, callAssociateEvent: true);
        Send(joined ? OnQueueSuccessEvent : OnQueueFailedEvent);
    }

    public void OnPathNodeReached(PeopleController person, Vector3 directionNextNode) { }

    public void OnLookDirectionReached(PeopleController person) { }

    public void OnNavigationError(string errorMessage) { }

    protected override void OnEnter()
    {
        if (Queue is not { IsOpen: true, IsFull: false } queue)
        {
            Send(OnQueueFailedEvent);
        }
        else if (WithoutWalking)
        {
            OnTargetPointReached(Person);
        }
        else
        {
            Person.Navigation.MoveTo(queue.EntryPosition);
            Person.Navigation.AddExternalEventsListener(this);
        }
    }

    // Otherwise a person who gave up on the way would join the queue at the end of their next walk.
    protected override void OnExit() => Person.Navigation.RemoveExternalEventsListener();
}
