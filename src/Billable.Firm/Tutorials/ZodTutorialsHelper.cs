/*
 * Decides whether a tutorial may begin now, starts the one that is due, and holds the locks that
 * tutorials place on the rest of the game. The public TryStart methods offer candidates for a
 * given moment; the private TryStart checks the state of the game, clears up after a tutorial that
 * has ended, and lets StartFirstDue ask the tutorial service. A successful start goes on to
 * OnTutorialStarted, which sets counters, refreshes build signs and records ActiveTutorial until
 * OnTutorialCompleted resets it. These methods start nothing until Initialize and then Enable have
 * been called.
 */
using Billable.Engine.Injection;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Progression.Builders;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Meetings;
using Billable.Firm.Ui.Menus.Investigations;
using Billable.Firm.Ui.Menus.Offices;
using Billable.Firm.Ui.Menus.Quests;
using Billable.Firm.Ui.Menus.Reputation;
using Billable.Firm.Ui.Popups;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Buildings;
using Billable.Firm.World.Travel;
using Billable.Framework.GameData.Statistics;
using Billable.Framework.Ui;
using Billable.Modules.Tutorials;
using Billable.Modules.Zones;
using static Billable.Firm.Tutorials.eZodTutorial;

namespace Billable.Firm.Tutorials;

/// <summary>The gate through which the game starts tutorials, and the keeper of the rules they bend while they teach.</summary>
public sealed class ZodTutorialsHelper
{
    public const string UNKNOWN_TUTORIAL = TutorialsService.UNKNOWN_TUTORIAL;

    [Inject]
    private readonly ITutorialsService _tutorialService = null!;

    [Inject]
    private readonly ITutorialProgressService _tutorialProgressService = null!;

    [Inject]
    private readonly TutorialSettings _settings = null!;

    [Inject]
    private readonly IStatisticsSystem _statisticsSystem = null!;

    [Inject]
    private readonly IZonesSystem _zonesSystem = null!;

    [Inject]
    private readonly ISeasonsSystem _seasonsSystem = null!;

    [Inject]
    private readonly IEmergenciesSystem _emergenciesSystem = null!;

    [Inject]
    private readonly IVendrelDependantDataProvider _dependantDataProvider = null!;

    [Inject]
    private readonly ITravelService _travelService = null!;

    [Inject]
    private readonly DialogFromFileSystem _dialogs = null!;

    [Inject]
    private readonly ZodUISystem _uiSystem = null!;

    [Inject]
    private readonly IBuildersService _builderService = null!;

    [Inject]
    private readonly IBonusWorkersService _bonusWorkersService = null!;

    /// <summary>
    /// Being a set, it does not count: a lock placed twice is lifted by a single removal.
    /// </summary>
    private readonly HashSet<eTutorialLock> _tutorialLocks = [];
    private bool _isInitialized;
    /// <summary>
    /// The first Initialize sets this to false, so an Enable that comes before it is lost.
    /// </summary>
    private bool _areTutorialsEnabled;

    // With a menu open it is that menu which is explained, and the player has just asked for it.
    private bool IsPlayerBusy => _uiSystem.MenusStack.Count == 0 && _emergenciesSystem.IsEmergencyUnderWay;

    public bool IsAnyTutorialRunning => _tutorialService.IsAnyTutorialRunning;

    /// <summary>Until the firm can do its daily work, the main screen sells nothing.</summary>
    public bool AreFirstLessonsOver => _settings.DisableInEditor || IsTutorialCompleted(FirstProcedureWithRequirements);

    /// <summary>The tutorial started last, or <see cref="UNKNOWN_TUTORIAL"/> once its script has finished it.</summary>
    public string? ActiveTutorial { get; private set; }

    public void Initialize()
    {
        // A repeated call changes nothing, so tutorials enabled in the meantime stay enabled.
        if (!_isInitialized)
        {
            _isInitialized = true;
            _areTutorialsEnabled = false;
        }
    }

    public void Dispose()
    {
        if (!_isInitialized)
            return;
        // Initialize does not clear the locks, so any left here would still hold after the helper
        // is set up again.
        DisableAllTutorialLocks();
        _isInitialized = false;
        _areTutorialsEnabled = false;
    }

    public void Enable() => _areTutorialsEnabled = true;

    /// <summary>
    /// Stops new starts only; a running tutorial and the locks in place are left as they are.
    /// </summary>
    public void Disable() => _areTutorialsEnabled = false;

    /// <summary>
    /// Progress is looked up under the name of the enum member, so renaming a member makes it ask
    /// for a different id.
    /// </summary>
    public bool IsTutorialCompleted(eZodTutorial tutorial) => _tutorialProgressService.IsCompleted(tutorial.ToString());

    public bool IsLockedByTutorial(eTutorialLock tutorialLock) => _tutorialLocks.Contains(tutorialLock);

    public void EnableTutorialLock(eTutorialLock tutorialLock) => _tutorialLocks.Add(tutorialLock);

    public void DisableTutorialLock(eTutorialLock tutorialLock) => _tutorialLocks.Remove(tutorialLock);

    public void DisableAllTutorialLocks() => _tutorialLocks.Clear();

    /// <summary>
    /// The cases use member names because TryStart passes ids made with ToString. An id without a
    /// case, such as Quests01, has no side effect beyond becoming the ActiveTutorial.
    /// </summary>
    public void OnTutorialStarted(string? tutorialId)
    {
        switch (tutorialId)
        {
            // Returns before the assignment at the end, so the tutorial recorded earlier is kept.
            case null or "":
                return;
            case nameof(eZodTutorial.FirstEmergencyReady):
                // Set ahead of the sign, so that a refresh which reads the counter already finds
                // 1.
                _statisticsSystem.SetInt(TutorialCounters.EmergencyTutorialStarted, 1);
                ShowBuildSign(ZodZonesConstants.EMERGENCIES_ID);
                break;
            case nameof(eZodTutorial.Season01Start):
                _statisticsSystem.SetInt(TutorialCounters.IcuTutorialStarted, 1);
                ShowBuildSign(ZodZonesConstants.MEETINGROOM_ID);
                ShowBuildSign(ZodZonesConstants.ICU_ID);
                break;
            case nameof(eZodTutorial.Season02Start):
                _statisticsSystem.SetInt(TutorialCounters.SecondSeasonTutorialStarted, 1);
                break;
        }

        ActiveTutorial = tutorialId;
    }

    public void OnTutorialCompleted(string tutorialId)
    {
        // If a newer tutorial has started since, the late completion of an older one must not wipe
        // its record.
        if (ActiveTutorial == tutorialId)
            ActiveTutorial = UNKNOWN_TUTORIAL;
        // Runs after any completion, whichever tutorial it was, but asks for a client only while a
        // season is active and the first meeting room found is built.
        if (
            _seasonsSystem.IsSeasonActive
            && _zonesSystem.FindFirst<MeetingRoomController>(static _ => true) is { IsBuilt: true } room
        )
            room.TrySpawnClient();
    }

    public bool TryStartAnyTutorial() => TryStart();

    public bool TryStartTutorial(eZodTutorial type) => TryStart(type);

    /// <summary>
    /// A menu without an arm gives false without reaching TryStart, so opening it does not clear up
    /// after a finished tutorial either.
    /// </summary>
    public bool TryStartTutorialAfterMenuOpens(Menu? menu) =>
        menu switch
        {
            OfficeRoomMenu => TryStart(LevelUpRank),
            ReputationLevelUpPopup => TryStart(FirstReputationLevel),
            FinishWaitPopup when !_builderService.ThereIsAnyIdle => TryStart(FirstTimeWithNoBuilders),
            FinishWaitPopup when !_bonusWorkersService.AreCommonFreeInvestigators() => TryStart(FirstTimeWithNoInvestigators),
            QuestsMenu => TryStart(Quests01),
            InvestigationsMenu => TryStart(Researches01),
            _ => false,
        };

    /// <summary>
    /// The order is the priority, since the first tutorial that accepts ends the search. If both
    /// VaultFull and FirstSkill are due, VaultFull begins and FirstSkill has to wait for a later
    /// call.
    /// </summary>
    public bool TryStartTutorialAfterMenuCloses() =>
        TryStart(
            FirstProcedureWithRequirements,
            VaultFull,
            ArchiveRequirements,
            FirstEmergencyReady,
            FirstEmergencyCompleted,
            FirstSkill,
            Season01Start,
            EmployeeTrainingUnlocked,
            Season02Start,
            SecondVendrelUnlocked,
            SecondVendrelIntro,
            DentistUnlocked,
            FirstClickOverMedicationSupplies
        );

    public bool TryStartProcedureStartTutorial() => TryStart(FirstProcedureWithRequirements, ArchiveRequirements);

    public bool TryStartProcedureFinishTutorial() => TryStart();

    public bool TryStartBuildRelatedTutorial(ZoneController zone) => TryStart(SecondVendrelUnlocked);

    public bool TryStartCurrencyRelatedTutorials() =>
        TryStart(_uiSystem.CurrentMenuInStack is OfficeRoomMenu ? LevelUpRank : VaultFull);

    /// <param name="candidates">In order of priority. With none, any tutorial may start, in the settings' order.</param>
    private bool TryStart(params ReadOnlySpan<eZodTutorial> candidates)
    {
        // These refusals come before the clearing up below. While the player travels, a finished
        // tutorial is therefore not completed here and its locks stay until a later call.
        if (!_isInitialized || !_areTutorialsEnabled || _travelService.IsTraveling)
            return false;

        // Must be read before the next call, which can end the running tutorial. True here and
        // false afterwards means that it ended just now, so its locks are dropped. If it was false
        // already, locks that other callers have placed are kept.
        var wasRunning = IsAnyTutorialRunning;
        _tutorialService.CompleteCompletedTutorials();
        if (IsAnyTutorialRunning)
            return false;

        // A tutorial cut short never reaches the actions that would lift its locks.
        if (wasRunning)
            DisableAllTutorialLocks();

        // Behind another script, a tutorial would speak of a screen that has since changed.
        if (_dialogs.IsPlaying || IsPlayerBusy || StartFirstDue(candidates) is not { } id)
            return false;
        // By now the service has started the tutorial: StartFirstDue is the last test in the
        // condition above and runs once the others have passed. Tested any earlier, it could start
        // a tutorial that TryStart then reports as refused.
        OnTutorialStarted(id);
        return true;
    }

    /// <summary>
    /// Starts the tutorial as well as choosing it, and returns its id, or null if none was started.
    /// </summary>
    private string? StartFirstDue(ReadOnlySpan<eZodTutorial> candidates)
    {
        foreach (var candidate in candidates)
        {
            if (_tutorialService.TryStartTutorial(candidate.ToString()))
                return candidate.ToString();
        }

        // Named candidates that were all refused do not fall back on the general search. If
        // FirstSkill alone is offered and refused, this gives UNKNOWN_TUTORIAL and the method
        // returns null. The service is asked to find one only for an empty list.
        var id = candidates.IsEmpty ? _tutorialService.FindTutorialToStart() : UNKNOWN_TUTORIAL;
        if (id == UNKNOWN_TUTORIAL)
            return null;
        _tutorialService.StartTutorial(id);
        return id;
    }

    /// <summary>
    /// Translates the room id into the one for the current Vendrel before looking it up. A zone
    /// that is not found, or is not a ZodZoneController, is passed over without an error.
    /// </summary>
    private void ShowBuildSign(string roomId)
    {
        if (_zonesSystem.Find(_dependantDataProvider.GetIdByCurrentVendrel(roomId)) is ZodZoneController room)
            room.RefreshRoofAndBuildIndicator();
    }
}
