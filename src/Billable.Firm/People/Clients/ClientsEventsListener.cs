using Billable.Engine.Injection;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.LiveOps.Seasons;

namespace Billable.Firm.People.Clients;

/// <summary>Credits emergencies and seasons with the clients that they brought.</summary>
public sealed class ClientsEventsListener : IClientEventsListener
{
    [Inject]
    private readonly IEmergenciesSystem _emergencies = null!;

    [Inject]
    private readonly IEmergenciesEventsListener _emergenciesListener = null!;

    [Inject]
    private readonly ISeasonsSystem _seasons = null!;

    public void OnClientLeftAttended(string roomId, ClientController client)
    {
        if (
            _emergencies.CurrentEmergency is not { State: eEmergencyState.RUNNING, Model: var emergency }
            || client.ClientModel.EmergencyId != emergency.UniqueId
        )
        {
            return;
        }

        emergency.HealedPatients++;
        _emergenciesListener.OnEmergencyPatientHealed();
    }

    public void OnClientLeftAngry(ClientController client) { }

    public void OnClientLeftICU(ClientController client)
    {
        if (
            _seasons is { IsSeasonActive: true, CurrentSeason: { } season }
            && client.ClientModel.IsEventClient
            && client.ClientModel.SeasonId == season.Id
        )
        {
            season.AddSeasonPoints(season.Model.StaticModel.PointsPerProcedure);
        }
    }
}
