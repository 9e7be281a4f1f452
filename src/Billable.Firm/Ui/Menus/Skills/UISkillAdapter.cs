/*
 * Turns skill data into what the screens show: localised names and descriptions, icons, progress
 * strings and filtered or sorted lists. It keeps no state of its own, so each call reads the
 * skills system again and the answers follow unlocks, levels and tokens as they change. It also
 * casts a skill, by looking for a built room that fits and passing that room to the skill.
 */
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Rooms;
using Billable.Framework.Ui.Assets;
using Billable.Framework.Ui.Formatting;
using Billable.Modules.Zones;

namespace Billable.Firm.Ui.Menus.Skills;

/// <summary>Names, describes and lists skills for the screens.</summary>
public sealed class UISkillAdapter(ISkillsSystem skills, IAssetProvider assets, IZonesSystem zones, Localizer texts)
{
    public const string SKILLS_SHEET = "SKILLS";

    public static string GetSkillNameKey(SkillController skill) => $"SK_{skill.Model.StaticModel.LocalizationKey}_NAME";

    public string GetSkillName(SkillController skill) => texts.Get(GetSkillNameKey(skill), SKILLS_SHEET);

    /// <param name="level">Below 0 for the skill's own.</param>
    public string GetSkillDescription(SkillController skill, int level = -1)
    {
        // Level 0 counts as a real request; only a negative one falls back to the skill's own
        // level.
        level = level < 0 ? skill.Level : level;
        var bonus = skill.Model.GetBonus(level);
        // The braces are part of each match, so replacing {bonus} leaves {bonus%} alone. A bonus
        // of 0.25 puts 25 in place of {bonus%}, and the int casts drop fractions, so 12.9 seconds
        // reads 12.
        return texts
            .Get($"SK_{skill.Model.StaticModel.LocalizationKey}_DESC", SKILLS_SHEET)
            .Replace("{seconds}", $"{(int)skill.Model.GetDuration(level)}", StringComparison.Ordinal)
            .Replace("{uses}", $"{(int)skill.Model.GetValue(level)}", StringComparison.Ordinal)
            .Replace("{bonus}", bonus.ToDotSeparated("N0"), StringComparison.Ordinal)
            .Replace("{bonus%}", (bonus * 100).ToDotSeparated("N0"), StringComparison.Ordinal);
    }

    public Sprite? GetSkillIcon(SkillController skill) => assets.ProvideResourceByName<Sprite>(skill.Model.StaticModel.IconName);

    public List<SkillController> GetSkillsWithModelsForZone(string showZoneType) =>
        skills.Find(skill => skill.Model.IsUnlocked && skill.Model.ShowZoneTypesContains(showZoneType));

    public IReadOnlyList<SkillController> GetAllSkills() => skills.Skills;

    /// <summary>
    /// False sorts before true, hence the negation. OrderBy is stable, so skills keep their usual
    /// order within the unlocked and the locked group.
    /// </summary>
    public List<SkillController> GetAllSkillsUnlockedFirst() => [.. skills.Skills.OrderBy(skill => !skill.Model.IsUnlocked)];

    /// <summary>Casts on the first built room of the skill's procedure, if there is one.</summary>
    public bool TryActivateSkill(SkillController skill) =>
        zones.FindFirst<ZodZoneController>(zone =>
            zone.IsBuilt && zone.ZodModel.ZodStaticModel.ProcedureType == skill.Model.StaticModel.ProcedureAffected
        )
            is { } room
        && skill.TryActivate(room.Model.Template.Id, room.ZoneType);

    public bool ShouldShowSkillWidget(string? showZoneType) =>
        showZoneType is not null && GetSkillsWithModelsForZone(showZoneType).Count > 0;

    public string GetSkillsObtainedString() => $"{skills.Skills.Count(skill => skill.Model.IsUnlocked)}/{skills.Skills.Count}";

    public static bool ShouldShowTimeIcon(SkillController? skill) =>
        skill?.Model.StaticModel.ControllerType == SkillsConstants.TIME_CONTROLLER_TYPE;

    /// <summary>What the card of a running skill says. None of the firm's skills has anything to say there.</summary>
    public static string GetActiveString(SkillController? skill) => "";

    /// <summary>
    /// At the top level the tokens stand on both sides, as in 12/12, so no price is looked up for a
    /// level past the last.
    /// </summary>
    public static string GetSkillTokenProgressString(SkillController skill) =>
        $"{skill.Tokens}/{(skill.Model.IsAtMaxLevel ? skill.Tokens : NextLevelTokens(skill))}";

    /// <summary>
    /// A next-level price of 0 or less counts as complete and gives 1. The cast comes before the
    /// division, so 3 tokens of 4 give 0.75 and not 0. The result is not capped: 6 of 4 gives 1.5.
    /// </summary>
    public static float GetSkillTokenProgressPercentage(SkillController skill) =>
        NextLevelTokens(skill) is > 0 and var price ? (float)skill.Tokens / price : 1;

    private static int NextLevelTokens(SkillController skill) => skill.Model.GetTokens(skill.Level + 1);
}
