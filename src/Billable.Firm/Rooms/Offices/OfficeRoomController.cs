using Billable.Engine.Injection;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.People.Clients;
using Billable.Firm.People.Lawyers;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Rooms.Procedures;
using Billable.Firm.Rooms.Queues;
using Billable.Firm.Rooms.Saves;
using Billable.Firm.Rooms.Tiers;
using Billable.Firm.Tutorials;
using Billable.Modules.Queues;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms.Offices;

/// <summary>Where the firm earns its money: one lawyer serves one client at a time, once the documents have arrived.</summary>
public sealed partial class OfficeRoomController : ZodZoneController, IZodImprovementZone, IQueueZone, IZodJobDurationZone
{
    public const string CLIENT_READY_EVENT = "CLIENT_READY";
    public const string JOB_READY_EVENT = "JOB_READY";
    public const string FREED_LAWYER_EVENT = "FREED_LAWYER_EVENT";
    public const int EMERGENCY_QUEUE_CAPACITY = 10;

    [Inject] private readonly ZodBonusesService _bonuses = null!;
    [Inject] private readonly ZodTutorialsHelper _tutorials = null!;
    [Inject] private readonly ISeasonsSystem _seasons = null!;

    public ZoneQueueSubController Queue { get; } = new(new DefaultZoneQueueConditionsController());

    /// <summary>Paramedics with their patients, who go first. It is open only during an emergency.</summary>
    public ZoneQueueSubController EmergencyQueue { get; private set; } = null!;

    public ZodZoneImprovementSubController Improvements { get; private set; } = null!;

    public LawyerController? Lawyer
    {
        get;
        set
        {
            field = value;
            RefreshLawyerMarker();
        }
    }

    public string ProcedureType => ZodModel.ZodStaticModel.ProcedureType;

    public bool IsLawyerAvailable => Lawyer is not null;

    public bool IsWorkingOnProcedure => Lawyer?.ZoneTimedJob.CurrentJob is not null;

    public bool CanRequestClient =>
        IsBuilt && IsLawyerAvailable && !HasClient
        && !_tutorials.IsLockedByTutorial(eTutorialLock.WAIT_OFFICE_QUEUE) && HasFreeSlot(eSlotType.Client);

    public bool CanAcceptClientInQueue =>
        IsBuilt && (CanRequestClient || (Queue is { IsOpen: true, IsFull: false } && HasFreeSlot(eSlotType.OfficeWaiting)));

    public bool CanStartProcedure =>
        IsBuilt && IsLawyerAvailable && Client is { } client && !IsWorkingOnProcedure
        && !(client.ClientModel.FirstClientOfSession && _tutorials.IsLockedByTutorial(eTutorialLock.FIRST_CLIENT_PROCEDURE))
        && ProcedureFeatureService.HasAllRequiredDocuments(this);

    public override void Initialize()
    {
        base.Initialize();
        var arrival = new EmergenciesZoneQueueConditionsController();
        EmergencyQueue = new ZoneQueueSubController(arrival);
        arrival.SetQueue(EmergencyQueue);
        Queue.AddZoneQueueListener(this);
        EmergencyQueue.AddZoneQueueListener(this);
        Improvements = Injector.Inject(new ZodZoneImprovementSubController(ZodModel));
        Improvements.Initialize();
        Storage.AddListener(this);
    }

    public override void Dispose()
    {
        base.Dispose();
        Queue.RemoveZoneQueueListener(this);
        Queue.UnbindView();
        ReturnSigns();
    }

    public override void Tick(float deltaTime)
    {
        base.Tick(deltaTime);
        if (HasClient)
            TimeWaitingForDocuments += deltaTime;

        if (CanRequestClient)
            (EmergencyQueue.Length > 0 ? EmergencyQueue : Queue).TryToDequeue();
        else if (CanStartProcedure)
            Lawyer?.SendEvent(JOB_READY_EVENT);

        ShowBubbleWhileDocumentsAreMissing();

        // Patients never give up, so their queue is not ticked.
        Queue.Tick(deltaTime);
    }

    public ZoneQueueSubController GetZoneQueueSubController() => Queue;

    public override double GetBuildMoneyCost(int level) =>
        base.GetBuildMoneyCost(level) * (level > 1 ? _bonuses.GetDiscountUpgradeOfficeMultiplier(ProcedureType, Model.Id) : 1);

    public void AssociateLawyer(LawyerController? lawyer) => Lawyer = lawyer ?? Lawyer;

    /// <summary>The client and their procedure stay, for the next lawyer to carry on.</summary>
    public void FreeLawyer()
    {
        Lawyer = null;
        Client?.SendEvent(FREED_LAWYER_EVENT);
    }

    protected override void BindViewInternal(IZoneView baseView)
    {
        base.BindViewInternal(baseView);
        if (View is not { QueueView: { } places } view)
            return;

        Queue.BindView(view, hasTimeOut: true);
        EmergencyQueue.BindViewFromModel(new QueueModel(EMERGENCY_QUEUE_CAPACITY, timeOutDuration: 0), places);
        EmergencyQueue.Close();
    }

    protected override void RefreshZoneLogicInternal()
    {
        base.RefreshZoneLogicInternal();
        RefreshLawyerMarker();
    }

    protected override ZodZonePersistentModel GeneratePersistentModel()
    {
        var record = new OfficeRoomPersistentModel { Improvements = Improvements.GeneratePersistentData() };
        if (CurrentProcedure is { } procedure && Client is { } client && !HasOutlivedItsSeason(client.ClientModel))
            {
record.HasProcedure = true;
record.Procedure = procedure.GeneratePersistentData();
}
        return record;
    }

    protected override void LoadInternal(ZoneSaveModel saveModel)
    {
        if (saveModel is OfficeRoomPersistentModel record)
        {
            Improvements.LoadPersistentData(record.Improvements);
            CurrentProcedure = record.HasProcedure ? _procedureGenerator.GenerateFromPersistent(record.Procedure) : null;
        }

        base.LoadInternal(saveModel);
    }

    private bool HasOutlivedItsSeason(ClientModel client) =>
        client.IsEventClient && !(_seasons.IsSeasonActive && _seasons.CurrentSeason?.Id == client.SeasonId);
}
