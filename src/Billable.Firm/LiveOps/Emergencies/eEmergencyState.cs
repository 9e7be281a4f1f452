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
