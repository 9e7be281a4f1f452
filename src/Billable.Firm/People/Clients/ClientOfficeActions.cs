using Billable.Engine.StateMachines;
using Billable.Engine.Timing;
using Billable.Firm.People.Behaviours;
using Billable.Firm.People.Belonging;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Procedures;
using Billable.Firm.Rooms.Receptions;
using Billable.Modules.Zones;

namespace Billable.Firm.People.Clients;

/// <summary>Chooses among the offices that can take the client now.</summary>
public sealed class ClientFindAvailableOffice(IOfficesAvailableForClientService offices, Dice dice) : ClientStateMachineBaseAction
{
    public enum eSelectMethod
    {
        Random,
        First,
        ShortestQueue,
    }

    public eSelectMethod SelectMethod { get; set; }

    public required Variable<string> StoreZoneId { get; set; }

    public MachineEvent OnZoneNotFoundEvent { get; set; }

    protected override void OnEnter()
    {
        var candidates = offices.FindAvailableOffices(Client);
        if (candidates.Count == 0)
        {
            Send(OnZoneNotFoundEvent);
            return;
        }

        var chosen = SelectMethod switch
        {
            eSelectMethod.Random => dice.Pick(candidates),
            eSelectMethod.First => candidates[0],
            _ => candidates.OrderBy(office => office.Queue.Length).ThenBy(office => office.HasClient).First(),
        };
        StoreZoneId.Value = chosen.Model.Id;
    }
}

/// <summary>Walks to the reception's way out towards the offices of the client's procedure.</summary>
public sealed class ClientMoveToOfficeHallEntry : PeopleMoveToSlotBase
{
    protected override string? GetZoneId() => ZonesSystem.FindFirst<ReceptionController>(static _ => true)?.Model.Id;

    protected override bool IsOfWantedType(SlotController slot) => slot.Is(EntryFor((ClientModel)Person.Model));

    private static eSlotType EntryFor(ClientModel client) => client.ProcedureWithoutBuildingCode switch
    {
        nameof(eProcedureType.DIVORCE) => eSlotType.DivorceEntry,
        nameof(eProcedureType.HACKING) => eSlotType.HackingEntry,
        _ => eSlotType.TrafficEntry,
    };
}

/// <summary>Joins an office's queue from wherever the client is, and makes them belong to the office.</summary>
public sealed class ClientEnterOfficeQueue : ClientStateMachineBaseAction
{
    public string OfficeId { get; set; } = "";

    public MachineEvent OnQueueFailedEvent { get; set; }

    public MachineEvent OnQueueSuccessEvent { get; set; }

    protected override void OnEnter() => Send(TryJoin() ? OnQueueSuccessEvent : OnQueueFailedEvent);

    private bool TryJoin()
    {
        if (ZonesSystem.Find(OfficeId) is not OfficeRoomController { Queue: { IsOpen: true, IsFull: false } } office)
            return false;

        Client.Queue.IsRejoining = OwnRoom == office;
        Client.AssociatedZone.AssociateZone(office, callAssociateEvent: true);
        if (office.Queue.TryToEnqueue(Client.Queue))
            return true;

        Client.AssociatedZone.FreeZone();
        return false;
    }
}

/// <summary>Becomes an office's current client.</summary>
public sealed class ClientAssociateToOffice : ClientStateMachineBaseAction
{
    public string ZoneId { get; set; } = "";

    public MachineEvent LawyerNotAvailable { get; set; }

    protected override void OnEnter()
    {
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

    protected override void OnEnter() =>
        Send(OwnRoom is not OfficeRoomController ? No : Client.ClientModel.BeingProcessed ? YesAndIsCurrentClient : Yes);
}
