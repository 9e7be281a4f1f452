namespace Billable.Firm.Progression.Skills;

/// <summary>What a skill does. Types that nothing reads can still be cast, to no effect.</summary>
public enum eSkillType
{
    FASTER_WORKERS,
    PREMIUM_MEDICINE,
    INSTANT_DELIVERY,
    QUICK_ANALYSIS,
    SKILLFUL_TREATMENT,
    LASTING_IMPRESSION,
    ORGANIZED_TRANSPORT,
    LIGHTING_SQUAD,
    SPAWN_CLIENTS,
    DOCUMENTS_EXPRESS,
    PROCESS_ENTIRE_OFFICE,
    DELIVERY_WORKER_CAPACITY,
    GENERATE_DOCUMENTS,
    NO_EMPLOYEES_EXPENSES,
    RARE_DRAFT,
    FASTER_GENERATOR,
    REUSE_OFFICE_DOCUMENTS,
}

/// <summary>How a cast ends: after some uses, after some seconds, or at once.</summary>
public static class SkillsConstants
{
    public const string CHARGES_CONTROLLER_TYPE = "CHARGES";
    public const string TIME_CONTROLLER_TYPE = "TIME";
    public const string INSTANT_CONTROLLER_TYPE = "INSTANT";
}
