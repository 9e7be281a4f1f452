namespace Billable.Firm.Progression.ReputationUpgrades;

/// <summary>What an upgrade improves.</summary>
public enum eReputationUpgradeType
{
    UNKNOWN,
    MARKETING,
    SALARY,
    QUEUE_WAIT_TIME,
    MOVEMENT_SPEED,
    WORK_SPEED,
}

/// <summary>What an upgrade applies to. Procedure and dispatcher types become targets by name.</summary>
public enum eReputationUpgradeTarget
{
    UNKNOWN,
    TRAFFIC,
    DIVORCE,
    HACKING,
    DELIVERY,
    RECEPTION,
    PATIENTS,
    AMBULANCE,
    HELICOPTER,
    GLOBAL,
    ICU,
}
