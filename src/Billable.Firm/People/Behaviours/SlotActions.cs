using Billable.Engine.Diagnostics;
using Billable.Engine.StateMachines;

namespace Billable.Firm.People.Behaviours;

/// <summary>Walks to a slot of the given room.</summary>
public class PeopleMoveToZoneSlot : PeopleMoveToSlotBase
{
    public string ZoneId { get; set; } = "";

    protected override string? GetZoneId() => ZoneId;
}

/// <summary>Places the person on a slot of the given room.</summary>
public sealed class PeopleTeleportToZoneSlot : PeopleTeleportToSlotBase
{
    public string ZoneId { get; set; } = "";

    protected override string? GetZoneId() => ZoneId;
}

/// <summary>Walks to a slot of the person's own room.</summary>
public sealed class PeopleMoveToAssociatedZoneSlot : PeopleMoveToSlotBase;

/// <summary>Places the person on a slot of their own room.</summary>
public sealed class PeopleTeleportToAssociatedZoneSlot : PeopleTeleportToSlotBase;

/// <summary>Places the person on the slot they hold. The game does not use it.</summary>
public sealed class PeopleTeleportToCurrentSlot : ZodPeopleStateMachineBaseAction
{
    public MachineEvent SlotNotFoundEvent { get; set; }

    protected override void OnEnter()
    {
        if (HeldSlot?.View is { } place)
            Person.PlaceOn(place);
        else
            Send(SlotNotFoundEvent);
    }
}

/// <summary>
/// Moves the person over to the slot that the held one depends on, and holds that instead. The game does not use it.
/// </summary>
public sealed class PeopleTeleportToAssociatedSlot : ZodPeopleStateMachineBaseAction
{
    protected override void OnEnter()
    {
        if (HeldSlot?.View is not { } held)
            return;

        var target = held.SlotDependency ?? held;
        Person.PlaceOn(target);
        Person.Slot.FreeCurrentSlot();
        if (OwnRoom?.Slots.FindSlot(target) is { } slot)
            Person.Slot.LockSlot(slot);
    }
}

/// <summary>Tells the held slot that its person has arrived.</summary>
public sealed class PeopleReachCurrentSlot : ZodPeopleStateMachineBaseAction
{
    protected override void OnEnter()
    {
        if (HeldSlot is { } slot)
            slot.OnPersonReachesSlot();
        else
            Log.Error("Unable to reach slot");
    }
}

/// <summary>Gives up the held slot.</summary>
public sealed class PeopleFreeCurrentSlot : ZodPeopleStateMachineBaseAction
{
    protected override void OnEnter() => Person.Slot.FreeCurrentSlot();
}

/// <summary>Sends "YES" once the person, and whoever is needed opposite, are in their places. It never finishes.</summary>
public sealed class CheckSlotDependency : ZodPeopleStateMachineBaseAction
{
    protected override void OnEnter() => KeepRunning();

    protected override void OnUpdate(float deltaTime)
    {
        if (HeldSlot is { CanStartUsing: true })
            Person.SendEvent(YesEventName);
    }
}
