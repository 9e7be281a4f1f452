/*
 * Keeps the building's clients by model id, and makes new and restored ones through the same
 * Create method. Initialize must run before clients are made or loaded, because it arms the flag
 * that marks the first client of the session. Saving and loading both turn away seasonal clients
 * whose season is not the active one. The movement bonus is read afresh when speeds are updated,
 * so an upgrade needs a call to UpdatePatientsSpeed to reach clients already walking.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Progression.ReputationUpgrades;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Tutorials;
using Billable.Modules.Cities;
using Billable.Modules.Zones;

namespace Billable.Firm.People.Clients;

/// <summary>The clients in the loaded building: making, saving, loading and removing them.</summary>
public sealed class ClientsSystem
{
    [Inject]
    private readonly IZodPeopleSystem _people = null!;

    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly IClientControllerIdProvider _ids = null!;

    [Inject]
    private readonly IReputationUpgradesService _upgrades = null!;

    [Inject]
    private readonly ISeasonsSystem _seasons = null!;

    [Inject]
    private readonly ZodTutorialsHelper _tutorials = null!;

    [Inject]
    private readonly ICitySystem _cities = null!;

    [Inject]
    private readonly Dice _dice = null!;

    /// <summary>
    /// Keyed by model id and kept in order of insertion, which is also the order in which clients
    /// are saved and restored.
    /// </summary>
    private readonly OrderedDictionary<int, ClientController> _clients = [];

    /// <summary>
    /// True from Initialize until the first client is created or restored; Create uses it up.
    /// </summary>
    private bool _isNextTheFirst;

    public IReadOnlyList<ClientController> Clients => _clients.Values;

    public int NumberOfClients => _clients.Count;

    /// <summary>
    /// Null unless a season is active, so the checks below need no test of their own for a season
    /// that has ended.
    /// </summary>
    private SeasonController? ActiveSeason => _seasons.IsSeasonActive ? _seasons.CurrentSeason : null;

    private float SpeedBonus => _upgrades.GetBonus(eReputationUpgradeType.MOVEMENT_SPEED, eReputationUpgradeTarget.PATIENTS);

    public void Initialize()
    {
        _clients.Clear();
        _isNextTheFirst = true;
    }

    /// <summary>
    /// Only forgets the clients; unlike RemoveClient, it does not take them out of the people
    /// system.
    /// </summary>
    public void Dispose() => _clients.Clear();

    /// <summary>The client starts out of sight; their behaviour brings them in.</summary>
    public ClientController CreateClient(string procedureType, bool canBeSeasonal, bool forceSeasonal)
    {
        // Forcing skips the draw altogether, along with its checks of season and city.
        var isSeasonal = forceSeasonal || (canBeSeasonal && DrawSeasonal());
        var client = Create(isSeasonal);
        // The season's id is noted for ordinary clients as well, and is empty when no season is
        // active; IsEventClient is what tells them apart.
        client.ClientModel.SetSeasonInfo(isSeasonal, ActiveSeason?.Id ?? "");
        client.ClientModel.ProcedureType = procedureType;
        // Season and procedure are set before the client enters the world, so that they are in
        // place by the time the client spawns.
        client.SpawnInWorld();
        client.UpdateSpeed(SpeedBonus);
        return client;
    }

    public void RemoveClient(ClientController client)
    {
        // Removed from both registries, or the client would still be saved and counted here.
        _clients.Remove(client.Model.Id);
        _people.Remove(client);
    }

    public void UpdatePatientsSpeed()
    {
        foreach (var client in _clients.Values)
            client.UpdateSpeed(SpeedBonus);
    }

    public ClientsSystemPersistentModel GeneratePersistentData() =>
        new()
        {
            Clients =
            [
                .. _clients.Values.Where(IsWorthSaving).Select(client => (ClientPersistentModel)client.GeneratePersistentData()),
            ],
        };

    public void LoadPersistentData(ClientsSystemPersistentModel model)
    {
        foreach (var record in model.Clients)
        {
            // The season may have ended or changed since the save. A record of "SEASON_01" is
            // skipped when "SEASON_02" is active, while ordinary clients pass whatever their
            // season id.
            if (record.IsEventClient && !IsActive(record.SeasonId))
                Log.Warning("Tried to create seasonal client but season is not active or is an outdated season. Skipping");
            else if (!_isNextTheFirst && _tutorials.IsLockedByTutorial(eTutorialLock.FIRST_CLIENT_PROCEDURE))
                Log.Warning("Tried to create a client during the intro tutorial that was not the first client. Skipping");
            else
                Restore(record);
        }
    }

    /// <summary>
    /// The chance is drawn last, only when a season is active and the loaded city is the season's
    /// own.
    /// </summary>
    private bool DrawSeasonal() =>
        ActiveSeason is { } season
        && _cities.IsCurrentCity(season.VendrelRelatedLevel)
        && _dice.Chance(season.Model.StaticModel.EventClientChance);

    private bool IsActive(string? seasonId) => ActiveSeason is { } season && season.Id == seasonId;

    /// <summary>
    /// Clients without a room or already leaving are left out. A seasonal client is also dropped
    /// once their season is over, by the same test that loading applies.
    /// </summary>
    private bool IsWorthSaving(ClientController client) =>
        client is { AssociatedZone.HasZone: true, ClientModel: { ProcessState: not eClientProcessState.LEAVING } model }
        && (!model.IsEventClient || IsActive(model.SeasonId));

    private ClientController Create(bool isSeasonal)
    {
        var templateId = _ids.GetClientId(isSeasonal);
        // Template ids come from data, so one that makes some other kind of person stops here with
        // an exception instead of entering the list.
        var client =
            _people.CreateController(templateId) as ClientController
            ?? throw new InvalidOperationException($"The template {templateId} does not make a client.");
        // Marked and cleared in one place, so created and restored clients share a single first
        // client per session.
        client.ClientModel.FirstClientOfSession = _isNextTheFirst;
        _isNextTheFirst = false;
        _clients[client.Model.Id] = client;
        return client;
    }

    private void Restore(ClientPersistentModel record)
    {
        var client = Create(record.IsEventClient);
        // The record is applied before spawning, and the room is joined only afterwards.
        client.LoadPersistentData(record);
        client.SpawnInWorld();

        var room = _zones.Find(record.AssociatedZoneId);
        // An id that matches no room gives null, which AssociateZone ignores; the client is then
        // restored without a room.
        client.AssociatedZone.AssociateZone(room, callAssociateEvent: true);
        // Belonging to an office is not enough: only the client who was being processed becomes
        // its current client again, while others have just the association.
        if (record.BeingProcessed && room is OfficeRoomController office)
            office.AssociateClient(client);
    }
}
