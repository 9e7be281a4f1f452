/*
 * Gives lawyer actions a shared way to bring the client to a slot. OnEnter checks for an office
 * with a client and passes both to the subclass's Seat, which picks a slot and calls Meet to move
 * both people or Ask to move just the client.
 */
using Billable.Engine.Injection;
using Billable.Engine.StateMachines;
using Billable.Firm.People.Clients;
using Billable.Firm.People.Requests;
using Billable.Firm.Rooms.Offices;
using Billable.Modules.Zones;

namespace Billable.Firm.People.Behaviours;

/// <summary>An action by which a lawyer asks their client to a slot of the office.</summary>
public abstract class LawyerSeatingAction : LawyerStateMachineBaseAction
{
    [Inject]
    private readonly PeopleRequestsService _requests = null!;

    public MachineEvent ClientNotFound { get; set; }

    public MachineEvent ClientSlotNotFound { get; set; }

    /// <summary>
    /// Decides for both people whether they are placed at once or walk.
    /// </summary>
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
        // Checked before anything changes, so a slot without a facing slot or a view leaves no
        // lock or request behind.
        if (own is not { DependencySlot: { } opposite, View: { } place })
        {
            Send(ClientSlotNotFound);
            return;
        }

        client.Fsm?.SetGlobalInt("AssociatedLawyer", Person.Model.Id);
        Ask(client, opposite);
        // Held before setting off, so that the slot is taken while the lawyer is still walking.
        Person.Slot.LockSlot(own);
        if (Teleports)
            Person.PlaceOn(place);
        else
            Person.WalkTo(place);
    }

    protected void Ask(ClientController client, SlotController slot)
    {
        // Drops the lawyer's earlier request before the new one is sent.
        Person.Requests.CancelRequest();
        if (Teleports)
            _requests.TrySendTeleportRequest(Person.Model.Id, client.Model.Id, slot, slot.OwnerZone);
        else
            _requests.TrySendMoveRequest(Person.Model.Id, client.Model.Id, slot, slot.OwnerZone);
    }
}
