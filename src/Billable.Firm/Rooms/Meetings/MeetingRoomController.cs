/*
 * Runs the meeting room, which staffs itself and holds at most one special case. Initialize makes
 * the sub-controllers for the case and the bubble, and must come before anything that loads,
 * assigns or binds. The bubble asks the room for its state through IZodZoneBubbleHolder, whose
 * answers come from the employee, the case and the current season. A refresh first fills an empty
 * post and then redraws the bubble. Only the case is added to the save here.
 */
using Billable.Engine.Injection;
using Billable.Firm.Boot;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.People;
using Billable.Firm.People.Staff;
using Billable.Firm.Rooms.Cases;
using Billable.Firm.Rooms.Saves;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.Tutorials;
using Billable.Modules.Zones;
using Newtonsoft.Json;

namespace Billable.Firm.Rooms.Meetings;

/// <summary>What the meeting room saves.</summary>
public sealed class MeetingRoomPersistentModel : ZodZonePersistentModel
{
    [JsonProperty("specialCase")]
    public ZoneSpecialCasePersistentModel SpecialCase { get; set; } = new();
}

/// <summary>Where the firm's partner, whom the room hires by itself, works on the season's special case.</summary>
public sealed class MeetingRoomController : ZodEmployeeZoneController, IZodZoneBubbleHolder
{
    private const int PartnerLook = 1;

    [Inject]
    private readonly EmployeesSystem _employees = null!;

    [Inject]
    private readonly ZodCasesSystem _cases = null!;

    [Inject]
    private readonly IZodPeopleSystem _people = null!;

    [Inject]
    private readonly IGameplayEventsListener _gameplay = null!;

    [Inject]
    private readonly GameSystem _game = null!;

    [Inject]
    private readonly ISeasonsSystem _seasons = null!;

    [Inject]
    private readonly CaseBubblesViewPool _bubbles = null!;

    private ZodZoneCaseBubbleSubController _bubble = null!;

    /// <summary>
    /// Null until Initialize has run.
    /// </summary>
    public ZodZoneSpecialCaseSubController Case { get; private set; } = null!;

    bool IZodZoneBubbleHolder.HasEmployee => Employee.AssociatedEmployee is not null;

    bool IZodZoneBubbleHolder.HasCase => Case.AssignedCase is not null;

    /// <summary>
    /// Needs prizes waiting, the last clue unlocked and a season not yet won. Once it is won,
    /// waiting prizes still count for CanInvestigateSomething, but no longer for a trial. Without a
    /// current season both are false.
    /// </summary>
    bool IZodZoneBubbleHolder.CanGoToTrial =>
        HasPrizesWaiting && _seasons.CurrentSeason is { HasUnlockedLastClue: true, CompletedSuccessfully: false };

    bool IZodZoneBubbleHolder.CanInvestigateSomething => HasPrizesWaiting;

    // Cases come with the seasons; the player never has to fetch one.
    bool IZodZoneBubbleHolder.ShouldShowFolderAlert => false;

    // Also while the case is in the other building.
    private bool HasPrizesWaiting => _seasons.CurrentSeason is { HasPendingPrizesToCollect: true };

    public override void Initialize()
    {
        base.Initialize();
        // Injected by hand, since the sub-controller is made with new and has injected fields of
        // its own.
        Case = Injector.Inject(new ZodZoneSpecialCaseSubController(ZodModel));
        _bubble = new ZodZoneCaseBubbleSubController(this, _bubbles);
    }

    public override void Dispose()
    {
        base.Dispose();
        Case.Dispose();
        _bubble.Dispose();
    }

    /// <summary>
    /// The case has to be held first, because TrySpawnClient reads it from there. Saving comes
    /// last, as the saved record is made from whatever the room holds by then.
    /// </summary>
    public void AssignCase(ZodSpecialCaseController specialCase)
    {
        Case.AssignCase(specialCase);
        TrySpawnClient();
        Employee.OnCaseAssigned();
        _gameplay.OnSpecialCaseCreated();
        _game.SaveGame(true);
    }

    /// <summary>
    /// An id from which no case can be made leaves the room as it was.
    /// </summary>
    public void AssignCaseFromId(string specialCaseId)
    {
        if (_cases.CreateSpecialCase(specialCaseId) is { } specialCase)
            AssignCase(specialCase);
    }

    /// <summary>
    /// Does nothing without a case, and the client appears only once the meeting room is built.
    /// </summary>
    public void TrySpawnClient() => Case.AssignedCase?.TrySpawnClient();

    /// <summary>
    /// An unbuilt room, or one without its partner, leaves the bubble untouched.
    /// </summary>
    public void RefreshCaseBubble()
    {
        if (IsBuilt && Employee.AssociatedEmployee is not null)
            _bubble.Refresh();
    }

    public void CancelCurrentCase()
    {
        // The client is reached through the case, so the case is fetched before it is let go.
        if (Case.AssignedCase is not { } specialCase)
            return;

        // Only the registry may dispose of a person, or it would do so again when the game ends.
        _people.Remove(specialCase.Client);
        Case.CancelCurrentCase();
    }

    protected override void BindViewInternal(IZoneView baseView)
    {
        base.BindViewInternal(baseView);
        // The bubble gets its view before the refresh, since RefreshZoneLogicInternal ends by
        // redrawing it.
        if (View is { } view)
            _bubble.BindZodZoneView(view);
        RefreshZoneLogic();
    }

    protected override void RefreshZoneLogicInternal()
    {
        base.RefreshZoneLogicInternal();

        // The partner is not saved. As a new hire at every load, they would be counted again and change their face.
        if (IsBuilt && Employee.AssociatedEmployee is null)
            _employees.HireTemporaryEmployee(ZodModel.ZodStaticModel.WorkerType, this, PartnerLook);
        // Comes after the hiring, because the bubble is refreshed only when there is an employee.
        RefreshCaseBubble();
    }

    protected override ZodZonePersistentModel GeneratePersistentModel() =>
        new MeetingRoomPersistentModel { SpecialCase = Case.GeneratePersistentData() };

    protected override void LoadInternal(ZoneSaveModel saveModel)
    {
        base.LoadInternal(saveModel);
        // A record of another type leaves the room without a case from the save.
        if (saveModel is MeetingRoomPersistentModel record)
            Case.LoadPersistentData(record.SpecialCase);
    }
}
