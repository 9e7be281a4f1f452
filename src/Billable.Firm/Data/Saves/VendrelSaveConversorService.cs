/*
 * Moves a save of the older format into the root that the save service holds. TaskLoadData calls
 * it once the older file has been read, after resetting the held root. Firm-wide records go across
 * unchanged, while everything that belonged to the office itself is gathered into one building
 * entry.
 */
using Billable.Firm.World.Buildings;
using Billable.Framework.GameData.Saves;

namespace Billable.Firm.Data.Saves;

/// <summary>Turns a single-office save into the held root, with that office as its first building.</summary>
public sealed class VendrelSaveConversorService(ISaveService saves, VendrelCitySystem cities)
{
    /// <summary>
    /// A root must already be held, or Root throws before anything is changed.
    /// </summary>
    public VendrelGamePersistentModel GeneratePersistentModelFromOldModel(ZodGamePersistentModel old)
    {
        var root = saves.Root;
        // Not copied from the old save, so RecalculateZoneTiers is false for a converted firm
        // whatever version it had.
        root.Version = VendrelGamePersistentModel.CurrentVersion;
        root.Timestamp = old.Timestamp;
        root.CityLevel = old.CityLevel;

        var id = CityStaticModelsService.CityToId(old.CityLevel);
        // Assigning the property also turns HasBuildings on, which marks the root as one of the
        // newer format.
        root.Vendrels = new VendrelCitiesPersistentModel
        {
            Vendrels = { [VendrelCitiesPersistentModel.DEFAULT_VENDREL] = GeneratePersistentDataFromOldModel(old) },
            VisitedVendrels = [id],
            CurrentVendrelId = id,
        };

        // Both roots inherit these records from the same base class, so none needs translating.
        // One that is added to the base must be added here too, or a converted firm loses it.
        root.Statistics = old.Statistics;
        root.Flags = old.Flags;
        root.VideoProfits = old.VideoProfits;
        root.Managers = old.Managers;
        root.Tutorials = old.Tutorials;
        root.Marketing = old.Marketing;
        root.Seasons = old.Seasons;
        root.Skills = old.Skills;
        root.Emergencies = old.Emergencies;
        root.DoctorEvents = old.DoctorEvents;
        root.AttributeDraftSaveModel = old.AttributeDraftSaveModel;
        root.ProgressTimeReducerPersistentModel = old.ProgressTimeReducerPersistentModel;
        root.BonusWorkersPersistentData = old.BonusWorkersPersistentData;
        return root;
    }

    // The entry has no timestamp, so the first start after the conversion counts no time away.
    private VendrelCityPersistentModel GeneratePersistentDataFromOldModel(ZodGamePersistentModel old) =>
        new()
        {
            Zones = old.Zones,
            Currencies = old.Currencies,
            Employees = old.Employees,
            Clients = old.Clients,
            Investigations = old.Investigations,
            Lawyers = old.Lawyers,
            ReputationUpgrades = old.ReputationUpgrades,
            SumaryPersistentModel = cities.GenerateSummaryPersistentData(
                VendrelCitiesPersistentModel.DEFAULT_VENDREL,
                force: true
            ),
        };
}
