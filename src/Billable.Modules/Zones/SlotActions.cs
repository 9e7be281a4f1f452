using System.Numerics;
using Billable.Engine.Diagnostics;
using Billable.Engine.StateMachines;

namespace Billable.Modules.Zones;

/// <summary>An action on one slot of one zone. The game does not use it.</summary>
public abstract class ZoneSlotAction : ZoneStateMachineBaseAction
{
    public string ZoneId { get; set; } = "";

    public int SlotId { get; set; }

    protected SlotController? FindSlot() => FindSlot(ZoneId, SlotId);

    protected SlotController? FindSlotTo(string verb)
    {
        var slot = FindSlot();
        if (slot is null)
            Log.Warning(
                FormattableString.Invariant($"Unable to {verb} slot {SlotId}. No slot found with that id in zone {ZoneId}")
            );
        return slot;
    }
}

/// <summary>Gives the slot to a person. The game does not use it.</summary>
public sealed class ZoneAssignSlot : ZoneSlotAction
{
    public int IdToAssign { get; set; }

    protected override void OnEnter() => FindSlotTo("assign")?.Associate(IdToAssign);
}

/// <summary>Says that the slot's person has arrived. The game does not use it.</summary>
public sealed class ZoneReachSlot : ZoneSlotAction
{
    protected override void OnEnter() => FindSlotTo("reach")?.OnPersonReachesSlot();
}

/// <summary>Says that the slot's person has stepped away, keeping the slot. The game does not use it.</summary>
public sealed class ZoneLeaveSlot : ZoneSlotAction
{
    protected override void OnEnter() => FindSlotTo("leave")?.OnPersonLeavesSlot();
}

/// <summary>Gives the slot up. The game does not use it.</summary>
public sealed class ZoneFreeSlot : ZoneSlotAction
{
    protected override void OnEnter() => FindSlotTo("free")?.Free();
}

/// <summary>Asks whether everyone needed for work in the slot is in place. The game does not use it.</summary>
public sealed class ZoneCanUseSlot : ZoneSlotAction
{
    public MachineEvent YesEvent { get; set; }

    public MachineEvent NoEvent { get; set; }

    protected override void OnEnter() => Send(FindSlot() is { CanStartUsing: true } ? YesEvent : NoEvent);
}

/// <summary>Reads which slot this one depends on. The game does not use it.</summary>
public sealed class ZoneGetLinkedSlotId : ZoneSlotAction
{
    public required Variable<int> StoreLinkedSlotId { get; set; }

    public MachineEvent OnLinkedSlotEvent { get; set; }

    public MachineEvent OnNoLinkedSlotEvent { get; set; }

    protected override void OnEnter()
    {
        var linked = FindLinkedSlot(ZoneId, SlotId);
        if (linked is not null)
            StoreLinkedSlotId.Value = linked.Model.Id;
        Send(linked is null ? OnNoLinkedSlotEvent : OnLinkedSlotEvent);
    }
}

/// <summary>Reads whom the slot has been given to. The game does not use it.</summary>
public sealed class ZoneGetSlotAssociatedId : ZoneSlotAction
{
    public required Variable<int> StoreAssociatedId { get; set; }

    public MachineEvent OnAssociatedIdFoundEvent { get; set; }

    public MachineEvent OnNoAssociatedIdFoundEvent { get; set; }

    protected override void OnEnter()
    {
        if (FindSlot() is not { IsFree: false } slot)
        {
            Send(OnNoAssociatedIdFoundEvent);
            return;
        }

        StoreAssociatedId.Value = slot.PersonId;
        Send(OnAssociatedIdFoundEvent);
    }
}

/// <summary>Reads the animation for a person in the slot. The game does not use it.</summary>
public sealed class ZoneGetSlotAnimation : ZoneSlotAction
{
    public required Variable<string> StoreAnimationName { get; set; }

    protected override void OnEnter()
    {
        if (FindSlot()?.View is BaseSlotView view)
            StoreAnimationName.Value = view.AnimationName;
    }
}

/// <summary>Reads where the slot is and which way it faces. The game does not use it.</summary>
public sealed class ZoneGetSlotWorldPoint : ZoneSlotAction
{
    public Variable<Vector3>? StoreWorldPoint { get; set; }

    public Variable<Quaternion>? StoreRotation { get; set; }

    protected override void OnEnter()
    {
        if (FindSlot()?.View is not { } view)
            return;
        StoreWorldPoint?.Value = view.Position;
        StoreRotation?.Value = view.Rotation;
    }
}
