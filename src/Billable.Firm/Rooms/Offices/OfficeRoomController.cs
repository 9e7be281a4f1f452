/*
 * Runs one office frame by frame: it calls in a client, waits for the documents, lets the lawyer
 * work, then takes the fee and empties the seat. Tick drives this through CanRequestClient and
 * CanStartProcedure, which cannot both hold, since one needs an empty seat and the other a seated
 * client. Initialize has to run before that, because it creates the emergency queue, the
 * improvements and the fee record. ProcessClient and CheckForceExitCurrentClient both clear the
 * client, the procedure and the stored documents together. Loading restores the procedure, and
 * PostLoadInternal drops it again if no client was seated.
 */
using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.People.Clients;
using Billable.Firm.People.InRooms;
using Billable.Firm.People.Lawyers;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Rooms.DocumentStock;
using Billable.Firm.Rooms.Emergencies;
using Billable.Firm.Rooms.Improvements;
using Billable.Firm.Rooms.Markers;
using Billable.Firm.Rooms.Offices.Procedures;
using Billable.Firm.Rooms.Queues;
using Billable.Firm.Rooms.Saves;
using Billable.Firm.Tutorials;
using Billable.Modules.Queues;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms.Offices;

/// <summary>Where the firm earns its money: one lawyer serves one client at a time, once the documents have arrived.</summary>
public sealed class OfficeRoomController
    : ZodZoneController,
        IZodImprovementZone,
        IQueueZone,
        IZodJobDurationZone,
        IZoneQueueEventsListener,
        IZoneStorageEventsListener
{
    public const string CLIENT_READY_EVENT = "CLIENT_READY";
    public const string JOB_READY_EVENT = "JOB_READY";
    public const string FREED_LAWYER_EVENT = "FREED_LAWYER_EVENT";
    public const int EMERGENCY_QUEUE_CAPACITY = 10;

    private const string HandedOverEvent = "QUEUE_SUCCESS";
    private const float StallSeconds = 20;
    private const float SecondsBetweenSupplyChecks = 0.5f;

    // An idle courier looks for work every now and then, and is no reason to hire another.
    private const float SecondsToNoticeANeed = 2;

    // One who has nowhere else to go first is seldom longer on the way.
    private const float SecondsOnTheWay = 12;

    [Inject]
    private readonly ZodBonusesService _bonuses = null!;

    [Inject]
    private readonly ZodTutorialsHelper _tutorials = null!;

    [Inject]
    private readonly ISeasonsSystem _seasons = null!;

    [Inject]
    private readonly IOfficeRoomProcedureGeneratorService _procedureGenerator = null!;

    [Inject]
    private readonly IOfficeRoomEventsListener _listener = null!;

    [Inject]
    private readonly IClientEventsListener _clientsListener = null!;

    [Inject]
    private readonly ProcedureFeatureService _procedures = null!;

    [Inject]
    private readonly SeasonProceduresFeature _seasonProcedures = null!;

    [Inject]
    private readonly ICurrencyService _currencies = null!;

    [Inject]
    private readonly EmployeeNeededViewPool _markers = null!;

    [Inject]
    private readonly OfficeDocumentsRequiredBubbleViewPool _bubbles = null!;

    [Inject]
    private readonly DocumentSupply _supply = null!;

    [Inject]
    private readonly Clock _clock = null!;

    /// <summary>
    /// These three are fed by TimeTheWait, told of each departure by MakeClientLeave, and saved as
    /// averages. The second and third count only parts of the time that goes into the first.
    /// </summary>
    private readonly UsualTime _wait = new();
    private readonly UsualTime _waitForCourier = new();
    private readonly UsualTime _waitForStock = new();

    private RecentFees _recentFees = null!;
    private EmployeeNeededView? _marker;
    private OfficeDocumentsRequiredBubbleView? _bubble;
    /// <summary>
    /// Counts down to the next question to the supply. At zero or below, the question is asked on
    /// the next tick that finds documents missing.
    /// </summary>
    private float _secondsToSupplyCheck;
    /// <summary>
    /// The supply's last answers. They can be up to SecondsBetweenSupplyChecks old, and TimeTheWait
    /// relies on them to choose a limit and a cause.
    /// </summary>
    private bool _areDocumentsComing;
    private bool _areDocumentsOutOfStock;

    public ZoneQueueSubController Queue { get; } = new(new DefaultZoneQueueConditionsController());

    /// <summary>Paramedics with their patients, who go first. It is open only during an emergency.</summary>
    public ZoneQueueSubController EmergencyQueue { get; private set; } = null!;

    public ZodZoneImprovementSubController Improvements { get; private set; } = null!;

    /// <summary>
    /// Every assignment goes through the setter, so the marker over the office follows without a
    /// separate call.
    /// </summary>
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

    /// <summary>It has lacked documents for longer than a courier's usual round.</summary>
    public bool IsStalled => TimeWaitingForDocuments > StallSeconds && !ProcedureFeatureService.HasAllRequiredDocuments(this);

    /// <summary>
    /// False without a lawyer too, because the null passes through to the comparison.
    /// </summary>
    public bool IsWorkingOnProcedure => Lawyer?.ZoneTimedJob.CurrentJob is not null;

    public bool CanRequestClient =>
        IsBuilt
        && IsLawyerAvailable
        && !HasClient
        && !_tutorials.IsLockedByTutorial(eTutorialLock.WAIT_OFFICE_QUEUE)
        && HasFreeSlot(eSlotType.Client);

    /// <summary>
    /// A client is welcome either to go straight in or to stand in the queue. The two cases need
    /// different free slots: Client for the seat and OfficeWaiting for a place in an open queue
    /// that is not full.
    /// </summary>
    public bool CanAcceptClientInQueue =>
        IsBuilt && (CanRequestClient || (Queue is { IsOpen: true, IsFull: false } && HasFreeSlot(eSlotType.OfficeWaiting)));

    /// <summary>
    /// The tutorial lock holds back only the first client of the session. For later clients it is
    /// not even asked about.
    /// </summary>
    public bool CanStartProcedure =>
        IsBuilt
        && IsLawyerAvailable
        && Client is { } client
        && !IsWorkingOnProcedure
        && !(client.ClientModel.FirstClientOfSession && _tutorials.IsLockedByTutorial(eTutorialLock.FIRST_CLIENT_PROCEDURE))
        && ProcedureFeatureService.HasAllRequiredDocuments(this);

    public ClientController? Client { get; private set; }

    public ProcedureModel? CurrentProcedure { get; private set; }

    public ProcedureModel? LastCompletedProcedure { get; private set; }

    /// <summary>How long the client has been here, in seconds. Couriers serve the longest wait first.</summary>
    public float TimeWaitingForDocuments { get; private set; }

    /// <summary>Seconds from a client's call to the start of the lawyer's work.</summary>
    public float UsualWait => _wait.Seconds;

    /// <summary>The part of <see cref="UsualWait"/> in which the documents are in stock, but no courier has time to bring them.</summary>
    public float UsualWaitForCourier => _waitForCourier.Seconds;

    /// <summary>The part of <see cref="UsualWait"/> in which a document has yet to be written.</summary>
    public float UsualWaitForStock => _waitForStock.Seconds;

    /// <summary>None until a minute has been played.</summary>
    public double? FeesOfLastMinute => _recentFees.OfLastMinute(_clock.GameTime);

    public bool HasClient => Client is not null;

    public bool HasProcedure => CurrentProcedure is not null;

    public override void Initialize()
    {
        base.Initialize();
        _recentFees = new RecentFees(_clock.GameTime);
        // The queue needs its conditions when it is built, and the conditions need the queue to
        // look at its first place. SetQueue closes this circle, and until it is called
        // ShouldDequeue is false.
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

        // While anyone is in the emergency queue the ordinary one is not asked, even if the first
        // paramedic is still moving and cannot be let in yet. The seat is thus kept for the
        // patient.
        if (CanRequestClient)
            (EmergencyQueue.Length > 0 ? EmergencyQueue : Queue).TryToDequeue();
        else if (CanStartProcedure)
            Lawyer?.SendEvent(JOB_READY_EVENT);

        ShowBubbleWhileDocumentsAreMissing();
        // This comes before TimeTheWait, which reads the flags that it refreshes.
        ShowWhetherDocumentsAreComing(deltaTime);
        TimeTheWait(deltaTime);
        View?.ShowStalled(IsStalled);

        // Patients never give up, so their queue is not ticked.
        Queue.Tick(deltaTime);
    }

    public ZoneQueueSubController GetZoneQueueSubController() => Queue;

    /// <summary>
    /// The discount applies to upgrades and not to the first build. With a base cost of 1000 and a
    /// multiplier of 0.8, level 2 costs 800, while at level 1 the bonus is not looked up.
    /// </summary>
    public override double GetBuildMoneyCost(int level) =>
        base.GetBuildMoneyCost(level) * (level > 1 ? _bonuses.GetDiscountUpgradeOfficeMultiplier(ProcedureType, Model.Id) : 1);

    /// <summary>
    /// A null keeps the present lawyer, so this cannot be used to remove one; FreeLawyer does that.
    /// </summary>
    public void AssociateLawyer(LawyerController? lawyer) => Lawyer = lawyer ?? Lawyer;

    /// <summary>The client and their procedure stay, for the next lawyer to carry on.</summary>
    public void FreeLawyer()
    {
        // The lawyer is cleared before the client is told, so a client who looks at the office in
        // response finds IsLawyerAvailable false.
        Lawyer = null;
        Client?.SendEvent(FREED_LAWYER_EVENT);
    }

    public float GetProcedureDuration(bool includeInstantJobChance) =>
        _procedures.GetProcedureDuration(this, includeInstantJobChance);

    /// <summary>
    /// Counts the chance of an instant job, which OfficeGains leaves out when it compares what
    /// offices earn.
    /// </summary>
    public float GetJobDuration() => GetProcedureDuration(includeInstantJobChance: true);

    public float GetReward() => _procedures.GetProcedureReward(this);

    public OrderedDictionary<string, int> GetNeededDocuments() => ProcedureFeatureService.GetNeededDocuments(this);

    /// <summary>Seats a client whose procedure, if any, came with the save.</summary>
    public void AssociateClient(ClientController client)
    {
        Client = client;
        client.ClientModel.BeingProcessed = true;
        // The wait is measured from the moment of seating, for a client from a save as well.
        TimeWaitingForDocuments = 0;
        RefreshDocumentsBubble();
    }

    public void AssociateNewClient(ClientController client)
    {
        AssociateClient(client);
        // The procedure is put in place before the listener and the lawyer hear of it, so both
        // find the office ready when they look.
        CurrentProcedure = _procedureGenerator.CreateProcedure(this);
        _listener.OnOfficeProcedureStarted(this);
        RefreshDocumentsBubble();
        Lawyer?.SendEvent(CLIENT_READY_EVENT);
    }

    /// <summary>Ends the procedure: the fee is paid, the documents are used up and the client leaves.</summary>
    public void ProcessClient()
    {
        LastCompletedProcedure = CurrentProcedure;
        // Payment comes first among the steps that follow, as it still needs the seated client.
        // The listener is then told while CurrentProcedure is set, and only after that is the
        // office emptied.
        ProcessReward();
        _listener.OnOfficeProcedureFinished(this);
        CurrentProcedure = null;
        SpendDocuments();
        MakeClientLeave();
    }

    public void SpendDocuments() => Storage.RemoveAllElements();

    /// <summary>
    /// Closes the wait in all three timers, even if Client is already null, as it can be after a
    /// job resumed from a save. It leaves the procedure and the documents alone, so callers that
    /// end a case must clear those themselves.
    /// </summary>
    public void MakeClientLeave()
    {
        TimeWaitingForDocuments = 0;
        _wait.OnClientLeft();
        _waitForCourier.OnClientLeft();
        _waitForStock.OnClientLeft();
        Client?.DeassociateAndDispose();
        Client = null;
    }

    /// <summary>
    /// Sends away a seated client whom the season's rules no longer allow here. There is no fee and
    /// no report of a finished procedure, and the lawyer's job is cancelled last, when the office
    /// is already empty.
    /// </summary>
    public void CheckForceExitCurrentClient()
    {
        if (Client is not { } client || !_seasonProcedures.ShouldClientExitOffice(this, client))
            return;

        MakeClientLeave();
        CurrentProcedure = null;
        SpendDocuments();
        Lawyer?.CancelJobAndSendClientExitEvent();
    }

    public void CheckForceExitQueueClients()
    {
        // The places are copied into a list first, because ForceExit changes the queue that the
        // indexes refer to.
        foreach (var place in Enumerable.Range(0, Queue.Length).Select(Queue.ElementAt).ToList())
        {
            if (
                place is PeopleQueueSubController { Person: ClientController client }
                && _seasonProcedures.ShouldClientExitOffice(this, client)
            )
            {
                Queue.ForceExit(place);
                client.DeassociateAndDispose();
            }
        }
    }

    /// <summary>Where a delivered document flies to.</summary>
    public Vector3 GetDocumentBubblePosition(string documentId) => Bubble().GetDocumentBubblePosition(documentId);

    void IZoneQueueEventsListener.OnEnter(IQueueElement element)
    {
        // The share is taken only when it is above zero, so a missing or zero bonus ends here.
        // Someone who rejoins the queue is passed over, or they would bring a second deposit.
        if (
            element is not PeopleQueueSubController { IsRejoining: false } place
            || _bonuses.GetAdditionalPercentageProfitOnAssignClient(ProcedureType, Model.Id) is not (> 0 and var share)
        )
            return;

        _currencies.MoneyController.AddAmount(share * GetReward(), ZodCurrencyConstants.DEPOSIT_ITEM_TYPE, ProcedureType);
        place.Person.ShowMoneyFx(attachToPerson: true);
    }

    // An ordinary client walks in by themselves; a patient has to be handed over.
    void IZoneQueueEventsListener.OnDequeue(IQueueElement element)
    {
        // Anyone who is not a carrier is ignored here, and so is a carrier with no patient to
        // give. The seat then stays empty and Tick can go on asking for a client.
        if (element is not IPatientCarrier paramedic || paramedic.HandOverPatient() is not { } patient)
            return;

        AssociateNewClient(patient);
        Lawyer?.SendEvent(CLIENT_READY_EVENT);
        paramedic.SendEvent(HandedOverEvent);
    }

    void IZoneStorageEventsListener.OnAddedElement(string documentId, int amount) => RefreshDocumentsBubble();

    void IZoneStorageEventsListener.OnSubstractElement(string documentId, int amount) => RefreshDocumentsBubble();

    void IZoneStorageEventsListener.OnClear() => RefreshDocumentsBubble();

    protected override void BindViewInternal(IZoneView baseView)
    {
        base.BindViewInternal(baseView);
        // A view without queue places leaves both queues unbound.
        if (View is not { QueueView: { } places } view)
            return;

        Queue.BindView(view, hasTimeOut: true);
        // The emergency queue takes its size from the constant and not from the view's own model,
        // and it starts closed.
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
        var record = new OfficeRoomPersistentModel
        {
            Improvements = Improvements.GeneratePersistentData(),
            UsualWait = _wait.Average,
            UsualWaitForCourier = _waitForCourier.Average,
            UsualWaitForStock = _waitForStock.Average,
        };
        // A procedure is saved only with a client who can come back. If it is left out,
        // HasProcedure stays false and LoadInternal restores no procedure.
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
            // A usual wait of zero means that nothing has been measured yet, so the timers keep
            // their fresh state. Otherwise all three resume together, because the last two are
            // parts of the first.
            if (record.UsualWait > 0)
            {
                _wait.Resume(record.UsualWait);
                _waitForCourier.Resume(record.UsualWaitForCourier);
                _waitForStock.Resume(record.UsualWaitForStock);
            }

            CurrentProcedure = record.HasProcedure ? _procedureGenerator.GenerateFromPersistent(record.Procedure) : null;
        }

        base.LoadInternal(saveModel);
    }

    // If a season ended while the game was closed, its clients are not restored. The office then drops the case that it was
    // working on.
    protected override void PostLoadInternal(ZodZonePersistentModel record)
    {
        // Relies on saved clients having been seated by now. A procedure without a client could
        // not go on, since CanStartProcedure needs one, and its documents would be left for the
        // next case.
        if (HasClient || !HasProcedure)
            return;

        CurrentProcedure = null;
        SpendDocuments();
    }

    /// <summary>
    /// False for an ordinary client. An event client is outlived when no season is active or when
    /// another one is: a client of season A counts as outlived while season B runs.
    /// </summary>
    private bool HasOutlivedItsSeason(ClientModel client) =>
        client.IsEventClient && !(_seasons.IsSeasonActive && _seasons.CurrentSeason?.Id == client.SeasonId);

    private void ProcessReward()
    {
        var fee = GetReward();
        // The free room has to be read before the money is added, which may use it up. With a fee
        // of 100 and room for 30, AddAmount is given 100, but the recent fees and the effect over
        // the office count 30.
        var banked = Math.Min(fee, _currencies.MoneyController.GetFreeCapacity());
        _currencies.MoneyController.AddAmount(fee, ZodCurrencyConstants.PROCEDURE_ITEM_TYPE, ProcedureType);
        _recentFees.Add(_clock.GameTime, banked);
        ShowMoneyFx(banked);

        // A job resumed from a save may have lost its client.
        if (Client is { } client)
        {
            client.ShowMoneyFx(attachToPerson: true);
            _clientsListener.OnClientLeftAttended(Model.Id, client);
        }
    }

    /// <summary>
    /// Spawns the view on first use and returns the same one until ReturnSigns clears the field.
    /// </summary>
    private OfficeDocumentsRequiredBubbleView Bubble()
    {
        if (_bubble is null)
        {
            _bubble = _bubbles.Spawn();
            _bubble.SetData(View?.DocumentsIndicatorPivot);
        }

        return _bubble;
    }

    private void RefreshDocumentsBubble()
    {
        // Storage may still report changes while the office is being disposed, and Bubble() would
        // spawn a view that nobody returns.
        if (IsDisposed)
            return;

        // A change in the documents makes the last supply answer stale, so the next tick asks
        // again without waiting out the interval.
        _secondsToSupplyCheck = 0;
        var bubble = Bubble();
        if (GetNeededDocuments() is { Count: > 0 } needed)
            bubble.RefreshDocuments(needed);
        ShowBubbleWhileDocumentsAreMissing();
    }

    // Also asked every frame: a bubble drops a request that comes while it is growing or shrinking.
    private void ShowBubbleWhileDocumentsAreMissing()
    {
        if (ProcedureFeatureService.HasAllRequiredDocuments(this))
            _bubble?.Hide();
        else
            _bubble?.Show();
    }

    // The couriers' plans change without a word to the office.
    private void ShowWhetherDocumentsAreComing(float deltaTime)
    {
        // The countdown goes on while nothing is missing, so a later need is looked into at once.
        // With documents missing and frames of 0.25 seconds, the supply is asked on every second
        // frame: 0.5, then 0.25, then 0.
        _secondsToSupplyCheck -= deltaTime;
        if (_secondsToSupplyCheck > 0 || ProcedureFeatureService.HasAllRequiredDocuments(this))
            return;

        _secondsToSupplyCheck = SecondsBetweenSupplyChecks;
        _areDocumentsComing = _supply.AreOnTheWay(this);
        _areDocumentsOutOfStock = _supply.AreOutOfStock(this);
        _bubble?.ShowOnTheWay(_areDocumentsComing);
    }

    private void TimeTheWait(float deltaTime)
    {
        // Time without a lawyer or during the work is not counted here. TimeWaitingForDocuments
        // does run on without a lawyer, so a newly assigned one may find the limit below already
        // passed.
        if (!HasClient || !IsLawyerAvailable || IsWorkingOnProcedure)
            return;

        _wait.Add(deltaTime);
        // The first seconds of a wait are normal and blamed on nothing: 2 when no documents are
        // coming, 12 when they are. After 5 seconds with nothing on the way, the time also goes to
        // a cause; with a courier coming, it still counts only towards the whole wait.
        if (
            TimeWaitingForDocuments <= (_areDocumentsComing ? SecondsOnTheWay : SecondsToNoticeANeed)
            || ProcedureFeatureService.HasAllRequiredDocuments(this)
        )
            return;

        // Exactly one cause gets the time, so the two parts never overlap. Missing stock takes
        // precedence, since a free courier would have nothing to bring.
        var cause = _areDocumentsOutOfStock ? _waitForStock : _waitForCourier;
        cause.Add(deltaTime);
    }

    private void RefreshLawyerMarker()
    {
        if (!IsBuilt || IsDisposed)
            return;

        // An unbuilt office gets no marker, and a built one spawns it once and afterwards only
        // switches its visibility.
        if (_marker is null)
        {
            _marker = _markers.Spawn();
            _marker.BindView(View?.EmployeeIndicatorPivot, View?.EmployeeIndicatorScale);
        }

        _marker.SetVisible(!IsLawyerAvailable);
    }

    private void ReturnSigns()
    {
        _markers.Despawn(_marker);
        _bubbles.Despawn(_bubble);
        // Forgetting the views keeps later calls from changing signs that are back in their pools.
        _marker = null;
        _bubble = null;
    }
}
