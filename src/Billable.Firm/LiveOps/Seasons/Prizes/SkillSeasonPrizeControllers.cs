using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Ui.Menus.SpecialRewards;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.LiveOps.Seasons.Prizes;

/// <summary>A prize that improves the skill that it names, and is shown in the special-rewards popup.</summary>
public abstract class SkillRelatedSeasonPrizeController(SeasonPrizeModel model) : SeasonPrizeController(model)
{
    [Inject]
    private readonly ISkillsSystem _skills = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    private SpecialRewardData? _granted;

    public override void Grant()
    {
        if (_skills.Find(Model.PrizeId) is { } skill)
            _granted = Improve(skill);
        else
            Log.Error($"Skill not found {Model.PrizeId}");
    }

    public override void Celebrate()
    {
        if (_granted is { } reward)
            _ui.SpecialRewardsMenuController.ShowReward(reward);
    }

    /// <summary>Answers with what the skill has gained, if anything.</summary>
    protected abstract SpecialRewardData? Improve(SkillController skill);
}

/// <summary>A new skill, or its next level. One that is at its top level gains nothing.</summary>
public sealed class SkillSeasonPrizeController(SeasonPrizeModel model) : SkillRelatedSeasonPrizeController(model)
{
    protected override SpecialRewardData? Improve(SkillController skill) =>
        skill.TryLevelUp() ? new SpecialRewardData(eSpecialRewardType.SKILL, skill.Id, skill.Level) : null;
}

/// <summary>One more charge of a skill, for good. It comes full, and unlocks a skill that was locked.</summary>
public sealed class SkillChargesSeasonPrizeController(SeasonPrizeModel model) : SkillRelatedSeasonPrizeController(model)
{
    protected override SpecialRewardData? Improve(SkillController skill)
    {
        skill.TryAddExtraCharges(1);
        skill.Recharge();
        return new SpecialRewardData(eSpecialRewardType.SKILL_CHARGE, skill.Id, skill.Model.MaxCharges);
    }
}
