using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Firm.People.Belonging;
using Billable.Firm.People.Requests;
using Billable.Modules.People;

namespace Billable.Firm.People;

/// <summary>A person of the firm: one who belongs to a room, holds a slot, queues, works and is saved.</summary>
public partial class ZodPeopleController(ZodPeopleModel model) : PeopleController(model)
{
    public const string InitializeEvent = "INITIALIZE";
    public const string RestartEvent = "RESTART";
    public const string ClientExitEvent = "CLIENT_EXIT";

    [Inject] private readonly Injector _injector = null!;
    [Inject] private readonly IZodPeopleNameService _names = null!;
    [Inject] private readonly Dice _dice = null!;

    public ZodPeopleModel ZodModel => (ZodPeopleModel)Model;

    public PeopleSlotSubController Slot { get; private set; } = null!;

    public PeopleRequestsSubController Requests { get; private set; } = null!;

    public PeopleQueueSubController Queue { get; private set; } = null!;

    public PeopleAssociatedZoneSubController AssociatedZone { get; private set; } = null!;

    public ZodPeopleZoneTimedJobSubController ZoneTimedJob { get; private set; } = null!;

    public string GetName() => _names.GetName(ZodModel);

    public void AssignRandomName() => ZodModel.NameId = _dice.Range(1, ZodPeopleModel.MAX_NAMES);

    public void InitializeFSM()
    {
        Fsm?.SetGlobalInt(PeopleIdVariable, Model.Id);
        SendEvent(InitializeEvent);
    }

    public void RestartFSM() => SendEvent(RestartEvent);

    public void CancelJobAndSendClientExitEvent()
    {
        ZoneTimedJob.CancelCurrentJob();
        SendEvent(ClientExitEvent);
    }

    /// <summary>Spawns, associates and starts nothing: that is for the owner to do.</summary>
    public void LoadPersistentData(ZodPeoplePersistentModel record)
    {
        AssignSpecificVisualAndName(record.VisualId, record.NameId);
        ZodModel.AssociatedZoneId = record.AssociatedZoneId ?? "";
        AssignGender();
        LoadPersistentDataInternal(record);
    }

    public ZodPeoplePersistentModel GeneratePersistentData()
    {
        var record = GeneratePersistentDataInternal();
        record.StaticId = Model.Template.Id;
record.AssociatedZoneId = ZodModel.AssociatedZoneId;
        record.VisualId = ZodModel.VisualId;
record.NameId = ZodModel.NameId;
        return record;
    }

    protected override void InitializeInternal()
    {
        Slot = new PeopleSlotSubController(this);
        Requests = _injector.Inject(new PeopleRequestsSubController(this));
        Queue = _injector.Inject(new PeopleQueueSubController(this));
        AssociatedZone = new PeopleAssociatedZoneSubController(this);
        ZoneTimedJob = _injector.Inject(new ZodPeopleZoneTimedJobSubController(this));
    }

    protected override void DisposeInternal()
    {
        Slot.FreeCurrentSlot();
        Requests.Dispose();
        AssociatedZone.FreeZone();
        ZoneTimedJob.Dispose();
        ReturnEffects();
    }

    protected override void SpawnInWorldInternal()
    {
        Fsm?.SetReferences(this);
        InitializeFSM();
        ShowVisual();
    }

    protected virtual void LoadPersistentDataInternal(ZodPeoplePersistentModel record)
    {
    }

    /// <summary>A record with the members of the person's own kind filled in.</summary>
    protected virtual ZodPeoplePersistentModel GeneratePersistentDataInternal() => GeneratePersistentModel();

    protected virtual ZodPeoplePersistentModel GeneratePersistentModel() => new();
}
