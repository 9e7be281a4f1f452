using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.People.Clients;

namespace Billable.Firm.Rooms.Offices;

/// <summary>Finds the offices that a client may walk to now.</summary>
public interface IOfficesAvailableForClientService
{
    List<OfficeRoomController> FindAvailableOffices(ClientController client);
}

/// <summary>Leaves the choice to the season's rules.</summary>
public sealed class OfficesAvailableForClientService(SeasonProceduresFeature seasonProcedures) : IOfficesAvailableForClientService
{
    public List<OfficeRoomController> FindAvailableOffices(ClientController client) =>
        seasonProcedures.FindAvailableOffices(client);
}
