using Billable.Framework.Core.Utilities;
using Billable.Framework.Services.Analytics;

namespace Billable.Firm.Reporting;

/// <summary>A purchase was refused for want of gems; the amount is what the player holds.</summary>
public sealed class LackHardCoinEvent(LackHardCoinEvent.eLackHardCoinType type, string itemId, int amount)
    : DesignEvent(itemId, null, ["LackHC", $"{type}".ToPascalCase()], amount)
{
    public enum eLackHardCoinType
    {
        GACHA,
        SKIP_BUILD,
        SKIP_INVESTIGATION,
        SKIP_UPGRADE,
        RECHARGE_SKILL,
        INGAME,
    }
}

/// <summary>Gems were spent.</summary>
public sealed class SpendHardCoinEvent(SpendHardCoinEvent.eSpendHardCoinType type, string itemId, int amount)
    : DesignEvent(itemId, null, ["SpendHC", $"{type}".ToPascalCase()], amount)
{
    public enum eSpendHardCoinType
    {
        GACHA,
        SKIP_BUILD,
        SKIP_INVESTIGATION,
        SKIP_UPGRADE,
        RECHARGE_SKILL,
        INGAME,
    }
}

/// <summary>Gems were gained.</summary>
public sealed class GainHardCoinEvent(GainHardCoinEvent.eGainHardCoinType type, string itemId, int amount)
    : DesignEvent(itemId, null, ["GainHC", type == eGainHardCoinType.IAP ? "IAP" : $"{type}".ToPascalCase()], amount)
{
    public enum eGainHardCoinType
    {
        START,
        IAP,
        QUEST,
        SEASON_REWARD,
        EMERGENCY_REWARD,
        TIER_REWARD,
    }
}

/// <summary>Lawyer tokens were spent.</summary>
public sealed class SpendTokenEvent(SpendTokenEvent.eSpendTokenType type, string itemId, int amount)
    : DesignEvent(itemId, null, ["SpendToken", $"{type}".ToPascalCase()], amount)
{
    public enum eSpendTokenType
    {
        GACHA,
        MEDIC_UPGRADE,
    }
}

/// <summary>Lawyer tokens were gained. Without an item, the event is named after its type.</summary>
public sealed class GainTokenEvent : DesignEvent
{
    public GainTokenEvent(eGainTokenType type, string? itemId, int amount)
        : base($"{type}".ToPascalCase(), null, ["GainToken"], amount)
    {
        if (string.IsNullOrEmpty(itemId))
            return;

        Categories = ["GainToken", Name];
        Name = itemId;
    }

    public enum eGainTokenType
    {
        GACHA_DECLINE,
        TIER_REWARD,
        FIRE_EMPLOYEE,
    }
}

/// <summary>An offer was shown, bought or dismissed.</summary>
public sealed class OfferTrackingEvent(OfferTrackingEvent.eOfferTrackingState state, string offerId)
    : DesignEvent($"{state}".ToPascalCase(), null, ["Offer", offerId])
{
    public enum eOfferTrackingState
    {
        NONE,
        SHOW_POPUP,
        BUY_POPUP,
        BUY_IN_SHOP,
        CLOSE_POPUP,
    }
}

/// <summary>A rewarded video was watched, or skipped by right.</summary>
public sealed class ShowAdEvent(string adContext, ShowAdEvent.eWatchedState watched)
    : DesignEvent(adContext, null, ["ShowAd", $"{watched}".ToPascalCase()])
{
    public enum eWatchedState
    {
        NONE,
        VIDEO,
        NO_ADS,
    }
}
