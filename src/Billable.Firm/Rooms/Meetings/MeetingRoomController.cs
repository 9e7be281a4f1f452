using Billable.Engine.Injection;
using Billable.Firm.Boot;
using Billable.Firm.Boot.Events;
using Billable.Firm.People;
using Billable.Firm.Rooms.Saves;
using Billable.Firm.Rooms.StaffedRooms;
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
public sealed class MeetingRoomController : ZodEmployeeZoneController
{
    [Inject]
    private readonly ZodCasesSystem _cases = null!;

    [Inject]
    private readonly IZodPeopleSystem _people = null!;

    [Inject]
    private readonly IGameplayEventsListener _gameplay = null!;

    [Inject]
    private readonly GameSystem _game = null!;

    public ZodZoneSpecialCaseSubController Case { get; private set; } = null!;

    public override void Initialize()
    {
        base.Initialize();
        Case = Injector.Inject(new ZodZoneSpecialCaseSubController(ZodModel));
    }

    public override void Dispose()
    {
        base.Dispose();
        Case.Dispose();
    }

    public void AssignCase(ZodSpecialCaseController specialCase)
    {
        Case.AssignCase(specialCase);
        TrySpawnClient();
        Employee.OnCaseAssigned();
        _gameplay.OnSpecialCaseCreated();
        _game.SaveGame(true);
    }

    public void AssignCaseFromId(string specialCaseId)
    {
        if (_cases.CreateSpecialCase(specialCaseId) is { } specialCase)
            AssignCase(specialCase);
    }

    public void TrySpawnClient() => Case.AssignedCase?.TrySpawnClient();

    public void CancelCurrentCase()
    {
        if (Case.AssignedCase is not { } specialCase)
            return;

        // Only the registry may dispose of a person, or it would do so again when the game ends.
        _people.Remove(specialCase.Client);
        Case.CancelCurrentCase();
    }

    protected override void BindViewInternal(IZoneView baseView)
    {
        base.BindViewInternal(baseView);
        RefreshZoneLogic();
    }

    protected override void RefreshZoneLogicInternal()
    {
        base.RefreshZoneLogicInternal();
        if (IsBuilt && Employee.AssociatedEmployee is null)
            Employee.HireEmployee();
    }

    protected override ZodZonePersistentModel GeneratePersistentModel() =>
        new MeetingRoomPersistentModel { SpecialCase = Case.GeneratePersistentData() };

    protected override void LoadInternal(ZoneSaveModel saveModel)
    {
        base.LoadInternal(saveModel);
        if (saveModel is MeetingRoomPersistentModel record)
            Case.LoadPersistentData(record.SpecialCase);
    }
}
