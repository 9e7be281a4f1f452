namespace Billable.Firm.LiveOps.Emergencies;

/// <summary>The stages of a booster, in order.</summary>
public enum eEmergenciesBoosterState
{
    INACTIVE,
    DELAYED,
    READY,
    ACTIVE,
}

/// <summary>One offer to speed the ambulances up.</summary>
public sealed class EmergenciesBoosterController
{
    public eEmergenciesBoosterState State { get; set; }
    public float BoostBonus { get; set; }
}

/// <summary>Offers a booster while an emergency runs.</summary>
public interface IEmergenciesBoosterSystem
{
    EmergenciesBoosterController? CurrentBooster { get; }

    void Initialize();

    void Dispose();

    void Tick(float deltaTime);
}

/// <inheritdoc/>
// TODO: draw and time boosters. Until then there never is one.
public sealed class EmergenciesBoosterSystem : IEmergenciesBoosterSystem
{
    public EmergenciesBoosterController? CurrentBooster => null;

    public void Initialize() { }

    public void Dispose() { }

    public void Tick(float deltaTime) { }
}
