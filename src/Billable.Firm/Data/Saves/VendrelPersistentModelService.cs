/*
 * Gathers the records of the running systems into the save root and hands them back after a load.
 * GeneratePersistentModel fills the root that the save service already holds, while
 * LoadPersistentData, which TaskLoadPersistents calls, gives each system its record again. The two
 * lists of calls mirror each other by hand, so a system added to one needs its counterpart in the
 * other, or its progress is lost. Prestige has no record here, and the statistics reach the root
 * by way of ZodStatisticsPersistentDataService.
 */
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Firm.Data.Flags;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.People.Lawyers.Events;
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Progression.Managers;
using Billable.Firm.Progression.Marketing;
using Billable.Firm.Progression.Prestige;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Progression.TimeReduction;
using Billable.Firm.Progression.Video;
using Billable.Firm.World.Buildings;
using Billable.Framework.GameData.Saves;
using Billable.Framework.GameData.Statistics;
using Billable.Framework.Server;
using Billable.Modules.Tutorials;

namespace Billable.Firm.Data.Saves;

/// <summary>Carries the firm-wide records between the running systems and the save root, in both directions.</summary>
public sealed class VendrelPersistentModelService : IPersistentModelGeneratorService<VendrelGamePersistentModel>
{
    [Inject]
    private readonly ISaveService _saves = null!;

    [Inject]
    private readonly ITimeProvider _clock = null!;

    [Inject]
    private readonly ICitySystemPersistentService _buildings = null!;

    [Inject]
    private readonly IStatisticsSystem _statistics = null!;

    [Inject]
    private readonly IPrestigeService _prestige = null!;

    [Inject]
    private readonly IFlagsProviderService _flags = null!;

    [Inject]
    private readonly IVideoProfitsService _videoProfits = null!;

    [Inject]
    private readonly IManagerService _managers = null!;

    [Inject]
    private readonly ITutorialProgressService _tutorials = null!;

    [Inject]
    private readonly MarketingSystem _marketing = null!;

    [Inject]
    private readonly ISeasonsSystem _seasons = null!;

    [Inject]
    private readonly ISkillsSystem _skills = null!;

    [Inject]
    private readonly IEmergenciesSystem _emergencies = null!;

    [Inject]
    private readonly IDoctorEventsSystem _lawyerEvents = null!;

    [Inject]
    private readonly IAttributeDailyDraft _trainingOffers = null!;

    [Inject]
    private readonly SaveProgressTimeReducerUseCases _timeReducer = null!;

    [Inject]
    private readonly SaveBonusWorkersUseCases _bonusWorkers = null!;

    /// <summary>
    /// Vendrels is set even though its getter would create one, because only the setter turns
    /// HasBuildings on. A root without that flag is what TaskLoadData takes for a save of the older
    /// kind.
    /// </summary>
    public VendrelGamePersistentModel CreateNewPersistentModel() =>
        new()
        {
            Version = VendrelGamePersistentModel.CurrentVersion,
            CityLevel = 1,
            Vendrels = new(),
        };

    /// <summary>
    /// Changes the held root in place and returns that same object, so whatever is not assigned
    /// here keeps its value. Without a loaded save, Root throws and nothing is written.
    /// </summary>
    public VendrelGamePersistentModel GeneratePersistentModel()
    {
        var root = _saves.Root;
        // RecalculateZoneTiers is true only for version 1, so the first save made after loading
        // such a file switches it off. Loading leaves the version alone, and the flag can still be
        // read then.
        root.Version = VendrelGamePersistentModel.CurrentVersion;
        root.Timestamp = _clock.Time;
        // Must stay ahead of the assignment to root.CityLevel below, because it needs the level
        // from before this save.
        root.Vendrels = _buildings.GenerateCityPersistentData(root.CityLevel);
        root.Flags = _flags.GeneratePersistentData();
        root.VideoProfits = _videoProfits.GeneratePersistentData();
        root.Managers = _managers.Save();
        root.Tutorials = _tutorials.GeneratePersistentData();
        root.Marketing = _marketing.GeneratePersistentData();
        root.Seasons = _seasons.GeneratePersistentData();
        root.Skills = _skills.GeneratePersistentData();
        root.Emergencies = _emergencies.GeneratePersistentModel();
        root.DoctorEvents = _lawyerEvents.GeneratePersistentModel();
        root.AttributeDraftSaveModel = _trainingOffers.GeneratePersistentModel();
        root.ProgressTimeReducerPersistentModel = _timeReducer.GeneratePersistentData();
        root.BonusWorkersPersistentData = _bonusWorkers.GeneratePersistentData();

        // During travel this is already the destination, while the entry above was that of the building being left.
        root.CityLevel = _buildings.GetLevelPersistentData();
        // Nothing is assigned to root.Statistics here, as the statistics are stored through their
        // own data service, which writes to the held root. It has to come before the return, so
        // that the root is complete when the caller gets it.
        _statistics.Save();
        return root;
    }

    /// <summary>Loads the root's building and restores every system.</summary>
    public async Future LoadPersistentData(VendrelGamePersistentModel root)
    {
        // One that was left while the clock ran ahead would count no time away until that date.
        foreach (var building in root.Vendrels.Vendrels.Values)
            building.Timestamp = Math.Min(building.Timestamp, _clock.Time);

        // The restoring below waits until the scene of the saved level has been loaded.
        await _buildings.LoadCityScene(root.CityLevel);
        _prestige.RefreshPrestige();
        _managers.Load(root.Managers);

        // Before the building, whose seasonal clients are kept only while their season is active.
        _seasons.LoadPersistentData(root.Seasons);
        // Gets the entries of all buildings together with the level that tells which one is
        // loaded.
        _buildings.LoadCityPersistentData(root.Vendrels, root.CityLevel);
        _flags.LoadPersistentData(root.Flags);
        _videoProfits.LoadPersistentData(root.VideoProfits);
        _tutorials.LoadPersistentData(root.Tutorials);
        _marketing.LoadPersistentData(root.Marketing);
        _skills.LoadPersistentData(root.Skills);
        _emergencies.LoadPersistentModel(root.Emergencies);
        _lawyerEvents.LoadPersistentModel(root.DoctorEvents);
        _trainingOffers.LoadPersistentModel(root.AttributeDraftSaveModel);
        _timeReducer.LoadPersistentData(root.ProgressTimeReducerPersistentModel);
        _bonusWorkers.LoadPersistentData(root.BonusWorkersPersistentData);
    }
}
