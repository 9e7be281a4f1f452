/*
 * Runs the firm's systems through one cycle: Initialize sets them up, StartGame begins play, Tick
 * advances them each frame and Dispose empties them, after which Initialize may run again for
 * another building. IsInitialized, IsPlaying and IsRestarting decide what a frame may do, together
 * with the travel service and the application. As a component it is called by the engine through
 * OnCreated, OnUpdate and OnDestroyed, and there it ties itself to quitting and restarting. The
 * systems come by injection and are called here in a fixed order.
 */
using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Firm.Data.Flags;
using Billable.Firm.Data.Saves;
using Billable.Firm.Data.Statistics;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Economy.Salaries;
using Billable.Firm.LiveOps.Ambulances;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.LiveOps.Quests;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.LiveOps.Seasons.Prizes;
using Billable.Firm.LiveOps.Sessions;
using Billable.Firm.People;
using Billable.Firm.People.Clients;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.People.Lawyers.Events;
using Billable.Firm.People.Staff;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Progression.Builders;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.Managers;
using Billable.Firm.Progression.Marketing;
using Billable.Firm.Progression.Prestige;
using Billable.Firm.Progression.Reputation;
using Billable.Firm.Progression.ReputationUpgrades;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Progression.TimeReduction;
using Billable.Firm.Progression.Video;
using Billable.Firm.Progression.Vips;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Supplies;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Hud.FlyingResources;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Travel;
using Billable.Framework.Core.Restarts;
using Billable.Framework.GameData.Saves;
using Billable.Framework.GameData.Statistics;
using Billable.Framework.Services.Audio;
using Billable.Modules.Cameras;
using Billable.Modules.Cities;
using Billable.Modules.Selection;
using Billable.Modules.TimedJobs;
using Billable.Modules.Tutorials;
using Billable.Modules.Walk;
using Billable.Modules.Zones;

namespace Billable.Firm.Boot;

/// <summary>
/// Drives the firm: sets its systems up, advances them once a frame and takes them down, each in a fixed order.
/// </summary>
public sealed class GameSystem : Component
{
    [Inject]
    private readonly Application _application = null!;

    [Inject]
    private readonly RestartManager _watchdog = null!;

    [Inject]
    private readonly SaveKeeper _keeper = null!;

    [Inject]
    private readonly Departure _departure = null!;

    [Inject]
    private readonly IStatisticsSystem _statistics = null!;

    [Inject]
    private readonly ICameraService _camera = null!;

    [Inject]
    private readonly ICitySystem _cities = null!;

    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly IZodPeopleSystem _people = null!;

    [Inject]
    private readonly UnitWalkSystem _walk = null!;

    [Inject]
    private readonly ITimedJobsSystem _timedJobs = null!;

    [Inject]
    private readonly ICurrencyService _currencies = null!;

    [Inject]
    private readonly ISelectService _selection = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly IFlagsProviderService _flags = null!;

    [Inject]
    private readonly ZodStatisticsService _firmStatistics = null!;

    [Inject]
    private readonly ZodQuestSystem _quests = null!;

    [Inject]
    private readonly IVideoService _video = null!;

    [Inject]
    private readonly ZodBonusesService _bonuses = null!;

    [Inject]
    private readonly IManagerService _managers = null!;

    [Inject]
    private readonly ManagersView _managersView = null!;

    [Inject]
    private readonly ZodVipService _vips = null!;

    [Inject]
    private readonly EmployeesSystem _employees = null!;

    [Inject]
    private readonly ClientsSystem _clients = null!;

    [Inject]
    private readonly MarketingSystem _marketing = null!;

    [Inject]
    private readonly IInvestigationSystem _investigations = null!;

    [Inject]
    private readonly LawyersSystem _lawyers = null!;

    [Inject]
    private readonly IMusicService _music = null!;

    [Inject]
    private readonly ITutorialsService _tutorials = null!;

    [Inject]
    private readonly ZodTutorialsHelper _tutorialGate = null!;

    [Inject]
    private readonly IPrestigeService _prestige = null!;

    [Inject]
    private readonly IBuildersService _builders = null!;

    [Inject]
    private readonly IResourcesEffectsService _resourceEffects = null!;

    [Inject]
    private readonly ZodBalanceService _salaries = null!;

    [Inject]
    private readonly ISessionService _sessions = null!;

    [Inject]
    private readonly ISeasonsSystem _seasons = null!;

    [Inject]
    private readonly ZodSeasonPrizeClaimService _seasonPrizes = null!;

    [Inject]
    private readonly ZodSeasonEndDialogService _seasonEndDialog = null!;

    [Inject]
    private readonly ISkillsSystem _skills = null!;

    [Inject]
    private readonly ISaveService _saves = null!;

    [Inject]
    private readonly IReputationSystem _reputation = null!;

    [Inject]
    private readonly IReputationRepository _reputationRepository = null!;

    [Inject]
    private readonly IAmbulancesSystem _ambulances = null!;

    [Inject]
    private readonly IEmergenciesSystem _emergencies = null!;

    [Inject]
    private readonly IEmergenciesBoosterSystem _emergencyBooster = null!;

    [Inject]
    private readonly IDoctorEventsSystem _lawyerEvents = null!;

    [Inject]
    private readonly ISuppliesBoxSpawnService _suppliesBoxes = null!;

    [Inject]
    private readonly IReputationUpgradesService _reputationUpgrades = null!;

    [Inject]
    private readonly ITravelService _travel = null!;

    [Inject]
    private readonly IAttributeDailyDraft _trainingOffers = null!;

    [Inject]
    private readonly GameProgressTimeReducerUseCases _timeReducer = null!;

    [Inject]
    private readonly GameBonusWorkersUseCases _bonusWorkers = null!;

    public bool IsInitialized { get; private set; }

    /// <summary>Only a playing game ticks.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>A restart has begun. It ends with this scene, so nothing lets the game tick again.</summary>
    public bool IsRestarting { get; private set; }

    /// <summary>
    /// Needs the save to be read already, since the city level comes from it; the enter list sees
    /// to that by running TaskLoadData before TaskInitializeGame. A second call without a Dispose
    /// between does nothing. Put a new system after those that its own Initialize relies on, and
    /// give it a place in Dispose as well.
    /// </summary>
    public void Initialize()
    {
        if (IsInitialized)
            return;

        _flags.Initialize();
        _bonuses.Initialize();
        _builders.Initialize();
        _camera.Initialize();
        _selection.Initialize();
        _currencies.Initialize();
        _people.Initialize();
        _timedJobs.Initialize();
        _statistics.Initialize();
        _zones.Initialize();
        _employees.Initialize();
        _clients.Initialize();
        _lawyers.Initialize();
        _cities.Initialize();
        // No Tick has passed a frame time yet, so the walk takes the current one from the stage's
        // clock.
        _walk.Initialize(Stage.Clock.DeltaTime);

        // Read once, so that quests, investigations and prestige are all set up for the same
        // level. A change of building reaches them through Dispose and a new Initialize.
        var cityLevel = _saves.Root.CityLevel;
        _quests.Init(cityLevel);
        _investigations.Initialize(cityLevel);
        _video.Initialize();
        _managers.Initialize();
        _managersView.Initialize();
        _vips.Initialize();
        _salaries.Initialize();
        _prestige.Initialize(cityLevel);
        _seasons.Initialize();
        _skills.Initialize();
        _reputationRepository.Initialize();
        _reputation.Initialize();
        _reputationUpgrades.Initialize();
        _ambulances.Initialize();
        _emergencies.Initialize();
        _emergencyBooster.Initialize();
        _lawyerEvents.Initialize();
        _suppliesBoxes.Initialize();
        _ui.Initialize();
        _tutorials.Initialize();
        _tutorialGate.Initialize();
        _resourceEffects.Initialize();
        _timeReducer.Initialize();
        _bonusWorkers.Initialize();
        IsInitialized = true;
    }

    /// <summary>
    /// Call once after each Initialize, with the zones already restored. A second call would report
    /// the zones to the statistics again and count the active session twice. Each zone above level
    /// 0 is reported once whatever its level, so one at level 3 gives one call, and one at level 0
    /// gives none.
    /// </summary>
    public void StartGame()
    {
        // The rooms that a building starts with were never built, so nothing has counted their level.
        foreach (var zone in _zones.Find<ZodZoneController>(static zone => zone.Model.Level > 0))
            _firmStatistics.OnZoneLevelUp(zone);
        // Follows the loop, so that the levels reported there are in before the quest group is
        // refreshed.
        _quests.RefreshActiveQuestGroup();
        // Only a firm without a single VIP gets the default one; any that are there already stay
        // as they are.
        if (_vips.VipControllers.Count == 0)
            _vips.CreateDefaultVip();
        // Marketing is set up at the start of play and not in Initialize. Tick reaches it only
        // while IsPlaying is true, which StartGame sets at its end.
        _marketing.Initialize();
        _builders.StartService();
        _bonusWorkers.StartService();
        _sessions.AddActiveSessionToCount();
        // Takes in unbuilt zones too, unlike the loop above.
        foreach (var zone in _zones.Find<ZodZoneController>(static _ => true))
            zone.RefreshRoofAndBuildIndicator();
        _managers.InitializeScene(_managersView);
        // Comes last, so that the first full Tick finds everything above started.
        IsPlaying = true;
    }

    /// <summary>
    /// Stops all systems in Tick except the music, and the interface while one of the two early
    /// menus is open. Nothing is disposed, so Resume carries on from the same state.
    /// </summary>
    public void Pause() => IsPlaying = false;

    /// <summary>
    /// Lifts only the pause. Travel, a restart or a pending quit is tested earlier in Tick and
    /// still holds the game up.
    /// </summary>
    public void Resume() => IsPlaying = true;

    /// <summary>Writes the local file; the server's copy follows when it is due, or at once when forced.</summary>
    /// <remarks>Safe at any moment: the <see cref="SaveGate"/> drops a save that would not be whole.</remarks>
    public void SaveGame(bool forceSave)
    {
        if (forceSave)
            _saves.ForceSaveInRemote(null);
        else
            _saves.Save(null);
    }

    /// <summary>
    /// Three stages: the music runs regardless, then the conditions that stop everything else, then
    /// the systems in order. A system added below the checks stands still in a pause; one that must
    /// go on belongs above them.
    /// </summary>
    public void Tick(float deltaTime)
    {
        // The music goes on, whatever holds up play.
        _music.Tick(deltaTime);
        // During travel the systems are being taken down and set up again, so none of them may be
        // ticked in between.
        if (!IsInitialized || _travel.IsTraveling || IsRestarting || _application.IsWaitingToQuit)
            return;
        if (!IsPlaying)
        {
            // Play starts only after these two menus, which still have to hear the back key.
            if (_ui.WelcomeMenuController.IsVisible || _ui.NewVersion2PopupController.IsVisible)
                _ui.Tick(deltaTime);
            return;
        }

        // Below the pause check, so the keeper's time stands still with the game.
        _keeper.Tick(deltaTime);
        _ui.Tick(deltaTime);
        _camera.Tick(deltaTime);
        _timedJobs.Tick(deltaTime);
        _cities.Tick(deltaTime);
        _zones.Tick(deltaTime);
        // The walk's job spans two ticks. What was started in tick 10 is ended in tick 11, its
        // events are handled, and only then does the next job begin with the new frame time.
        // Handling events before EndJob would read results that are still being worked on. The
        // first Tick ends a job before this class has started one, so EndJob has to cope with
        // having none.
        _walk.EndJob();
        _walk.ProcessEvents();
        _walk.StartJob(deltaTime);
        _video.Tick(deltaTime);
        _people.Tick(deltaTime);
        _vips.Tick(deltaTime);
        _marketing.Tick(deltaTime);
        _investigations.Tick(deltaTime);
        _salaries.Tick(deltaTime);
        _seasons.Tick(deltaTime);
        _skills.Tick(deltaTime);
        _lawyers.Tick(deltaTime);
        _ambulances.Tick(deltaTime);
        _emergencies.Tick(deltaTime);
        _emergencyBooster.Tick(deltaTime);
        _lawyerEvents.Tick(deltaTime);
        _bonusWorkers.Tick(deltaTime);
    }

    /// <summary>Afterwards the game can be initialised again, on another building.</summary>
    public async Future Dispose()
    {
        if (!IsInitialized)
            return;

        // From here until the next start, a save would write emptied systems over the player's firm.
        _keeper.ShutGate();
        // Departure counts as busy only while the save gate is open, so calls worth waiting for
        // have to be finished before this method is entered.
        _departure.DropCalls();
        // Dispose spreads over frames in which OnUpdate still arrives. IsInitialized stays true
        // until the end, so this flag is what keeps Tick away from half-emptied systems.
        IsPlaying = false;
        // Effects, tutorials and the interface go first, while the systems they show still exist.
        _resourceEffects.Dispose();
        _tutorials.Dispose();
        _tutorialGate.Dispose();
        _ui.Dispose();
        _skills.Dispose();
        _seasons.Dispose();
        _seasonPrizes.Dispose();
        _seasonEndDialog.DisableEndDialogDisplay();
        _salaries.Dispose();
        _vips.Dispose();
        _managersView.Dispose();
        _managers.Dispose();
        _flags.Dispose();
        _video.Dispose();
        _investigations.Dispose();
        // The job has to end before the reset, or it would go on working with data that is being
        // cleared. Zones, people and cities are emptied only after that.
        _walk.EndJob();
        _walk.Reset();
        _marketing.Dispose();
        _lawyers.Dispose();
        _employees.Dispose();
        _clients.Dispose();
        _zones.Dispose();
        _statistics.Dispose();
        _timedJobs.Dispose();
        _people.Dispose();

        // This takes frames, in which anyone still about would look for a way across a floor that is gone.
        await _cities.Dispose();
        // Currencies, camera, quests and the rest wait until the cities are gone, so they are
        // still there during those frames.
        _currencies.Dispose();
        _selection.Dispose();
        _camera.Dispose();
        _quests.Dispose();
        _builders.Dispose();
        _reputation.Dispose();
        _reputationRepository.Dispose();
        _emergencyBooster.Dispose();
        _emergencies.Dispose();
        _ambulances.Dispose();
        _lawyerEvents.Dispose();
        _suppliesBoxes.Dispose();
        _reputationUpgrades.Dispose();
        _bonuses.Dispose();
        _timeReducer.Dispose();
        _bonusWorkers.Dispose();
        _trainingOffers.Dispose();
        // Set last, so that an Initialize called while the cities are still being disposed returns
        // at once and does not mix two buildings.
        IsInitialized = false;
    }

    /// <summary>
    /// BeforeQuitting holds a single callback, so this assignment replaces whatever was there,
    /// whereas Restarting is an event that may have other listeners. While the quit waits for
    /// FinishCalls, IsWaitingToQuit keeps Tick from going on.
    /// </summary>
    protected override void OnCreated()
    {
        _application.BeforeQuitting = _departure.FinishCalls;
        _watchdog.Restarting += OnRestarting;
    }

    protected override void OnUpdate(float deltaTime) => Tick(deltaTime);

    /// <summary>
    /// The restart manager outlives this scene, so a handler left behind would be called on a
    /// destroyed component. Dispose only resets the walk, which leaves it usable for the next
    /// building; Finish is kept for the end of the scene.
    /// </summary>
    protected override void OnDestroyed()
    {
        _application.BeforeQuitting = null;
        _watchdog.Restarting -= OnRestarting;
        _walk.EndJob();
        _walk.Finish();
    }

    /// <summary>
    /// The flag alone stops Tick. Pausing as well makes IsPlaying tell the truth to anyone who
    /// reads it.
    /// </summary>
    private void OnRestarting()
    {
        IsRestarting = true;
        Pause();
    }
}
