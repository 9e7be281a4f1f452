using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.Progression.Skills;

namespace Billable.Firm.LiveOps.Seasons.Prizes;

/// <summary>One more charge of a skill, for good. It comes full, and unlocks a skill that was locked.</summary>
public sealed class SkillChargesSeasonPrizeController(SeasonPrizeModel model) : SeasonPrizeController(model)
{
    [Inject]
    private readonly ISkillsSystem _skills = null!;

    [Inject]
    private readonly ISeasonScreens _screens = null!;

    public override void Grant()
    {
        if (_skills.Find(Model.PrizeId) is not { } skill)
        {
            Log.Error($"Skill not found {Model.PrizeId}");
            return;
        }

        skill.TryAddExtraCharges(1);
        skill.Recharge();
    }

    public override void Celebrate()
    {
        if (_skills.Find(Model.PrizeId) is { } skill)
            _screens.ShowSkillReward(skill.Id, isCharge: true, skill.Model.MaxCharges);
    }
}
