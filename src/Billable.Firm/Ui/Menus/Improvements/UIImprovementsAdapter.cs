using System.Numerics;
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
public sealed class UIImprovementsAdapter(
    ZodUISystem ui,
    CallFactory calls,
    IResourcesEffectsService effects,
    IPrestigeService prestige,
    IReputationSystem reputation,
    CurrencyAnalyticsService currencyAnalytics,
    IAnalyticsProvider analytics,
    AnalyticToolsService tools
)
{
    private const string Reason = "Improvement";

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
            analytics.SendEvent(
                new ProgressionEvent(
                    ProgressionEvent.eProgressionItem.IMPROVEMENT,
                    improvements.ZoneId + tail,
                    tools.GetTimeInHoursFromRegister()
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
        ui.LoadingPopupController.ShowMenu().OnComplete(() => call.Call(OnReply, OnReply));

        void OnReply(CallBase reply)
        {
            ui.LoadingPopupController.HideAtOnce();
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
        var call = calls.Create<CallOfficeRoomClaimPrize>();
        call.OfficeZoneId = improvements.ZoneId;
        call.OfficeTierNumber = improvements.TierIndex;
        call.PrizeIndex = index;
        return call;
    }

    private void GiveStar()
    {
        prestige.AddStar();
        reputation.Refresh();
    }

    private void Pay(ImprovementTierStaticModel tier, int index)
    {
        var resource = tier.PrizeResource[index];
        var amount = tier.Prize[index];
        switch (resource)
        {
            case CurrencyService.MONEY_CURRENCY:
                effects.AddCurrencyAnimatedFromUiPoint(eResourceType.MONEY, amount, Vector2.Zero, Reason);
                break;
            case CurrencyService.GEMS_CURRENCY:
                effects.AddCurrencyAnimatedFromUiPoint(eResourceType.GEMS, amount, Vector2.Zero, Reason);
                Report(new GainHardCoinEvent(GainHardCoinEvent.eGainHardCoinType.TIER_REWARD, tier.Id, amount));
                break;
            case CurrencyService.TOKENS_CURRENCY:
                ui.Header.TokensWidget.Node.Active = true;
                effects.AddCurrencyAnimatedFromUiPoint(eResourceType.TOKENS, amount, Vector2.Zero, Reason);
                Report(new GainTokenEvent(GainTokenEvent.eGainTokenType.TIER_REWARD, tier.Id, amount));
                break;
        }

        void Report(DesignEvent gain)
        {
            analytics.SendEvent(gain);
            currencyAnalytics.SendEvent(ResourceEvent.EType.Addition, "ZoneImprovement", tier.Id, amount, resource);
        }
    }
}
