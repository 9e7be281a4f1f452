/*
 * Keeps one controller for each emergency of the design and ticks at most one of them, the one
 * held in Drawn. Initialize must come first, since it fills the table that Find, loading and
 * drawing read; LoadPersistentModel then marks the one-offs already won. From there Tick drives
 * the cycle: it passes time to the drawn emergency, drops it once its rewards are collected, and
 * on a later tick draws the next from the selected group. StartEmergency, StopEmergency and
 * ForceEmergencyCreation step into that cycle from outside.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Firm.Progression.Prestige;
using Billable.Framework.Core.Utilities;

namespace Billable.Firm.LiveOps.Emergencies;

/// <summary>Draws one emergency after another, and remembers the one-offs that have been won.</summary>
public interface IEmergenciesSystem
{
    /// <summary>Only while it runs or waits to be collected.</summary>
    EmergencyController? CurrentEmergency { get; }

    /// <summary>From its announcement until its time is up.</summary>
    bool IsEmergencyUnderWay { get; }

    void Initialize();

    void Dispose();

    void Tick(float deltaTime);

    EmergencyController? Find(string emergencyId);

    void LoadPersistentModel(EmergenciesPersistentModel persistentModel);

    EmergenciesPersistentModel GeneratePersistentModel();

    bool CanServeEmergencies();

    /// <summary>Drops the current one unpaid, and announces this one as soon as no menu is open.</summary>
    void StartEmergency(string id);

    /// <summary>Ends the current one. Its rewards are lost.</summary>
    void StopEmergency();
}

/// <inheritdoc/>
public sealed class EmergenciesSystem : IEmergenciesSystem
{
    /// <summary>
    /// Seconds of delay for the emergency that a reminder has announced, used in place of the
    /// group's random delay.
    /// </summary>
    private const int OfflineEmergencyDelay = 5;

    // Without a pause, a server that is down would be called again on every frame.
    private const float SecondsBetweenDraws = 10;

    [Inject]
    private readonly Injector _injector = null!;

    [Inject]
    private readonly IEmergenciesStaticProvider _statics = null!;

    [Inject]
    private readonly IEmergenciesGroupSelector _groups = null!;

    [Inject]
    private readonly IEmergenciesSynchronizer _synchronizer = null!;

    [Inject]
    private readonly IEmergenciesRewardsService _rewards = null!;

    [Inject]
    private readonly IDiseaseSelector _diseases = null!;

    [Inject]
    private readonly IPrestigeService _prestige = null!;

    [Inject]
    private readonly OfflineEmergenciesService _offline = null!;

    [Inject]
    private readonly Dice _dice = null!;

    private readonly OrderedDictionary<string, EmergencyController> _emergencies = [];
    /// <summary>
    /// Adds the group's InitialDelay to the random delay until the first emergency runs, whichever
    /// way that one was started.
    /// </summary>
    private bool _firstEmergencyOfSession;
    /// <summary>
    /// Stays set through a draw that finds nothing, so the short delay is kept for the next try;
    /// Run clears it.
    /// </summary>
    private bool _isOfflineEmergencyDue;
    private float _secondsToNextDraw;

    /// <summary>The emergency that was drawn last, also before it has been announced.</summary>
    public EmergencyController? Drawn { get; private set; }

    /// <summary>
    /// Null while the rewards are being fixed, during the delay and while READY, although Drawn is
    /// already set then.
    /// </summary>
    public EmergencyController? CurrentEmergency => Drawn is { Running: true } or { RewardsPending: true } ? Drawn : null;

    public bool IsEmergencyUnderWay => Drawn is { State: eEmergencyState.READY or eEmergencyState.RUNNING };

    public void Initialize()
    {
        _emergencies.Clear();
        foreach (var definition in _statics.GetEmergencyStatics())
            _emergencies[definition.Id] = CreateController(definition);

        _firstEmergencyOfSession = true;
        _secondsToNextDraw = 0;

        // It is drawn later: until the save is loaded, nobody knows which one-offs have been won.
        _isOfflineEmergencyDue = _offline.GetOfflineEmergencyState() == eOfflineEmergencyState.ONGOING;
        _offline.ClearNotification();
    }

    public void Dispose() => Drawn = null;

    public void Tick(float deltaTime)
    {
        if (!_synchronizer.ShouldTick(Drawn?.Id))
            return;

        // Counts down during a run too, so the pause is only felt when a run ends within ten
        // seconds of its draw, as when its rewards could not be fixed.
        _secondsToNextDraw = Math.Max(0, _secondsToNextDraw - deltaTime);
        if (Drawn is not null)
        {
            Drawn.Tick(deltaTime);
            // Asks Drawn again, since a listener called during the tick may have stopped or
            // replaced the emergency.
            if (Drawn is { RewardsCollected: true })
                Drawn = null;
        }
        // A new draw would replace the server's ticket, which a claim that is retried still needs.
        else if (_secondsToNextDraw == 0 && !_rewards.IsClaiming && CanServeEmergencies())
        {
            RunNextEmergency(_isOfflineEmergencyDue ? OfflineEmergencyDelay : null);
        }
    }

    public EmergencyController? Find(string emergencyId) => _emergencies.GetValueOrDefault(emergencyId);

    public void LoadPersistentModel(EmergenciesPersistentModel persistentModel)
    {
        // Ids that the design does not have are skipped. Flags are only set here, never cleared;
        // Initialize clears them by building new models.
        foreach (var id in persistentModel.FullyCollectedEmergencies)
            Find(id)?.Model.IsFullyCollected = true;
    }

    public EmergenciesPersistentModel GeneratePersistentModel() =>
        new()
        {
            FullyCollectedEmergencies =
            [
                .. _emergencies.Values.Where(emergency => emergency.Model.IsFullyCollected).Select(emergency => emergency.Id),
            ],
        };

    public bool CanServeEmergencies() => _synchronizer.CanPrepareNewEmergency();

    public void StartEmergency(string id)
    {
        // Marking the old run as collected also makes it ignore a late answer about its rewards.
        // This happens even if the new id is unknown, and then nothing is drawn.
        Drawn?.Model.State = eEmergencyState.REWARDS_COLLECTED;
        Drawn = null;
        if (Find(id) is { } emergency)
            Run(emergency, delay: 0, skipSyncDelay: true);
    }

    public void StopEmergency()
    {
        // Cleared first: listeners that hear of the end would otherwise offer its prizes.
        var stopped = Drawn;
        Drawn = null;
        stopped?.FinishEmergency();
    }

    /// <summary>Announces the waiting emergency now, or draws one without a delay.</summary>
    public void ForceEmergencyCreation()
    {
        // Zero replaces the group's delay, but the wait for a stretch without menus still applies.
        // An emergency in any state other than DELAYED is left alone.
        if (Drawn is null)
            RunNextEmergency(0);
        else if (Drawn.State == eEmergencyState.DELAYED)
            Drawn.EndDelay();
        else
            Log.Info("Can't create a new emergency because one is running.");
    }

    private EmergencyController CreateController(EmergencyStaticModel definition)
    {
        var rewards = _statics
            .GetRewardsForEmergency(definition.Id)
            .Select(reward => new EmergencyRewardModel(reward, definition));
        // The rewards go in as a finished list, because the model works out its lowest goal from
        // them while it is being constructed.
        var model = _injector.Inject(new EmergencyModel(definition, [.. rewards]));
        return _injector.Inject(new EmergencyController(model));
    }

    private void RunNextEmergency(int? delay)
    {
        // Set before the outcome is known, so that a draw without a group or a candidate also
        // waits ten seconds before the next try.
        _secondsToNextDraw = SecondsBetweenDraws;
        if (_groups.SelectGroup() is not { } group)
            Log.Error("Unable to find emergencies group to select next emergency.");
        else if (TryPickNextEmergency(group) is { } emergency)
            Run(emergency, delay ?? CalculateRandomDelay(group), skipSyncDelay: false);
    }

    private void Run(EmergencyController emergency, int delay, bool skipSyncDelay)
    {
        Drawn = emergency;
        _firstEmergencyOfSession = false;
        _isOfflineEmergencyDue = false;
        emergency.RunEmergencyProcess(delay, skipSyncDelay);
    }

    /// <summary>
    /// A draw of 90 with an InitialDelay of 30 gives 120 seconds for the first emergency and 90 for
    /// later ones. Run clears the flag only after this has been worked out.
    /// </summary>
    private int CalculateRandomDelay(EmergenciesGroupStaticModel group) =>
        _dice.Range(group.MinDelay, group.MaxDelay) + (_firstEmergencyOfSession ? group.InitialDelay : 0);

    private EmergencyController? TryPickNextEmergency(EmergenciesGroupStaticModel group)
    {
        var stars = _prestige.CurrentPrestige;
        var diseases = _diseases.GetAvailableDiseases();
        // OfType drops the nulls that Find returns for ids in the group without a definition.
        var possible = group
            .Emergencies.Select(Find)
            .OfType<EmergencyController>()
            .Where(emergency => diseases.Contains(emergency.Model.Disease) && !emergency.Model.HasLockedRewards())
            .ToList();
        // The stars decide only on the repeatable ones, all together; a one-off counts until it
        // has been won, whatever the stars.
        var candidates = possible.FindAll(emergency =>
            emergency.Model.StaticModel.Repeatable ? group.Suits(stars) : emergency.Model.IsOpenOneOff
        );
        if (candidates.Count == 0)
        {
            Log.Info($"No available emergencies for prestige {stars}. Check excels. Picking random.");
            // The fallback may bring back a one-off already won or repeatables that do not suit
            // the stars, but never a missing disease or a locked skill.
            candidates = possible;
        }

        // The weights must keep the order of the candidates, since the index drawn from them is
        // used on that list. An index outside the list, as any is when it is empty, gives null and
        // no run.
        var weights = candidates.ConvertAll(emergency => group.GetEmergencyWeight(emergency.Id));
        return candidates.ElementAtOrDefault(_dice.GetRandomIndexUsingWeightArray(weights));
    }
}
