using Billable.Modules.Zones;

namespace Billable.Firm.People.InRooms;

/// <summary>The slot that a person holds.</summary>
public sealed class PeopleSlotSubController(ZodPeopleController person)
{
    public SlotController? CurrentLockedSlot { get; private set; }

    /// <summary>A slot held before is not freed.</summary>
    public void LockSlot(SlotController slot)
    {
        CurrentLockedSlot = slot;
        slot.Associate(person.Model.Id);
    }

    public void FreeCurrentSlot()
    {
        if (CurrentLockedSlot is { } slot)
            TryFreeSlot(slot);
    }

    /// <summary>A slot that has since gone to somebody else is only forgotten.</summary>
    public void TryFreeSlot(SlotController slot)
    {
        if (CurrentLockedSlot == slot)
            CurrentLockedSlot = null;
        if (slot.PersonId == person.Model.Id)
            slot.Free();
    }
}
