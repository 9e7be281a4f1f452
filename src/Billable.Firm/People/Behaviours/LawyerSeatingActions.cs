using System.Numerics;
using Billable.Engine.StateMachines;
using Billable.Firm.People.Clients;
using Billable.Firm.People.InRooms;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Offices;

namespace Billable.Firm.People.Behaviours;

/// <summary>Meets the client at the free talk point nearest to them.</summary>
public sealed class LawyerGoToGreetClient : LawyerSeatingAction
{
    public eSlotType SlotType { get; set; } = eSlotType.TalkPoint;

    public MachineEvent NoTalkPointAvailable { get; set; }

    protected override void Seat(ClientController client, OfficeRoomController office)
    {
        var from = client.View?.Position ?? Vector3.Zero;
        var points = office.Slots.FindSlots(slot => slot.IsFree && slot.Is(SlotType));
        if (points.MinBy(slot => Vector3.DistanceSquared(slot.View!.Position, from)) is { } nearest)
            Meet(client, nearest);
        else
            Send(NoTalkPointAvailable);
    }
}

/// <summary>Meets the client at a random free slot of a type. The game does not use it.</summary>
public sealed class LawyerRandomSlotMoveAndRequestClientMove : LawyerSeatingAction
{
    public eSlotType SlotType { get; set; } = eSlotType.Lawyer;

    public bool IsTeleport { get; set; }

    public MachineEvent NoSlotAvailable { get; set; }

    protected override bool Teleports => IsTeleport;

    protected override void Seat(ClientController client, OfficeRoomController office)
    {
        if (office.Slots.GetRandomSlot(slot => slot.IsFree && slot.Is(SlotType)) is { } own)
            Meet(client, own);
        else
            Send(NoSlotAvailable);
    }
}

/// <summary>Asks the client to walk to a free client's seat. The lawyer stays put. The game does not use it.</summary>
public class LawyerRequestClientMoveToOffice : LawyerSeatingAction
{
    protected override void Seat(ClientController client, OfficeRoomController office)
    {
        if (office.Slots.GetRandomSlot(static slot => slot.IsFree && slot.Is(eSlotType.Client)) is { } seat)
            Ask(client, seat);
        else
            Send(ClientSlotNotFound);
    }
}

/// <summary>Has the client placed on a free client's seat at once. The game does not use it.</summary>
public sealed class LawyerForceClientInOffice : LawyerRequestClientMoveToOffice
{
    protected override bool Teleports => true;
}
