using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.People.Clients;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Emergencies;
using Billable.Firm.Rooms.Improvements;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Offices.Procedures;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Modules.People;
using Billable.Modules.Zones;
using Billable.Simulation;

namespace Workbench.Benchmarks;

/// <summary>The second building with all researched, built, improved and staffed, and kept crowded with clients.</summary>
internal sealed class BusyFirm
{
    private const int Crowd = 110;
    private const string Emergency = "LARGE_CRUISE";

    private int _clientsSent;
    private bool _hasEmergencies;

    public BusyFirm(FirmDriver firm)
    {
        Firm = firm;
        firm.Travel(2);
        foreach (var investigation in firm.Get<IInvestigationSystem>().FindAll(static _ => true))
            investigation.FinishInvestigation();
        var rooms = firm.Get<IZonesSystem>().Find<ZodZoneController>(static room => !room.IsTemporary);
        rooms.ForEach(Complete);
        foreach (
            var station in rooms.Where(room => room is VendrelEmployeeZoneController and not EmergenciesParkingSpotController)
        )
            firm.HireStaff(station.Model.Id);
        foreach (var office in rooms.OfType<OfficeRoomController>().Where(office => office.Lawyer is null))
            firm.HireLawyer(office.Model.Id);
        firm.SetMoney(1e6);
        for (var second = 0; second < 120; second++)
        {
            Attend();
            firm.Play(1);
        }

        if (firm.Game.Log.TakeErrors() is [var error, ..])
            throw new InvalidOperationException($"The firm could not be set up: {error}");
    }

    public FirmDriver Firm { get; }

    public int People => Firm.Get<IPeopleSystem>().Find(static _ => true).Count;

    /// <summary>From now on a season runs, and an emergency that never ends.</summary>
    public void AddSeasonAndEmergency()
    {
        Firm.StartSeason(Firm.FirstSeasonOf(building: 2));
        Firm.ClearTheScreen();
        _hasEmergencies = true;
        new EmergencyDriver(Firm).Start(Emergency);
    }

    /// <summary>Sends for the clients that the crowd is short of, and dismisses any popup. Call it once a second.</summary>
    public void Attend()
    {
        var clients = Firm.Get<ClientsSystem>();
        var procedures = Firm.Get<IProcedureTypesProvider>().GetProcedureTypes();
        for (var people = People; people < Crowd; people++)
            clients.CreateClient(procedures[_clientsSent++ % procedures.Count], canBeSeasonal: false, forceSeasonal: false);
        if (Firm.Ui.CurrentMenuInStack is { IsTransitioning: false })
            Firm.Game.Back();

        var emergencies = Firm.Get<EmergenciesSystem>();
        if (!_hasEmergencies)
            emergencies.StopEmergency();
        else if (emergencies.Drawn is { Running: true } running)
            running.Model.RemainingDuration = running.Model.StaticModel.Duration;
    }

    private void Complete(ZodZoneController room)
    {
        for (var level = Math.Max(room.Model.Level, 1); level <= room.Model.Template.MaxLevel; level++)
        {
            Firm.Build(room.Model.Id, level);
            if (room is IZodImprovementZone)
                Firm.Improve(room.Model.Id);
        }
    }
}
