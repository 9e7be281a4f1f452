using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.People.Clients;
using Billable.Firm.Rooms.Offices.Procedures;
using Billable.Modules.People;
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
        firm.Complete();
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
}
