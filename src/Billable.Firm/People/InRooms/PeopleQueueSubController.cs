using System.Numerics;
using Billable.Engine.Injection;
using Billable.Firm.People.Clients;
using Billable.Firm.Rooms;
using Billable.Modules.Queues;

namespace Billable.Firm.People.InRooms;

/// <summary>A person as a queue sees them.</summary>
public sealed class PeopleQueueSubController(ZodPeopleController person) : IQueueElement
{
    [Inject]
    private readonly IPeopleQueueTimeOutService _timeOuts = null!;

    private float? _timeOut;

    public ZodPeopleController Person => person;

    /// <summary>Set while the person takes up a place that they had before, as after a load.</summary>
    public bool IsRejoining { get; set; }

    public bool HasCustomTimeOut => true;

    /// <summary>Whether the person's room is a reception, an office or the ICU, where those who wait take a seat.</summary>
    public bool IsInWaitingRoom =>
        person.AssociatedZone.AssociatedZone?.Model.Template.ZoneType is { } type
        && (type.Contains("Office") || type.Contains(ZodZonesConstants.RECEPTION_TYPE) || type == ZodZonesConstants.ICU_TYPE);

    public void OnAssignQueuePosition(Vector3 worldPoint)
    {
        _timeOut = null;
        if (IsInWaitingRoom)
            return;

        person.Navigation.MoveTo(worldPoint);
        person.SendEvent(QueueFsmEvents.NewPosition);
    }

    public void OnCloseQueue() => person.SendEvent(QueueFsmEvents.Closed);

    public void OnFinishQueue() => person.SendEvent(QueueFsmEvents.Finished);

    public void OnQueueWaitTimeOut() => person.SendEvent(QueueFsmEvents.TimedOut);

    public float GetCustomTimeOut() => _timeOut ??= _timeOuts.GetCustomTimeOut(person);
}
