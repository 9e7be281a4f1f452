/*
 * Takes one investigation from locked, through in progress, to unlocked, keeping all its state in
 * the model. StartInvestigation checks the requirements, takes the price and sets the timer; Tick
 * runs the timer down and FinishInvestigation unlocks it and adds its bonus. Each change of state
 * is reported to the listener after the model is updated. Saving and loading copy the state
 * without telling the listener.
 */
using Billable.Engine.Injection;
using Billable.Firm.Progression.Bonuses;
using Billable.Framework.Core.Utilities;

namespace Billable.Firm.Progression.Investigations;

/// <summary>Starts, runs and finishes one investigation. How many may run at once is for its callers to limit.</summary>
public sealed class InvestigationController(InvestigationModel model)
{
    [Inject]
    private readonly IInvestigationRequirementsService _requirements = null!;

    [Inject]
    private readonly InvestigationEventsListener _listener = null!;

    [Inject]
    private readonly ZodBonusesService _bonuses = null!;

    [Inject]
    private readonly BonusesSystem _counters = null!;

    /// <summary>
    /// Filled from outside through AddParent. The check for unlocked parents goes by the ids in the
    /// static row, not by this list.
    /// </summary>
    private readonly List<InvestigationController> _parents = [];

    public InvestigationModel Model => model;

    public IReadOnlyList<InvestigationController> Parents => _parents;

    private InvestigationStaticModel Row => model.StaticModel;

    public void AddParent(InvestigationController parent) => _parents.Add(parent);

    public void Tick(float deltaTime)
    {
        if (!model.IsPaused)
            ForceTick(deltaTime);
    }

    /// <summary>Advances it even while it is paused.</summary>
    public void ForceTick(float deltaTime)
    {
        if (!model.InProgress)
            return;

        // With 0.5 left, a tick of 1 finishes it at once, and the time left stays at -0.5.
        model.UnlockTimeLeft -= deltaTime;
        if (model.UnlockTimeLeft <= 0)
            FinishInvestigation();
    }

    /// <summary>
    /// The state is tested first, so a running or finished investigation is refused without asking
    /// the requirements service. This only checks; nothing is paid.
    /// </summary>
    public bool CanBeInvestigated() =>
        model is { IsUnlocked: false, InProgress: false }
        && _requirements.AreParentInvestigationsUnlocked(Row.ParentIds)
        && _requirements.AreZonesDependenciesMet(Row.ZonesRequired)
        && _requirements.IsReputationDependencyMet(Row.RequiredReputationLevel)
        && _requirements.CanAffordPrice(GetUnlockCost());

    public double GetUnlockCost() => Row.UnlockCost * GetInvestigationPricingMultiplier().Widen();

    public void StartInvestigation()
    {
        // Payment is tried only after every requirement holds. If either step fails, the model
        // stays as it was and the listener hears nothing.
        if (!CanBeInvestigated() || !_requirements.TryPayPrice(GetUnlockCost(), model.Id))
            return;
        // Pausing does not check for progress, so the flag may be set from before; left set, it
        // would stop Tick from advancing the new run.
        model.IsPaused = false;
        model.InProgress = true;
        model.UnlockTimeLeft = Row.UnlockTime;
        _listener.OnInvestigationStarted(this);
    }

    public void PauseInvestigation()
    {
        model.IsPaused = true;
        _listener.OnInvestigationPaused(this);
    }

    public void ResumeInvestigation()
    {
        model.IsPaused = false;
        _listener.OnInvestigationResumed(this);
    }

    /// <summary>
    /// Also ends an investigation whose time is not up; the time left is kept as it stands.
    /// </summary>
    public void FinishInvestigation()
    {
        // Its time may have run out while the server was taking the gems for finishing it at once.
        if (model.IsUnlocked)
            return;
        model.IsUnlocked = true;
        model.InProgress = false;
        // Before the listener, whose save must hold the bonus too: loading never applies it again.
        ApplyInvestigationBonus();
        _listener.OnInvestigationFinished(this);
    }

    public InvestigationPersistentModel GeneratePersistentData() =>
        new()
        {
            Id = model.Id,
            IsUnlocked = model.IsUnlocked,
            UnlockTimeLeft = model.UnlockTimeLeft,
            InProgress = model.InProgress,
            IsPaused = model.IsPaused,
        };

    /// <summary>
    /// Restores the time left as saved; time passed since the save is not taken off here.
    /// </summary>
    public void LoadPersistentData(InvestigationPersistentModel record)
    {
        model.IsUnlocked = record.IsUnlocked;
        model.InProgress = record.InProgress;
        model.UnlockTimeLeft = record.UnlockTimeLeft;
        model.IsPaused = record.IsPaused;
    }

    /// <summary>
    /// Economy research is charged in full; for the other types a discount of 0.25 gives a factor
    /// of 0.75.
    /// </summary>
    private float GetInvestigationPricingMultiplier() =>
        Row.Type == eInvestigationType.ECONOMY ? 1 : 1 - _bonuses.GetInvestigationDiscountBonus();

    private void ApplyInvestigationBonus()
    {
        // An investigation without a statistic id unlocks without adding to a counter. The bonus
        // counts for the whole firm, whichever statistic it is.
        if (!string.IsNullOrEmpty(Row.StatisticId))
            _counters.AddToBonus(BonusesSystem.GetBonusName(Row.StatisticId, eBonusesType.GLOBAL), Row.StatisticValue);
    }
}
