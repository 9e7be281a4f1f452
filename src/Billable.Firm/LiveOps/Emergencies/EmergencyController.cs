/*
 * Moves one emergency through its states, all of them kept in the model that it shares with its
 * callers. RunEmergencyProcess asks for the rewards and, once they are fixed, starts the delay;
 * from then on Tick carries it from DELAYED over READY to RUNNING and FINISHED. While running, it
 * sends vehicles one by one until the time is up or all clients are served. CollectRewards then
 * closes the run. The controller and its model are used again for later runs, so each run takes a
 * new id and Start resets the counters.
 */
using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Firm.Data.Globals;

namespace Billable.Firm.LiveOps.Emergencies;

/// <summary>Takes one emergency through a run: the wait, the announcement, the trips and the rewards.</summary>
public sealed class EmergencyController(EmergencyModel model)
{
    /// <summary>
    /// Seconds between two tries to send a vehicle; each try sends one at most.
    /// </summary>
    private const float TrySendDispatchersDelay = 0.1f;

    [Inject]
    private readonly IEmergencyDispatchService _dispatchers = null!;

    [Inject]
    private readonly IEmergenciesEventsListener _listener = null!;

    [Inject]
    private readonly IEmergenciesRewardsService _rewards = null!;

    [Inject]
    private readonly IEmergenciesSynchronizer _synchronizer = null!;

    [Inject]
    private readonly IGlobalsSystem _globals = null!;

    [Inject]
    private readonly EmergencyRunIds _runIds = null!;

    [Inject]
    private readonly Dice _dice = null!;

    private float _trySendDispatchersTimer;
    /// <summary>
    /// Belongs to the current run: RunEmergencyProcess sets it and TickDelay reads it once the
    /// delay is over.
    /// </summary>
    private bool _skipSyncDelay;

    public EmergencyModel Model => model;

    public string Id => model.StaticModel.Id;

    public eEmergencyState State => model.State;

    public int RemainingPatientsToHeal => model.RemainingPatientsToHeal;

    public float RemainingDuration => model.RemainingDuration;

    public bool Running => State == eEmergencyState.RUNNING;

    public bool RewardsPending => State == eEmergencyState.FINISHED;

    public bool RewardsCollected => State == eEmergencyState.REWARDS_COLLECTED;

    /// <summary>Falls from 1 at the start of the run to 0 at its end.</summary>
    public float Progress => model.RemainingDuration / model.StaticModel.Duration;

    /// <summary>Whether every kind of vehicle that it needs has a bay.</summary>
    public bool CanBeDispatched => _dispatchers.CanDispatchEmergency(this);

    /// <summary>Fixes the rewards and then starts the delay. If they cannot be fixed, the run is over at once.</summary>
    /// <param name="delay">Seconds until the announcement.</param>
    /// <param name="skipSyncDelay">Whether the first frame without a menu will do for it.</param>
    public void RunEmergencyProcess(int delay, bool skipSyncDelay)
    {
        var runId = _runIds.Take();
        // State and id must be set before the rewards are requested, because both callbacks
        // compare them to tell whether the answer still belongs to this run.
        model.State = eEmergencyState.ASSIGNING_PRICES;
        model.UniqueId = runId;
        _skipSyncDelay = skipSyncDelay;
        _rewards.TryAssignRewards(this, OnAssigned, OnFailed);

        // The run may have been stopped or started afresh before the server answers.
        bool IsStillWaiting() => model.UniqueId == runId && State == eEmergencyState.ASSIGNING_PRICES;

        void OnAssigned()
        {
            if (IsStillWaiting())
                StartDelay(delay);
        }

        void OnFailed()
        {
            if (IsStillWaiting())
                model.State = eEmergencyState.REWARDS_COLLECTED;
        }
    }

    public void Tick(float deltaTime)
    {
        // The other states have no clock: they wait for an answer about the rewards, for
        // CollectRewards or for a new run.
        switch (State)
        {
            case eEmergencyState.DELAYED:
                TickDelay(deltaTime);
                break;
            case eEmergencyState.READY when _synchronizer.ShouldStart(Id):
                Start();
                break;
            case eEmergencyState.RUNNING:
                TickRun(deltaTime);
                break;
        }
    }

    public void EndDelay()
    {
        model.State = eEmergencyState.READY;
        _listener.OnEmergencyReady(this);
    }

    /// <summary>
    /// Reached when the time is up, when all clients are served and when the run is stopped.
    /// HealedPatients is kept, so the model can still tell which rewards were reached.
    /// </summary>
    public void FinishEmergency()
    {
        model.RemainingDuration = 0;
        model.State = eEmergencyState.FINISHED;
        _listener.OnEmergencyFinished(this);
    }

    /// <summary>Pays a finished run, once.</summary>
    /// <param name="isLeaving">A VIP then brings the money, since the vault may have no room for it.</param>
    public void CollectRewards(bool isLeaving = false)
    {
        if (!RewardsPending)
            return;

        // Changed before the listener is told, so a second call from within it finds nothing
        // pending and pays nothing.
        model.State = eEmergencyState.REWARDS_COLLECTED;
        _listener.OnEmergencyRewardsCollected(this, isLeaving);
    }

    private void StartDelay(int seconds)
    {
        model.RemainingDelayDuration = seconds;
        // SynchronizeDelay keeps the full length drawn for this run, so that an interrupted
        // countdown can start over from it.
        model.SynchronizeDelay = _dice.Range(
            _globals.GetFloat("EVENTS_SYNCHRONIZE_MIN_DELAY"),
            _globals.GetFloat("EVENTS_SYNCHRONIZE_MAX_DELAY")
        );
        model.RemainingSynchronizeDelay = model.SynchronizeDelay;
        model.State = eEmergencyState.DELAYED;
    }

    private void TickDelay(float deltaTime)
    {
        model.RemainingDelayDuration = Math.Max(0, model.RemainingDelayDuration - deltaTime);
        if (model.RemainingDelayDuration > 0)
            return;

        if (!_synchronizer.ShouldShowStartMessage(Id))
        {
            // The quiet time must pass in one piece. With a SynchronizeDelay of 2, an interruption
            // after 1.5 seconds sets the countdown back to 2.
            model.RemainingSynchronizeDelay = model.SynchronizeDelay;
            return;
        }

        model.RemainingSynchronizeDelay = Math.Max(0, model.RemainingSynchronizeDelay - deltaTime);
        if (_skipSyncDelay || model.RemainingSynchronizeDelay == 0)
            EndDelay();
    }

    /// <summary>
    /// The model still holds the numbers of its last run, so each counter is set anew before the
    /// listener hears of the start.
    /// </summary>
    private void Start()
    {
        model.RemainingDelayDuration = 0;
        model.HealedPatients = 0;
        model.FetchedPatients = 0;
        model.UnassignedPatients = model.StaticModel.PatientsGoal;
        model.RemainingDuration = model.StaticModel.Duration;
        model.State = eEmergencyState.RUNNING;
        _trySendDispatchersTimer = TrySendDispatchersDelay;
        _listener.OnEmergencyStarted(this);
    }

    private void TickRun(float deltaTime)
    {
        model.RemainingDuration = Math.Max(0, model.RemainingDuration - deltaTime);
        // A design without reward goals has a PatientsGoal of 0, so its run ends on the first tick
        // after the start.
        if (model.RemainingDuration == 0 || RemainingPatientsToHeal == 0)
        {
            FinishEmergency();
        }
        else if (_trySendDispatchersTimer > 0)
        {
            // Sending waits for the tick after the timer has run out: with ticks of 0.05 seconds,
            // the third one sends.
            _trySendDispatchersTimer -= deltaTime;
        }
        else
        {
            SendFirstAvailableDispatcher();
            _trySendDispatchersTimer = TrySendDispatchersDelay;
        }
    }

    private void SendFirstAvailableDispatcher()
    {
        // Without a free vehicle the clients stay unassigned, and the next try comes after the
        // timer has run down again.
        if (model.UnassignedPatients <= 0 || _dispatchers.GetFirstAvailableDispatcher() is not { } dispatcher)
            return;

        // The vehicle is offered all waiting clients, but only its Load is taken off. With 10
        // waiting and a Load of 4, the other 6 are left for later vehicles.
        dispatcher.Dispatch(model.UnassignedPatients, model.UniqueId);
        model.UnassignedPatients -= dispatcher.Load;
    }
}
