using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Queues;
using Billable.Firm.Rooms.Receptions;

namespace Billable.Firm.People.Behaviours;

/// <summary>Joins the reception's queue.</summary>
public sealed class PeopleEnterReceptionQueue : PeopleEnterQueueBase
{
    protected override ZodZoneController? Room => ZonesSystem.FindFirst<ReceptionController>(static _ => true);
}

/// <summary>Joins an office's queue. The game does not use it.</summary>
public sealed class PeopleEnterOfficeQueue : PeopleEnterQueueBase
{
    public string OfficeId { get; set; } = "";

    protected override ZodZoneController? Room => ZonesSystem.Find(OfficeId) as OfficeRoomController;
}

/// <summary>Leaves the queue of the person's room, if they are in it.</summary>
public sealed class PeopleExitQueue : ZodPeopleStateMachineBaseAction
{
    protected override void OnEnter()
    {
        if ((OwnRoom as IQueueZone)?.GetZoneQueueSubController() is { } queue && queue.IsEnqueued(Person.Queue))
            queue.ForceExit(Person.Queue);
    }
}
