namespace Billable.Firm.People.Requests;

/// <summary>Something that one person, the owner, asks of another, the target.</summary>
public abstract record PeopleRequest(int Id, int Owner, int Target, string EventName);

/// <summary>Asks the target to walk to a slot.</summary>
public sealed record PeopleMoveRequest(int Id, int Owner, int Target, int SlotId, string ZoneId)
    : PeopleRequest(Id, Owner, Target, PeopleRequestConstants.REQUEST_MOVE_SLOT);

/// <summary>Asks the target to be on a slot at once.</summary>
public sealed record PeopleTeleportRequest(int Id, int Owner, int Target, int SlotId, string ZoneId)
    : PeopleRequest(Id, Owner, Target, PeopleRequestConstants.REQUEST_TELEPORT_SLOT);

/// <summary>Asks the target to play an animation.</summary>
public sealed record PeopleAnimationRequest(int Id, int Owner, int Target, string StateName, bool OneShot)
    : PeopleRequest(Id, Owner, Target, PeopleRequestConstants.REQUEST_ANIMATION);

/// <summary>The events through which behaviours hear of requests.</summary>
public static class PeopleRequestConstants
{
    public const string REQUEST_MOVE_SLOT = "REQUEST_MOVE_SLOT";
    public const string REQUEST_TELEPORT_SLOT = "REQUEST_TELEPORT_SLOT";
    public const string REQUEST_ANIMATION = "REQUEST_ANIMATION";
    public const string REQUEST_COMPLETED = "REQUEST_COMPLETED";
    public const string REQUEST_CANCELED = "REQUEST_CANCELED";
}
