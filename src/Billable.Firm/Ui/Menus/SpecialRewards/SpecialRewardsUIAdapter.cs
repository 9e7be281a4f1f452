using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Ui.Menus.Skills;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Menus.SpecialRewards;

/// <summary>Names, pictures and describes a skill reward.</summary>
public sealed class SpecialRewardsUIAdapter
{
    [Inject]
    private readonly ISkillsSystem _skills = null!;

    [Inject]
    private readonly UISkillAdapter _skillTexts = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    public SkillController GetSkill(SpecialRewardData reward) =>
        _skills.Find(reward.ExternalId) ?? throw new InvalidOperationException($"There is no skill {reward.ExternalId}.");

    public string GetRewardTitle(SpecialRewardData reward) => _skillTexts.GetSkillName(GetSkill(reward));

    public string GetRewardSubtitle(SpecialRewardData reward)
    {
        var key = reward switch
        {
            { Type: eSpecialRewardType.SKILL_CHARGE } => "UI_REWARD_CHARGES_UPGRADE_SUBTITLE",
            { IsNewSkill: true } => "UI_REWARD_NEW_SKILL_SUBTITLE",
            { Type: eSpecialRewardType.SKILL } => "UI_REWARD_SKILL_UPGRADE_SUBTITLE",
            _ => "UI_UNKNOWN",
        };
        return _texts.Get(key, TextSheets.Ui);
    }

    public Sprite GetRewardIcon(SpecialRewardData reward) => new(GetSkill(reward).Model.StaticModel.PrizeIconName);

    public string GetRewardDescription(SpecialRewardData reward) => _skillTexts.GetSkillDescription(GetSkill(reward));
}
