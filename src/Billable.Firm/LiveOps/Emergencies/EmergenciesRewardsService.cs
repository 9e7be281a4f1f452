/*
 * Works out what an emergency's rewards are worth when it is drawn, and pays them when it is
 * collected. TryAssignRewards has to come first: it fixes the money base, picks the spin and has
 * the server reserve gems, and ApplyRewards later pays from those cached values. Money, skills and
 * season points are granted at once, while gems and tokens are flown in only when their claims
 * succeed. The cached values are held once for the whole service, not for each emergency.
 */
using System.Numerics;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Firm.Data.Design;
using Billable.Firm.Data.Globals;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.People.Lawyers.Gacha;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Progression.Prestige;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Progression.Vips;
using Billable.Firm.Reporting;
using Billable.Firm.Ui.Hud.FlyingResources;
using Billable.Firm.Ui.Menus.SpecialRewards;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Core.Utilities;
using Billable.Framework.Server;
using Billable.Framework.Services.Analytics;

namespace Billable.Firm.LiveOps.Emergencies;

/// <summary>Fixes what an emergency is worth when it is drawn, and pays that when it is collected.</summary>
public interface IEmergenciesRewardsService
{
    /// <summary>What money rewards are shares of, fixed when the run was drawn.</summary>
    float CachedMoneyCapacity { get; }

    float CachedGemsReward { get; }

    /// <summary>The spin that pays the run's tokens, if the design has one.</summary>
    ZodGachaSpinStaticModel? CachedSpinReward { get; }

    /// <summary>Whether a claim of gems or tokens still waits for its reply.</summary>
    bool IsClaiming { get; }

    void TryAssignRewards(EmergencyController emergency, Action onClaimSuccesful, Action onClaimFailed);

    /// <summary>The money that collecting would pay now.</summary>
    double GetMoneyReward(EmergencyController emergency);

    /// <summary>What one reward of money would pay now.</summary>
    double GetMoneyReward(EmergencyRewardStaticModel reward);

    void ApplyRewards(EmergencyController emergency, bool isLeaving);
}

/// <inheritdoc/>
public sealed class EmergenciesRewardsService : IEmergenciesRewardsService
{
    private const string AnalyticsItemType = "EmergencyReward";

    [Inject]
    private readonly IResourcesEffectsService _effects = null!;

    [Inject]
    private readonly ICurrencyService _currencies = null!;

    [Inject]
    private readonly CallFactory _calls = null!;

    [Inject]
    private readonly ISkillsSystem _skills = null!;

    [Inject]
    private readonly ZodBonusesService _bonuses = null!;

    [Inject]
    private readonly ZodGachaSpinSystem _spins = null!;

    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly CurrencyAnalyticsService _currencyAnalytics = null!;

    [Inject]
    private readonly IAnalyticsProvider _analytics = null!;

    [Inject]
    private readonly ISeasonsSystem _seasons = null!;

    [Inject]
    private readonly IPrestigeRankProvider _ranks = null!;

    [Inject]
    private readonly IGlobalsSystem _globals = null!;

    [Inject]
    private readonly ZodVipService _vips = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly Dice _dice = null!;

    /// <summary>
    /// Goes up when a claim of gems or tokens is sent and down in its success or failure reply, so
    /// IsClaiming stays true until the last of them has answered.
    /// </summary>
    private int _claimsInFlight;

    public float CachedMoneyCapacity
    {
        get
        {
            // Zero means not fixed yet, so a read before the first draw fixes the capacity at that
            // moment. While the capacity itself works out as 0, each read computes it again.
            if (field == 0)
                field = MoneyCapacity;
            return field;
        }
        private set;
    }

    public float CachedGemsReward { get; private set; }

    public ZodGachaSpinStaticModel? CachedSpinReward { get; private set; }

    public bool IsClaiming => _claimsInFlight > 0;

    private float MoneyCapacity
    {
        get
        {
            // A vault costs little beside what it holds, so it can be far ahead of the fees. A VIP's amount grows as they do.
            var vault = _currencies.MoneyController.CapacityService.CurrencyCapacity;
            // Without a current rank the amount is 0, and so is the VIP limit below.
            var vip = _ranks.GetCurrentPrestigeRankStaticModel()?.VipAmount ?? 0;
            // The smaller limit wins: a vault of 1000, a VIP amount of 50 and a factor of 10 give
            // 500.
            return (float)Math.Min(vault, vip * _globals.GetFloat("EMERGENCY_VAULT_IN_VIPS"));
        }
    }

    public void TryAssignRewards(EmergencyController emergency, Action onClaimSuccesful, Action onClaimFailed)
    {
        var kinds = emergency.Model.Rewards.Select(reward => reward.StaticModel.Resource).ToList();
        // Fixed anew at each draw, so a vault or rank that grows during the run does not change
        // its base. The profits bonus is not fixed, and is read whenever the money is worked out.
        CachedMoneyCapacity = MoneyCapacity;
        // Spins without a positive weight cannot be picked. A run without tokens leaves the last
        // spin in place, and ApplyRewards does not read it for such a run.
        if (kinds.Contains(eEmergencyRewardType.TOKENS))
            CachedSpinReward = _dice.PickByWeight([.. _design.Spins.Values.Where(spin => spin.Weight > 0)], spin => spin.Weight);

        // Without gems there is nothing to reserve, so success is reported before this method
        // returns. With gems, the reply to the call decides which callback runs.
        if (kinds.Contains(eEmergencyRewardType.GEMS))
            ReserveGems(onClaimSuccesful, onClaimFailed);
        else
            onClaimSuccesful();
    }

    public double GetMoneyReward(EmergencyController emergency) =>
        emergency
            .Model.UnlockedRewards.Where(reward => reward.StaticModel.Resource == eEmergencyRewardType.MONEY)
            .Sum(reward => GetMoneyReward(reward.StaticModel));

    /// <summary>
    /// A share of the cached capacity, raised by the profits bonus: a capacity of 500, a value of
    /// 0.2 and a bonus of 0.5 give 500 * 0.2 * 1.5 = 150.
    /// </summary>
    public double GetMoneyReward(EmergencyRewardStaticModel reward) =>
        CachedMoneyCapacity.Widen() * reward.Value.Widen() * (1 + _bonuses.GetGlobalProfitsBonus()).Widen();

    public void ApplyRewards(EmergencyController emergency, bool isLeaving)
    {
        // Not left to the server's reply: after a failed claim the one-off would come again, and pay its money and skill twice.
        TrySetAsFullyCollected(emergency);

        // Money has no case here because its rewards are summed and paid once, after the loop.
        // Tokens without a cached spin match no case and pay nothing.
        foreach (var reward in emergency.Model.UnlockedRewards)
        {
            switch (reward.StaticModel.Resource)
            {
                case eEmergencyRewardType.GEMS:
                    ClaimGems(emergency);
                    break;
                case eEmergencyRewardType.TOKENS when CachedSpinReward is { } spin:
                    ClaimTokens(emergency, spin);
                    break;
                case eEmergencyRewardType.SKILL or eEmergencyRewardType.SKILL_CHARGE:
                    GrantSkill(reward.StaticModel);
                    break;
                case eEmergencyRewardType.SEASON_POINTS:
                    GrantSeasonPoints((int)reward.StaticModel.Value);
                    break;
            }
        }

        var money = GetMoneyReward(emergency);
        // On leaving, the money is handed to the VIP service, even when it is 0. Otherwise it
        // flies in as currency, and an amount of 0 is skipped.
        if (isLeaving)
            _vips.BringBack(money);
        else if (money > 0)
            Fly(eResourceType.MONEY, money);
    }

    private static void TrySetAsFullyCollected(EmergencyController emergency)
    {
        // A one-off with clients left to heal stays unmarked, and a repeatable emergency is not
        // marked at all.
        if (!emergency.Model.StaticModel.Repeatable && emergency.RemainingPatientsToHeal == 0)
            emergency.Model.IsFullyCollected = true;
    }

    private void ReserveGems(Action onReserved, Action onFailed)
    {
        var call = _calls.Create<CallEmergencyReserveGems>();
        call.Call(_ => Answer(call.PrizeGems, onReserved), _ => Answer(0, onFailed));

        // Sets the amount before it calls back, so that the callback already reads this run's
        // gems. A failure sets 0, which clears what an earlier draw left.
        void Answer(float gems, Action goOn)
        {
            CachedGemsReward = gems;
            goOn();
        }
    }

    private void ClaimGems(EmergencyController emergency)
    {
        // Copied before the claim is sent, so that a new draw made while the reply is on its way
        // does not change what is paid here.
        var gems = CachedGemsReward;
        _claimsInFlight++;
        _calls.Create<CallEmergencyClaimGems>().Call(OnClaimed, _ => _claimsInFlight--);

        void OnClaimed(CallBase reply)
        {
            _claimsInFlight--;
            // The event takes whole gems, while the payment below keeps the fraction. MathF.Round
            // takes halves to the even number, so 2.5 is reported as 2.
            _analytics.SendEvent(
                new GainHardCoinEvent(GainHardCoinEvent.eGainHardCoinType.EMERGENCY_REWARD, emergency.Id, (int)MathF.Round(gems))
            );
            OnPaid(emergency, eResourceType.GEMS, gems, CurrencyService.GEMS_CURRENCY);
        }
    }

    private void ClaimTokens(EmergencyController emergency, ZodGachaSpinStaticModel spin)
    {
        _claimsInFlight++;
        _spins.LaunchLawyerSpin(spin.Id, OnSpun, _ => _claimsInFlight--, handleResponse: false);

        void OnSpun(LawyerGachaPrizeModel[] prizes, string spinId)
        {
            _claimsInFlight--;
            // The amount is the spin's expected value, not a count of the prizes in the reply.
            OnPaid(emergency, eResourceType.TOKENS, spin.ExpectedValue, CurrencyService.TOKENS_CURRENCY);
        }
    }

    /// <summary>
    /// Reached only from a successful reply, so a failed claim neither flies anything in nor
    /// reports a gain.
    /// </summary>
    private void OnPaid(EmergencyController emergency, eResourceType type, float amount, string currency)
    {
        Fly(type, amount);
        _currencyAnalytics.SendEvent(ResourceEvent.EType.Addition, AnalyticsItemType, emergency.Id, amount, currency);
    }

    private void GrantSkill(EmergencyRewardStaticModel reward)
    {
        // An unknown skill is logged and grants nothing. The celebration depends on the Try call
        // returning true, so a skill that refuses the level or the charge passes in silence.
        if (_skills.Find(reward.ExternalId) is not { } skill)
            Log.Error($"Skill not found {reward.ExternalId}");
        else if (reward.Resource == eEmergencyRewardType.SKILL && skill.TryLevelUp())
            Celebrate(new SpecialRewardData(eSpecialRewardType.SKILL, skill.Id, skill.Level));
        else if (reward.Resource == eEmergencyRewardType.SKILL_CHARGE && skill.TryAddExtraCharges(1))
            Celebrate(new SpecialRewardData(eSpecialRewardType.SKILL_CHARGE, skill.Id, skill.Model.MaxCharges));
    }

    private void Celebrate(SpecialRewardData reward) => _ui.SpecialRewardsMenuController.ShowReward(reward);

    private void GrantSeasonPoints(int points)
    {
        // Outside an active season the points are dropped, with neither an effect nor an error.
        if (_seasons is not { IsSeasonActive: true, CurrentSeason: { } season })
            return;

        _effects.ShowCurrencyExplosion(eResourceType.SEASON_POINTS);
        season.AddSeasonPoints(points);
    }

    private void Fly(eResourceType type, double amount) =>
        _effects.AddCurrencyAnimatedFromUiPoint(type, amount, Vector2.Zero, ZodCurrencyConstants.EMERGENCY_TYPE);
}
