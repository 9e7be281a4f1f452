/*
 * Checks each departing client against what is running now. An attended client counts for the
 * current emergency, a client leaving the ICU earns points for the current season, and an angry
 * one counts for neither.
 */
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.LiveOps.Seasons;

namespace Billable.Firm.People.Clients;

/// <summary>Credits emergencies and seasons with the clients that they brought.</summary>
public sealed class ClientsEventsListener(
    IEmergenciesSystem emergencies,
    IEmergenciesEventsListener emergenciesListener,
    ISeasonsSystem seasons
) : IClientEventsListener
{
    public void OnClientLeftAttended(string roomId, ClientController client)
    {
        // The emergency must still be running and be the very one that brought the client; a
        // client of an earlier emergency fails the id check.
        if (
            emergencies.CurrentEmergency is not { State: eEmergencyState.RUNNING, Model: var emergency }
            || client.ClientModel.EmergencyId != emergency.UniqueId
        )
        {
            return;
        }

        // The count goes up before the listener is told, so that it can read the new total.
        emergency.HealedPatients++;
        emergenciesListener.OnEmergencyPatientHealed();
    }

    public void OnClientLeftAngry(ClientController client) { }

    public void OnClientLeftICU(ClientController client)
    {
        // The season id is compared too, so a client brought by a past season earns nothing for
        // the present one.
        if (
            seasons is { IsSeasonActive: true, CurrentSeason: { } season }
            && client.ClientModel.IsEventClient
            && client.ClientModel.SeasonId == season.Id
        )
        {
            season.AddSeasonPoints(season.Model.StaticModel.PointsPerProcedure);
        }
    }
}
