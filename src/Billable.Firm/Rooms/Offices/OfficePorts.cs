using Billable.Firm.People.Clients;
using Billable.Firm.Rooms.Procedures;

namespace Billable.Firm.Rooms.Offices;

/// <summary>Hears of the procedures of every office.</summary>
public interface IOfficeRoomEventsListener
{
    void OnOfficeProcedureStarted(OfficeRoomController office);

    void OnOfficeProcedureFinished(OfficeRoomController office);
}

/// <summary>Gives an office its next procedure, or the one that it saved.</summary>
public interface IOfficeRoomProcedureGeneratorService
{
    ProcedureModel CreateProcedure(OfficeRoomController office);

    ProcedureModel GenerateFromPersistent(ProcedurePersistentModel record);
}

/// <summary>Finds the offices that a client may walk to now.</summary>
public interface IOfficesAvailableForClientService
{
    List<OfficeRoomController> FindAvailableOffices(ClientController client);
}
