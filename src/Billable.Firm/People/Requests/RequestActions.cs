using Billable.Firm.People.Behaviours;

namespace Billable.Firm.People.Requests;

/// <summary>Tells both people that the current request has been carried out.</summary>
public sealed class PeopleCompleteRequest : ZodPeopleStateMachineBaseAction
{
    protected override void OnEnter() => Person.Requests.CompleteRequest();
}

/// <summary>Tells both people that the current request is off.</summary>
public sealed class PeopleCancelRequest : ZodPeopleStateMachineBaseAction
{
    protected override void OnEnter() => Person.Requests.CancelRequest();
}

/// <summary>Asks whether the person's latest request is still open. The game does not use it.</summary>
public sealed class PeopleHasActiveRequest : PeopleQuestion
{
    protected override bool Answer => Person.Requests.IsRequestActive;
}

/// <summary>Walks to the slot that the person has been asked to.</summary>
public sealed class PeopleMoveToRequestedSlot : PeopleMoveToSlotBase
{
    protected override int? KnownSlotId => Request?.SlotId;

    private PeopleMoveRequest? Request => Person.Requests.TargetRequest as PeopleMoveRequest;

    protected override string? GetZoneId() => Request?.ZoneId;
}

/// <summary>Places the person on the slot that they have been asked to. The game does not use it.</summary>
public sealed class PeopleTeleportToRequestedSlot : PeopleTeleportToSlotBase
{
    protected override int? KnownSlotId => Request?.SlotId;

    private PeopleTeleportRequest? Request => Person.Requests.TargetRequest as PeopleTeleportRequest;

    protected override string? GetZoneId() => Request?.ZoneId;
}

/// <summary>Plays the animation that the person has been asked for.</summary>
public sealed class PeoplePlayRequestedAnimation : PeoplePlayAnimationBase
{
    protected override string? ChooseAnimation() => (Person.Requests.TargetRequest as PeopleAnimationRequest)?.StateName;
}
