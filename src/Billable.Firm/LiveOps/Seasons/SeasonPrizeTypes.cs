namespace Billable.Firm.LiveOps.Seasons;

/// <summary>The types of prize, as the design data spells them.</summary>
public static class ZodSeasonConstants
{
    public const string PRIZE_TYPE_MONEY = "money";
    public const string PRIZE_TYPE_GEMS = "gems";
    public const string PRIZE_TYPE_TOKENS = "teachertoken";
    public const string PRIZE_TYPE_CLUE = "clue";
    public const string PRIZE_TYPE_SKILL = "skill_level";
    public const string PRIZE_TYPE_SKILL_CHARGES = "skill_charge";
}

/// <summary>The types of prize. Each member is the design data's name in upper case.</summary>
public enum ePrizeType
{
    MONEY,
    GEMS,
    SKILL_CHARGE,
    SKILL_LEVEL,
    CLUE,
    TEACHERTOKEN,
}
