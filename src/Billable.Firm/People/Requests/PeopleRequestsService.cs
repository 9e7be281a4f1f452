/*
 * Records each open request under its id and passes its events to the two people involved. Sending
 * stores the request, makes it the current one of both and wakes the target; completing or
 * cancelling removes it and tells both the outcome. A person follows only their latest id, so the
 * end of an older request passes them by.
 */
using Billable.Modules.People;
using Billable.Modules.Zones;

namespace Billable.Firm.People.Requests;

/// <summary>Carries requests between people. One stays active until it is completed or cancelled; none times out.</summary>
public sealed class PeopleRequestsService(IPeopleSystem people)
{
    private readonly OrderedDictionary<int, PeopleRequest> _active = [];

    private int _lastId;

    /// <summary>
    /// Forgets open requests without telling anyone, unlike CancelAllRequests.
    /// </summary>
    public void Initialize()
    {
        _active.Clear();
        _lastId = 0;
    }

    public bool TrySendMoveRequest(int ownerId, int targetId, SlotController slot, ZoneController zone) =>
        TrySendRequestInternal(new PeopleMoveRequest(NextId(), ownerId, targetId, slot.Model.Id, zone.Model.Id));

    public bool TrySendTeleportRequest(int ownerId, int targetId, SlotController slot, ZoneController zone) =>
        TrySendRequestInternal(new PeopleTeleportRequest(NextId(), ownerId, targetId, slot.Model.Id, zone.Model.Id));

    public bool TrySendAnimationRequest(int ownerId, int targetId, string stateName, bool oneShot) =>
        TrySendRequestInternal(new PeopleAnimationRequest(NextId(), ownerId, targetId, stateName, oneShot));

    public bool IsRequestActive(int requestId) => _active.ContainsKey(requestId);

    public bool TryCompleteRequest(int requestId) => TryEnd(requestId, PeopleRequestConstants.REQUEST_COMPLETED);

    public bool TryCancelRequest(int requestId) => TryEnd(requestId, PeopleRequestConstants.REQUEST_CANCELED);

    public void CancelAllRequests()
    {
        // Works on a copy of the keys, because each cancellation removes an entry.
        foreach (var id in _active.Keys.ToArray())
            TryCancelRequest(id);
        // Drops whatever people may have sent in answer to the cancellations, with no outcome
        // event.
        _active.Clear();
    }

    private int NextId()
    {
        // Counting up first makes 1 the first id, which leaves 0 free to mean no current request.
        _lastId++;
        return _lastId;
    }

    private bool TrySendRequestInternal(PeopleRequest request)
    {
        if (RequestsOf(request.Target) is not { } target || RequestsOf(request.Owner) is not { } owner)
            return false;

        // The event goes out last, in SetTargetRequest. A target that completes the request at
        // once needs the entry and both ids in place, or the outcome would be lost.
        _active[request.Id] = request;
        owner.CurrentId = request.Id;
        target.CurrentId = request.Id;
        target.SetTargetRequest(request);
        return true;
    }

    private bool TryEnd(int requestId, string outcome)
    {
        // Removed before anyone is told, so a listener that ends the same request again just gets
        // false.
        if (!_active.Remove(requestId, out var request))
            return false;

        RequestsOf(request.Owner)?.OnRequestEnded(requestId, outcome);
        RequestsOf(request.Target)?.OnRequestEnded(requestId, outcome);
        return true;
    }

    private PeopleRequestsSubController? RequestsOf(int personId) => (people.Find(personId) as ZodPeopleController)?.Requests;
}
