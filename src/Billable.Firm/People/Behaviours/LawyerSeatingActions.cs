using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.StateMachines;
using Billable.Firm.People.Belonging;
using Billable.Firm.People.Clients;
using Billable.Firm.People.Requests;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Offices;
using Billable.Modules.Zones;

namespace Billable.Firm.People.Behaviours;

/// <summary>An action by which a lawyer asks their client to a slot of the office.</summary>
public abstract class LawyerSeatingAction : LawyerStateMachineBaseAction
{
    [Inject] private readonly PeopleRequestsService _requests = null!;

    public MachineEvent ClientNotFound { get; set; }

    public MachineEvent ClientSlotNotFound { get; set; }

    protected virtual bool Teleports => false;

    protected sealed override void OnEnter()
    {
        if (GetAssociatedOffice() is { Client: { } client } office)
            Seat(client, office);
        else
            Send(ClientNotFound);
    }

    protected abstract void Seat(ClientController client, OfficeRoomController office);

    /// <summary>Asks the client to the slot that faces the lawyer's, and takes the lawyer's.</summary>
    protected void Meet(ClientController client, SlotController own)
    {
        if (own is not { DependencySlot: { } opposite, View: { } place })
        {
            Send(ClientSlotNotFound);
            return;
        }

        client.Fsm?.SetGlobalInt("AssociatedLawyer", Person.Model.Id);
        Ask(client, opposite);
        Person.Slot.LockSlot(own);
        if (Teleports)
            Person.PlaceOn(place);
        else
            Person.WalkTo(place);
    }

    protected void Ask(ClientController client, SlotController slot)
    {
        Person.Requests.CancelRequest();
        if (Teleports)
            _requests.TrySendTeleportRequest(Person.Model.Id, client.Model.Id, slot, slot.OwnerZone);
        else
            _requests.TrySendMoveRequest(Person.Model.Id, client.Model.Id, slot, slot.OwnerZone);
    }
}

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

/// <summary>Meets the client at a random free slot of a type.</summary>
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

/// <summary>Asks the client to walk to a free client's seat. The lawyer stays put.</summary>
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

/// <summary>Has the client placed on a free client's seat at once.</summary>
public sealed class LawyerForceClientInOffice : LawyerRequestClientMoveToOffice
{
    protected override bool Teleports => true;
}
