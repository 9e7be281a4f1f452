using Billable.Engine.Injection;
using Billable.Firm.People.Clients;
using Billable.Firm.Rooms.Meetings;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Offices.Procedures;
using Billable.Firm.World.Buildings;
using Billable.Modules.Zones;

namespace Billable.Firm.LiveOps.Seasons;

/// <summary>The names that a season lists among its features.</summary>
public static class SeasonFeaturesConstants
{
    public const string PROCEDURES_FEATURE = "PROCEDURES";
}

/// <summary>Matches clients to offices. It is the one place where a season could change who is served where.</summary>
public sealed class SeasonProceduresFeature
{
    [Inject]
    private readonly ISeasonsSystem _seasons = null!;

    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly VendrelCitySystem _cities = null!;

    [Inject]
    private readonly IVendrelDependantDataProvider _ids = null!;

    /// <summary>The template of seasonal clients; empty without a season.</summary>
    public string GetSeasonClientId() => _seasons.CurrentSeason?.Model.StaticModel.ClientId ?? "";

    public List<string> GetProcedureTypes() => [.. ProcedureConstants.PROCEDURES[_cities.CurrentCityId]];

    public bool IsBaseProcedure(string procedureType) =>
        ProcedureConstants.PROCEDURES[_cities.CurrentCityId].Contains(procedureType);

    public List<OfficeRoomController> FindAvailableOffices(ClientController client)
    {
        // A client's type carries the building's prefix; an office's never does.
        var type = _ids.GetIdWithoutCityCode(client.ClientModel.ProcedureType);
        return _zones.Find<OfficeRoomController>(office => office.ProcedureType == type && office.CanAcceptClientInQueue);
    }

    public bool ShouldClientExitOffice(OfficeRoomController office, ClientController client) => true;

    public MeetingRoomController? GetMeetingRoom() => _zones.FindFirst<MeetingRoomController>(static room => room.IsBuilt);
}
