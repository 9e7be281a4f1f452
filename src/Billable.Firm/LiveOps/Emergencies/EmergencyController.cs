namespace Billable.Firm.LiveOps.Emergencies;

/// <summary>The stages of an emergency, in order.</summary>
public enum eEmergencyState
{
    UNKNOWN,
    ASSIGNING_PRICES,
    DELAYED,
    READY,
    RUNNING,
    FINISHED,
    REWARDS_COLLECTED,
}

/// <summary>One emergency, from its announcement to its rewards.</summary>
// TODO: move through the stages and dispatch the ambulances.
public sealed class EmergencyController(EmergencyModel model)
{
    public EmergencyModel Model => model;
    public eEmergencyState State => eEmergencyState.UNKNOWN;
    public bool RewardsPending => State == eEmergencyState.FINISHED;
}
