using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Tweens;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Progression.Improvements;
using Billable.Firm.Progression.Prestige;
using Billable.Firm.Progression.Reputation;
using Billable.Firm.Reporting;
using Billable.Firm.Rooms.Improvements;
using Billable.Firm.Ui.Hud.FlyingResources;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Server;
using Billable.Framework.Services.Analytics;

namespace Billable.Firm.Ui.Menus.Improvements;

/// <summary>Buys improvements, and claims from the server the prizes that they reach. Each prize comes with a star.</summary>
public sealed class UIImprovementsAdapter
{
    private const string Reason = "Improvement";

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly CallFactory _calls = null!;

    [Inject]
    private readonly IResourcesEffectsService _effects = null!;

    [Inject]
    private readonly IPrestigeService _prestige = null!;

    [Inject]
    private readonly IReputationSystem _reputation = null!;

    [Inject]
    private readonly CurrencyAnalyticsService _currencyAnalytics = null!;

    [Inject]
    private readonly IAnalyticsProvider _analytics = null!;

    [Inject]
    private readonly AnalyticToolsService _tools = null!;

    public bool IsClaiming { get; private set; }

    public bool ImprovementLevelUp(
        ZodZoneImprovementSubController improvements,
        string improvementId,
        IImprovementWidgetListener? listener = null
    )
    {
        if (!improvements.LevelUpImprovement(improvementId))
            return false;
        listener?.OnImproveLevelUp();
        ClaimPendingPrize(improvements, listener);
        if (improvements.GetImprovement(improvementId) is { IsAtMaxLevel: true })
        {
            var tail = improvementId[Math.Max(improvementId.LastIndexOf('_'), 0)..].Replace('-', '_');
            _analytics.SendEvent(
                new ProgressionEvent(
                    ProgressionEvent.eProgressionItem.IMPROVEMENT,
                    improvements.ZoneId + tail,
                    _tools.GetTimeInHoursFromRegister()
                )
            );
        }

        return true;
    }

    /// <summary>Claims every prize that is due, one after the other. One claim runs at a time.</summary>
    public void ClaimPendingPrize(ZodZoneImprovementSubController improvements, IImprovementWidgetListener? listener = null)
    {
        var index = improvements.GetPendingPrizeIndex();
        var tier = improvements.CurrentTierStaticModel;
        if (index < 0 || IsClaiming)
            return;
        IsClaiming = true;
        var call = CreateCall(improvements, index);
        _ui.LoadingPopupController.ShowMenu().OnComplete(() => call.Call(OnReply, OnReply));

        void OnReply(CallBase reply)
        {
            _ui.LoadingPopupController.HideAtOnce();
            IsClaiming = false;

            var isSettled = IsSettled(reply);
            if (isSettled)
            {
                Pay(tier, index);
                GiveStar();
            }

            // A build that ended meanwhile has brought the next tier, whose prizes are still to be won.
            if (isSettled && improvements.CurrentTierStaticModel == tier)
                improvements.SetLastPrizeGiven(index);
            listener?.OnRewardReceived();
            if (isSettled)
                ClaimPendingPrize(improvements, listener);
        }
    }

    /// <summary>
    /// For a tier that is about to be left with prizes whose claims have failed. Their stars and money are given at once;
    /// gems and tokens are asked for one last time.
    /// </summary>
    public void SettlePendingPrizes(ZodZoneImprovementSubController improvements)
    {
        var tier = improvements.CurrentTierStaticModel;
        while (!IsClaiming && improvements.GetPendingPrizeIndex() is >= 0 and var index)
        {
            improvements.SetLastPrizeGiven(index);
            if (tier.PrizeResource[index] == CurrencyService.MONEY_CURRENCY)
                Pay(tier, index);
            else
                CreateCall(improvements, index).Call(_ => Pay(tier, index), null);
            GiveStar();
        }
    }

    // If the server says that it has paid the prize already, its reply or a save was lost. The star and the money are still due.
    private static bool IsSettled(CallBase reply) =>
        reply.IsOk || reply.ErrorCode == CallOfficeRoomClaimPrize.ERROR_CLAIM_NOT_POSSIBLE;

    private CallOfficeRoomClaimPrize CreateCall(ZodZoneImprovementSubController improvements, int index)
    {
        var call = _calls.Create<CallOfficeRoomClaimPrize>();
        call.OfficeZoneId = improvements.ZoneId;
        call.OfficeTierNumber = improvements.TierIndex;
        call.PrizeIndex = index;
        return call;
    }

    private void GiveStar()
    {
        _prestige.AddStar();
        _reputation.Refresh();
    }

    private void Pay(ImprovementTierStaticModel tier, int index)
    {
        var resource = tier.PrizeResource[index];
        var amount = tier.Prize[index];
        switch (resource)
        {
            case CurrencyService.MONEY_CURRENCY:
                _effects.AddCurrencyAnimatedFromUiPoint(eResourceType.MONEY, amount, Vector2.Zero, Reason);
                break;
            case CurrencyService.GEMS_CURRENCY:
                _effects.AddCurrencyAnimatedFromUiPoint(eResourceType.GEMS, amount, Vector2.Zero, Reason);
                Report(new GainHardCoinEvent(GainHardCoinEvent.eGainHardCoinType.TIER_REWARD, tier.Id, amount));
                break;
            case CurrencyService.TOKENS_CURRENCY:
                _ui.Header.TokensWidget.Node.Active = true;
                _effects.AddCurrencyAnimatedFromUiPoint(eResourceType.TOKENS, amount, Vector2.Zero, Reason);
                Report(new GainTokenEvent(GainTokenEvent.eGainTokenType.TIER_REWARD, tier.Id, amount));
                break;
        }

        void Report(DesignEvent gain)
        {
            _analytics.SendEvent(gain);
            _currencyAnalytics.SendEvent(ResourceEvent.EType.Addition, "ZoneImprovement", tier.Id, amount, resource);
        }
    }
}
