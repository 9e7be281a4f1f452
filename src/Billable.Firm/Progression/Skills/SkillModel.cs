/*
 * Joins a skill's fixed design data with the state that changes in play. SkillController writes
 * the state, while the getters look up the design tables through At, which turns a level into an
 * array index.
 */
namespace Billable.Firm.Progression.Skills;

/// <summary>One skill's level and its stack of charges.</summary>
public sealed class SkillModel(SkillStaticModel staticModel)
{
    public SkillStaticModel StaticModel => staticModel;

    /// <summary>0 while locked.</summary>
    public int Level { get; set; }

    public int Tokens { get; set; }

    public int Charges { get; set; }

    /// <summary>Seconds until the next charge; 0 when no refill runs.</summary>
    public float Cooldown { get; set; }

    public int ExtraCharges { get; set; }

    public bool IsUnlocked => Level > 0;

    /// <summary>
    /// A base of 2 with 1 extra allows 3 charges.
    /// </summary>
    public int MaxCharges => staticModel.BaseMaxCharges + ExtraCharges;

    public int MaxLevel => staticModel.MaxLevel;

    public bool IsAtMaxLevel => Level >= MaxLevel;

    public float Value => GetValue(Level);

    public float Bonus => GetBonus(Level);

    public float GetCooldown(int level) => At(staticModel.Cooldown, level);

    public float GetDuration(int level) => At(staticModel.Duration, level);

    public float GetActivationCost(int level) => At(staticModel.ActivationCost, level);

    public float GetValue(int level) => At(staticModel.Values, level);

    public float GetBonus(int level) => At(staticModel.Bonuses, level);

    /// <summary>
    /// Zero once the skill's current level is the highest, whatever level is asked for. Otherwise
    /// fractions are cut off: 12.9 becomes 12.
    /// </summary>
    public int GetTokens(int level) => IsAtMaxLevel ? 0 : (int)At(staticModel.Prices.FirstOrDefault(), level);

    public bool ShowZoneTypesContains(string zoneType) => staticModel.ShowZoneTypes.Contains(zoneType);

    /// <summary>
    /// Level 1 reads the first entry. Levels past the end use the last one, so level 5 in a table
    /// of three reads the third. Level 0 and a missing or empty table give 0.
    /// </summary>
    private static T At<T>(T[]? perLevel, int level)
        where T : struct =>
        level == 0 || perLevel is not { Length: > 0 } ? default : perLevel[Math.Clamp(level - 1, 0, perLevel.Length - 1)];
}
