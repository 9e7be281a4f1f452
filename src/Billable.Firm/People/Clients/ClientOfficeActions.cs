/*
 * Steps of the client's state machine around an office: walking to the right exit of the
 * reception, becoming the office's current client, and branching on how the client stands with
 * their room. The last two read or change the state that decides whose turn it is.
 */
using Billable.Engine.StateMachines;
using Billable.Firm.People.Behaviours;
using Billable.Firm.People.InRooms;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Offices.Procedures;
using Billable.Firm.Rooms.Receptions;
using Billable.Modules.Zones;

namespace Billable.Firm.People.Clients;

/// <summary>Walks to the reception's way out towards the offices of the client's procedure.</summary>
public sealed class ClientMoveToOfficeHallEntry : PeopleMoveToSlotBase
{
    /// <summary>
    /// The first reception found will do; with none, the id is null.
    /// </summary>
    protected override string? GetZoneId() => ZonesSystem.FindFirst<ReceptionController>(static _ => true)?.Model.Id;

    protected override bool IsOfWantedType(SlotController slot) => slot.Is(EntryFor((ClientModel)Person.Model));

    /// <summary>
    /// The building's prefix is dropped before the match, so both "DIVORCE" and a prefixed
    /// "X_DIVORCE" lead to DivorceEntry. Any procedure not listed uses the traffic exit.
    /// </summary>
    private static eSlotType EntryFor(ClientModel client) =>
        client.ProcedureWithoutBuildingCode switch
        {
            nameof(eProcedureType.DIVORCE) => eSlotType.DivorceEntry,
            nameof(eProcedureType.HACKING) => eSlotType.HackingEntry,
            _ => eSlotType.TrafficEntry,
        };
}

/// <summary>Becomes an office's current client.</summary>
public sealed class ClientAssociateToOffice : ClientStateMachineBaseAction
{
    public string ZoneId { get; set; } = "";

    public MachineEvent LawyerNotAvailable { get; set; }

    protected override void OnEnter()
    {
        // An event is sent only on failure, which covers an unknown id, a room that is no office
        // and a lawyer who is not available.
        if (ZonesSystem.Find(ZoneId) is OfficeRoomController { IsLawyerAvailable: true } office)
            office.AssociateNewClient(Client);
        else
            Send(LawyerNotAvailable);
    }
}

/// <summary>Asks whether the client belongs to an office, and whether it is their turn there.</summary>
public sealed class ClientIsAssociatedToOffice : ClientStateMachineBaseAction
{
    public MachineEvent Yes { get; set; }

    public MachineEvent YesAndIsCurrentClient { get; set; }

    public MachineEvent No { get; set; }

    /// <summary>
    /// The room is tested first, so a client outside an office gets No even if BeingProcessed is
    /// still set.
    /// </summary>
    protected override void OnEnter() =>
        Send(
            OwnRoom is not OfficeRoomController ? No
            : Client.ClientModel.BeingProcessed ? YesAndIsCurrentClient
            : Yes
        );
}
