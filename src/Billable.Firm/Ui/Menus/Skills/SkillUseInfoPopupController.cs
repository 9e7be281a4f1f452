/*
 * Sells a gem-paid refill of a spent skill. The popup is filled with the skill's id before it is
 * shown, and two callbacks come back from it: one closes it when the cooldown ends, the other
 * starts the payment. The refill itself, its sound and its two analytics events all sit in the
 * callback handed to the purchases service, so none of them happens unless that service calls
 * back.
 */
using Billable.Engine.Tweens;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.LiveOps.Purchases;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Reporting;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Sound;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Services.Audio;

namespace Billable.Firm.Ui.Menus.Skills;

/// <summary>Hears the recharge popup.</summary>
public interface ISkillUseInfoEventsListener
{
    void OnCooldownFinished();

    void OnRechargeButtonPressed(int gemsAmount, string skillId);
}

/// <summary>Opens the recharge popup for a spent skill, and makes the purchase.</summary>
public sealed class SkillUseInfoPopupController(
    PurchasesService purchases,
    ISkillsSystem skills,
    ISoundService sounds,
    IZodAnalyticsService firmAnalytics,
    IAnalyticsProvider analytics,
    ICurrencyService currencies
) : MenuController<SkillUseInfoPopup>, ISkillUseInfoEventsListener
{
    public Sequence Show(string modelId)
    {
        Menu.SetData(modelId);
        return ShowMenu();
    }

    public void OnCooldownFinished() => HideMenu();

    public void OnRechargeButtonPressed(int gemsAmount, string skillId)
    {
        var gems = currencies.GemsController;
        // Being short of gems is only reported here, and the purchase call below is made either
        // way with the same price.
        if (!gems.CanAffordPremiumPrice(gemsAmount))
            analytics.SendEvent(
                new LackHardCoinEvent(LackHardCoinEvent.eLackHardCoinType.RECHARGE_SKILL, skillId, gems.GetPremiumAmount())
            );
        purchases.SpendPremiumCurrency(
            CurrencyService.GEMS_CURRENCY,
            gemsAmount,
            "RechargeSkill",
            skillId,
            () => Recharge(skillId, gemsAmount)
        );
    }

    private void Recharge(string skillId, int gemsAmount)
    {
        var skill = skills.Find(skillId)!;
        // One call is made for each charge the skill can hold, not for each missing one: with a
        // maximum of 3, Recharge runs three times whatever is left.
        for (var i = 0; i < skill.Model.MaxCharges; i++)
            skill.Recharge();
        sounds.PlaySound(ZodSounds.SKILL_RECHARGE);
        firmAnalytics.SendZodEvent(skillId, [AnalyticsConstants.CAT_SKILLS, "Recharge"]);
        analytics.SendEvent(new SpendHardCoinEvent(SpendHardCoinEvent.eSpendHardCoinType.RECHARGE_SKILL, skillId, gemsAmount));
    }
}
