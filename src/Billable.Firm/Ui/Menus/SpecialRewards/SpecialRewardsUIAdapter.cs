/*
 * Turns a skill reward into the texts and the icon that menus show for it. Each answer about a
 * reward starts by finding its skill by ExternalId; the name and descriptions come from the skill
 * adapter, the rest from the UI text sheet.
 */
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Ui.Menus.Skills;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Menus.SpecialRewards;

/// <summary>Names, pictures and describes a skill reward.</summary>
public sealed class SpecialRewardsUIAdapter(ISkillsSystem skills, UISkillAdapter skillTexts, Localizer texts)
{
    /// <summary>
    /// Throws for an id that the skills system doesn't know, and so do the title, icon and
    /// description built on it.
    /// </summary>
    public SkillController GetSkill(SpecialRewardData reward) =>
        skills.Find(reward.ExternalId) ?? throw new InvalidOperationException($"There is no skill {reward.ExternalId}.");

    public string GetRewardTitle(SpecialRewardData reward) => skillTexts.GetSkillName(GetSkill(reward));

    public string GetRewardSubtitle(SpecialRewardData reward)
    {
        // Order matters: a charge is recognised before IsNewSkill is looked at, and a new skill
        // before a plain level.
        var key = reward switch
        {
            { Type: eSpecialRewardType.SKILL_CHARGE } => "UI_REWARD_CHARGES_UPGRADE_SUBTITLE",
            { IsNewSkill: true } => "UI_REWARD_NEW_SKILL_SUBTITLE",
            { Type: eSpecialRewardType.SKILL } => "UI_REWARD_SKILL_UPGRADE_SUBTITLE",
            _ => "UI_UNKNOWN",
        };
        return texts.Get(key, TextSheets.Ui);
    }

    /// <summary>The tooltip of a skill's level or charge, on a season's track or among an emergency's rewards.</summary>
    public string GetRewardTooltip(eSpecialRewardType type, SkillController skill, bool isGranted = false)
    {
        var isCharge = type == eSpecialRewardType.SKILL_CHARGE;
        // A level still to be won is described as the next one: a skill at 3 gives 4, and one at 0
        // gives 1, which picks the new-skill text. A charge, or a level already granted, describes
        // the present level, but at least 1.
        var level = isCharge || isGranted ? Math.Max(skill.Level, 1) : skill.Level + 1;
        var levelKey = level == 1 ? "UI_PRIZE_TOOLTIP_NEW_SKILL" : "UI_PRIZE_TOOLTIP_SKILL_LEVEL";
        var key = isCharge ? "UI_PRIZE_TOOLTIP_SKILL_CHARGE" : levelKey;
        return texts.Format(key, TextSheets.Ui, skillTexts.GetSkillName(skill), skillTexts.GetSkillDescription(skill, level));
    }

    public Sprite GetRewardIcon(SpecialRewardData reward) => new(GetSkill(reward).Model.StaticModel.PrizeIconName);

    public string GetRewardDescription(SpecialRewardData reward) => skillTexts.GetSkillDescription(GetSkill(reward));
}
