/*
 * Levels up the skill that the prize names, then shows the level reached. Grant has to run before
 * Celebrate on the same instance, because the level is handed over in a field.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.Progression.Skills;

namespace Billable.Firm.LiveOps.Seasons.Prizes;

/// <summary>A new skill, or its next level. One that is at its top level gains nothing.</summary>
public sealed class SkillSeasonPrizeController(SeasonPrizeModel model) : SeasonPrizeController(model)
{
    [Inject]
    private readonly ISkillsSystem _skills = null!;

    [Inject]
    private readonly ISeasonScreens _screens = null!;

    /// <summary>
    /// Stays null if the skill is unknown or could not level up, and Celebrate then shows nothing.
    /// </summary>
    private int? _levelWon;

    public override void Grant()
    {
        if (_skills.Find(Model.PrizeId) is { } skill)
            _levelWon = skill.TryLevelUp() ? skill.Level : null;
        else
            Log.Error($"Skill not found {Model.PrizeId}");
    }

    public override void Celebrate()
    {
        if (_levelWon is { } level)
            _screens.ShowSkillReward(Model.PrizeId, isCharge: false, level);
    }
}
