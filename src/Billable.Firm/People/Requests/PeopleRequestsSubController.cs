using Billable.Engine.Injection;
using Billable.Firm.People.InRooms;
using Billable.Firm.Rooms;
using Billable.Modules.Zones;

namespace Billable.Firm.People.Requests;

/// <summary>The latest request that a person made or was given. Only its outcome reaches their behaviour.</summary>
public sealed class PeopleRequestsSubController(ZodPeopleController person)
{
    [Inject]
    private readonly PeopleRequestsService _service = null!;

    /// <summary>What this person has been asked to do.</summary>
    public PeopleRequest? TargetRequest { get; private set; }

    public bool IsRequestActive => _service.IsRequestActive(CurrentId);

    internal int CurrentId { get; set; }

    public void Dispose()
    {
        CurrentId = 0;
        TargetRequest = null;
    }

    public void CompleteRequest() => _service.TryCompleteRequest(CurrentId);

    public void CancelRequest() => _service.TryCancelRequest(CurrentId);

    /// <summary>Asks the target to a random slot of a type, in place of this person's current request.</summary>
    public bool TrySendMoveRequest(int targetId, ZoneController zone, eSlotType slotType, bool shouldBeFree)
    {
        if (zone.Slots.GetRandomSlot(slot => slot.Is(slotType) && (slot.IsFree || !shouldBeFree)) is not { } chosen)
            return false;

        CancelRequest();
        return _service.TrySendMoveRequest(person.Model.Id, targetId, chosen, zone);
    }

    internal void SetTargetRequest(PeopleRequest request)
    {
        TargetRequest = request;
        person.SendEvent(request.EventName);
    }

    internal void OnRequestEnded(int requestId, string outcome)
    {
        if (requestId != CurrentId)
            return;

        CurrentId = 0;
        TargetRequest = null;
        person.SendEvent(outcome);
    }
}
