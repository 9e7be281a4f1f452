/*
 * Shows a won charge as a sum under the skill's card; the base class handles the fading and calls
 * in here for the text and the entrance.
 */
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.SpecialRewards;

/// <summary>The charges that a skill had, plus the one it has won.</summary>
public sealed class SpecialRewardMenuSkillChargeContent : SpecialRewardMenuContent
{
    private readonly Label _charges = Number().Centered();

    public static SpecialRewardMenuSkillChargeContent Build()
    {
        var content = new SpecialRewardMenuSkillChargeContent();
        return Card(Lines(Caption("UI_REWARD_CHARGES").Centered(), content._charges)).As(content);
    }

    /// <summary>
    /// The one that was won is taken off the skill's maximum and written apart, so a maximum of 3
    /// reads "2 + 1".
    /// </summary>
    protected override void SetPrizeDataInternal() => _charges.Text = $"{Rewards.GetSkill(Prize).Model.MaxCharges - 1} + 1";

    protected override Sequence ShowInternal() => PopIn();
}
