/*
 * Keeps one booster at a time going while the current emergency runs and has clients left to
 * fetch. Each Tick either drops the booster, makes the next one or advances the present one, so a
 * finished booster is replaced on a later tick, with a new delay. Initialize has to come first,
 * because no booster is made without the definition.
 */
using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Firm.Data.Design;

namespace Billable.Firm.LiveOps.Emergencies;

/// <summary>Offers one booster after another while an emergency still has clients to fetch.</summary>
public interface IEmergenciesBoosterSystem
{
    /// <summary>Only while it is on offer or at work.</summary>
    EmergenciesBoosterController? CurrentBooster { get; }

    void Initialize();

    void Dispose();

    void Tick(float deltaTime);
}

/// <inheritdoc/>
public sealed class EmergenciesBoosterSystem : IEmergenciesBoosterSystem
{
    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly IEmergenciesSystem _emergencies = null!;

    [Inject]
    private readonly IEmergenciesBoosterEventsListener _listener = null!;

    [Inject]
    private readonly Dice _dice = null!;

    private EmergenciesBoosterStaticModel? _definition;
    private EmergenciesBoosterController? _currentBooster;
    private int? _lastEmergencyId;

    /// <summary>
    /// A booster that is still in its delay sits in the field but reads as null here.
    /// </summary>
    public EmergenciesBoosterController? CurrentBooster =>
        _currentBooster is { State: eEmergenciesBoosterState.READY or eEmergenciesBoosterState.ACTIVE } ? _currentBooster : null;

    public void Initialize() => _definition = _design.GetEmergenciesBoosterModel();

    public void Dispose() => _currentBooster = null;

    public void Tick(float deltaTime)
    {
        if (_emergencies.CurrentEmergency is not { Running: true, Model: { RemainingPatientsToFetch: > 0 } emergency })
        {
            // Called even on a DELAYED or READY booster, so that the listener withdraws an offer
            // that is still on screen.
            _currentBooster?.SetInactive();
            _currentBooster = null;
        }
        else if (_currentBooster is null)
        {
            TakeNextBooster(emergency);
        }
        else
        {
            _currentBooster.Tick(deltaTime);
            if (_currentBooster.State == eEmergenciesBoosterState.INACTIVE)
                _currentBooster = null;
        }
    }

    private void TakeNextBooster(EmergencyModel emergency)
    {
        if (_definition is null)
            return;

        // A change of run id marks the first booster, which takes the initial delays: ids 7, 7 and
        // 8 give true, false and true.
        var model = new EmergenciesBoosterModel(_definition) { FirstBooster = emergency.UniqueId != _lastEmergencyId };
        _lastEmergencyId = emergency.UniqueId;
        _currentBooster = new EmergenciesBoosterController(model, _listener, _dice);
        _currentBooster.SetDelayed();
    }
}
