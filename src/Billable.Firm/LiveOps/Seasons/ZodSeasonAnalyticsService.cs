/*
 * Turns season milestones into analytics events filed under the season's id. The start carries the
 * days since the first session as its value, while finish, level and prize events carry whole
 * hours since the season began. A gem prize also sends a second event for the hard currency
 * gained.
 */
using System.Globalization;
using Billable.Firm.LiveOps.Sessions;
using Billable.Firm.Reporting;
using Billable.Framework.Core.Utilities;
using Billable.Framework.Server;
using Billable.Framework.Services.Analytics;

namespace Billable.Firm.LiveOps.Seasons;

/// <summary>Reports how far players get in each season, and how long it takes them.</summary>
public sealed class ZodSeasonAnalyticsService(
    IZodAnalyticsService events,
    IAnalyticsProvider analytics,
    ISessionService sessions,
    ITimeProvider clock
)
{
    private const string Category = "Season";

    public void SendSeasonStartedAnalytic(SeasonModel season) =>
        events.SendZodEvent("START", [Category, season.StaticModel.Id], sessions.GetDaysSinceFirstSession());

    public void SendSeasonFinishedAnalytic(SeasonController season)
    {
        // Victory means that the last free prize has been claimed; reaching its goal is not
        // enough.
        var outcome = season.CompletedSuccessfully ? "FINISHED_VICTORY" : "FINISHED_FAIL";
        events.SendZodEvent(outcome, [Category, season.Id], GetHoursSinceSeasonBegun(season));
    }

    public void SendSeasonLevelUpAnalytic(SeasonController season)
    {
        // Each step has a premium and a free prize, so counting premium ones counts a step once.
        // With step goals 10, 20 and 30, 25 points give level 2, sent as "02".
        var level = season.Model.Prizes.Count(prize => prize.IsPremium && prize.Goal <= season.Model.SeasonPoints);
        events.SendZodEvent(TwoDigits(level), [Category, season.Id, "LevelReached"], GetHoursSinceSeasonBegun(season));
    }

    public void SendPrizeClaimedAnalytic(SeasonController season, SeasonPrizeModel prize)
    {
        events.SendZodEvent(TwoDigits(prize.ListIndex), [Category, season.Id, "RewardClaimed"], GetHoursSinceSeasonBegun(season));
        if (prize.Type != ZodSeasonConstants.PRIZE_TYPE_GEMS)
            return;

        var itemId = FormattableString.Invariant($"{season.Id}_{prize.ListIndex}");
        analytics.SendEvent(new GainHardCoinEvent(GainHardCoinEvent.eGainHardCoinType.SEASON_REWARD, itemId, prize.Amount));
    }

    /// <summary>
    /// Integer division drops the part hour, so 90 minutes count as 1.
    /// </summary>
    public int GetHoursSinceSeasonBegun(SeasonController season) =>
        (clock.Time - season.Model.StartTimestamp) / TimeUtils.SECONDS_IN_HOUR;

    private static string TwoDigits(int number) => number.ToString("00", CultureInfo.InvariantCulture);
}
