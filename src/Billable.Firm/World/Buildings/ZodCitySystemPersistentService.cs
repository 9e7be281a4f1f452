/*
 * Moves a building's state between the running systems and its entry in the save root, under the
 * id made from its level. Saving gathers each system's data into a new entry and marks the
 * building as visited and current. Loading hands the parts back to the systems in a fixed order.
 * The scene must be loaded before that, because a first visit takes its entry from the running
 * systems.
 */
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Firm.Data.Saves;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.People.Clients;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Staff;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.ReputationUpgrades;
using Billable.Firm.Progression.Vips;
using Billable.Firm.Rooms.Saves;
using Billable.Framework.GameData.Saves;

namespace Billable.Firm.World.Buildings;

/// <summary>Writes and reads the buildings' entries in the save root.</summary>
public interface ICitySystemPersistentService
{
    string CurrentVendrelId { get; }
    IReadOnlyList<string> VisitedVendrels { get; }

    /// <summary>The number of the building that the next load should open.</summary>
    int GetLevelPersistentData();

    float GetVendrelProgress(string id);

    /// <summary>Writes the running systems into that building's entry.</summary>
    VendrelCitiesPersistentModel GenerateCityPersistentData(int cityLevel);

    Future LoadCityScene(int cityLevel);

    void LoadCityPersistentData(VendrelCitiesPersistentModel cities, int cityLevel);
}

/// <inheritdoc/>
public sealed class ZodCitySystemPersistentService : ICitySystemPersistentService
{
    [Inject]
    private readonly ISaveService _saves = null!;

    [Inject]
    private readonly SaveKeeper _keeper = null!;

    [Inject]
    private readonly OwedMoney _owed = null!;

    /// <summary>
    /// The dependency runs both ways: the city system reads the current id, the visited list and
    /// the saved progress back through this service's interface.
    /// </summary>
    [Inject]
    private readonly VendrelCitySystem _cities = null!;

    [Inject]
    private readonly IZonesSystemPersistentService _zones = null!;

    [Inject]
    private readonly ICurrencyService _currencies = null!;

    [Inject]
    private readonly ZodVipService _vips = null!;

    [Inject]
    private readonly EmployeesSystem _employees = null!;

    [Inject]
    private readonly ClientsSystem _clients = null!;

    [Inject]
    private readonly IInvestigationSystem _investigations = null!;

    [Inject]
    private readonly LawyersSystem _lawyers = null!;

    [Inject]
    private readonly IReputationUpgradesService _reputationUpgrades = null!;

    /// <summary>
    /// A pending destination wins over the save's level. The loaded building is not consulted here,
    /// unlike in GetLevelPersistentData.
    /// </summary>
    public string CurrentVendrelId => CityStaticModelsService.CityToId(_cities.CityToLoad?.Model.Level ?? _saves.Root.CityLevel);
    public IReadOnlyList<string> VisitedVendrels => _saves.Root.Vendrels.VisitedVendrels;

    /// <summary>
    /// Asks for the destination first, then the loaded building, then the save. Travelling from 1
    /// to 2 gives 2, and before anything has loaded the save root decides.
    /// </summary>
    public int GetLevelPersistentData() =>
        (_cities.CityToLoad ?? _cities.CurrentLoadedCity)?.Model.Level ?? _saves.Root.CityLevel;

    /// <summary>
    /// A building with no entry yet counts as 0.
    /// </summary>
    public float GetVendrelProgress(string id) =>
        _saves.Root.Vendrels.Vendrels.GetValueOrDefault(id)?.SumaryPersistentModel.TotalProgress ?? 0;

    public VendrelCitiesPersistentModel GenerateCityPersistentData(int cityLevel)
    {
        var cities = _saves.Root.Vendrels;
        var id = CityStaticModelsService.CityToId(cityLevel);
        // Must come before the entry is built, which reads Rewards from the same object.
        _owed.Record();
        // Replaces the whole entry. With force false, progress is measured anew only when the id
        // is the current one; otherwise the old figure is carried over. That works because the new
        // model is filled in before it takes the old entry's place.
        cities.Vendrels[id] = new VendrelCityPersistentModel
        {
            Zones = _zones.GeneratePersistentData(),
            Currencies = _currencies.GeneratePersistentData(),
            Rewards = _owed.Rewards,
            Employees = _employees.GeneratePersistentData(),
            Clients = _clients.GeneratePersistentData(),
            Investigations = _investigations.GeneratePersistentData(id),
            Lawyers = _lawyers.GeneratePersistentData(),
            Timestamp = _keeper.BuildingStamp,
            SumaryPersistentModel = _cities.GenerateSummaryPersistentData(id, force: false),
            ReputationUpgrades = _reputationUpgrades.GeneratePersistentModel(),
        };
        cities.TrySetVendrelAsVisited(id);
        // This is the saved field. The property of the same name on this service is worked out
        // from levels and does not read it.
        cities.CurrentVendrelId = id;
        return cities;
    }

    public async Future LoadCityScene(int cityLevel)
    {
        await _cities.LoadCity(cityLevel);
        // Playing on without a building would save the emptiness.
        if (_cities.CurrentLoadedCity is null)
            throw new InvalidDataException($"The save names building {cityLevel}, which this version does not have.");
    }

    public void LoadCityPersistentData(VendrelCitiesPersistentModel cities, int cityLevel)
    {
        // On a first visit, the freshly loaded scene is the saved state.
        var id = CityStaticModelsService.CityToId(cityLevel);
        // Without an entry, one is generated into the save root, which also marks the building as
        // visited and current, and is read from there rather than from the cities passed in.
        var entry = cities.Vendrels.GetValueOrDefault(id) ?? GenerateCityPersistentData(cityLevel).Vendrels[id];

        _zones.LoadPersistentData(entry.Zones);
        _currencies.LoadPersistentData(entry.Currencies);
        _vips.BringBack(entry.Rewards);
        _employees.LoadPersistentData(entry.Employees);
        _clients.LoadPersistentData(entry.Clients);
        _lawyers.LoadPersistentData(entry.Lawyers);
        _investigations.LoadPersistentData(entry.Investigations);
        // A second pass over the same zone data, once the people and investigations are back.
        _zones.PostLoad(entry.Zones);
        _reputationUpgrades.LoadPersistentModel(entry.ReputationUpgrades);
        // The unlock check reads this list, so a building on it counts as unlocked.
        cities.TrySetVendrelAsVisited(id);
    }
}
