using Billable.Firm.People.InRooms;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Meetings;
using Billable.Modules.Zones;

namespace Billable.Firm.People.Behaviours;

/// <summary>Asks whether the partner's meeting room has a special case.</summary>
public sealed class PartnerHasAssignedCase : PeopleQuestion
{
    protected override bool Answer => OwnRoom is MeetingRoomController { Case.AssignedCase: not null };
}

/// <summary>Walks to a free slot of one of several types, and holds it.</summary>
public sealed class PartnerMoveNextRestSlot : PeopleMoveToZoneSlot
{
    public required List<eSlotType> SlotTypes { get; set; }

    protected override bool HoldsSlot => true;

    protected override bool IsValidSlot(SlotController slot) => slot.IsFree && SlotTypes.Exists(slot.Is);
}
