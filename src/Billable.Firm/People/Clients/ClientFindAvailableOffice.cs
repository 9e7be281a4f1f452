/*
 * Asks the offices service for candidates and picks one by the configured method. A choice is
 * handed on through the variable StoreZoneId alone; an event is sent only when there is no
 * candidate.
 */
using Billable.Engine.StateMachines;
using Billable.Engine.Timing;
using Billable.Firm.Rooms.Offices;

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

        // The default case takes the shortest queue and breaks ties in favour of an office without
        // a client, since false sorts before true. With lengths 2, 1 (occupied) and 1 (free), the
        // third office wins.
        var chosen = SelectMethod switch
        {
            eSelectMethod.Random => dice.Pick(candidates),
            eSelectMethod.First => candidates[0],
            _ => candidates.OrderBy(office => office.Queue.Length).ThenBy(office => office.HasClient).First(),
        };
        StoreZoneId.Value = chosen.Model.Id;
    }
}
