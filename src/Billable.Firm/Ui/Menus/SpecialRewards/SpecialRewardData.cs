namespace Billable.Firm.Ui.Menus.SpecialRewards;

/// <summary>What a skill has gained: a level or a charge.</summary>
public enum eSpecialRewardType
{
    SKILL,
    SKILL_CHARGE,
}

/// <summary>A skill reward that has already been granted.</summary>
/// <param name="ExternalId">The skill's id.</param>
/// <param name="Value">The skill's level, or its most charges, after the reward.</param>
public readonly record struct SpecialRewardData(eSpecialRewardType Type, string ExternalId, int Value)
{
    public bool IsNewSkill => Type == eSpecialRewardType.SKILL && Value == 1;
}
