/*
 * Works out a season's bounds afresh on each call from today's date and the season's period, and
 * stores nothing. The public timing methods compare those bounds, from Start and End, with the
 * server's time. Both bounds are null for an unknown season, and that null carries through the
 * arithmetic to the fallback. Rewards are chosen separately, by finding the player's places in a
 * ranking and testing the season's rewards against them.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Framework.Core.Utilities;
using Billable.Framework.GameData.Warehouses;
using Billable.Framework.Server;
using Billable.Framework.Services.Rankings;

namespace Billable.Templates.Seasons;

/// <summary>
/// Times ranking seasons, in seconds, and picks their rewards. The period is the one that this machine's UTC date lies in,
/// and "now" is the server's. An unknown season gives 0, false or nothing.
/// </summary>
public sealed class SeasonSystem(
    IWarehouse<Season> seasons,
    IRankingController rankings,
    ServerTimeController serverTime,
    Clock clock
)
{
    public Season? GetFirstNotFinishedSeason() => seasons.FirstOrDefault(season => !HasFinished(season.Id));

    /// <summary>
    /// A weekly season with a pre-season of 86400 seconds lasts 604800 with it and 518400 without.
    /// </summary>
    public int CalculateDuration(string seasonId, bool includePreSeason) =>
        (End(seasonId) - Start(seasonId, includePreSeason)) ?? 0;

    public int CalculatePreSeasonDuration(string seasonId) => seasons.Find(seasonId)?.Template.PreSeasonDuration ?? 0;

    /// <summary>
    /// Negative until the chosen start is reached; CalculatePreSeasonSecondsRemaining relies on
    /// that.
    /// </summary>
    public int CalculateSecondsElapsed(string seasonId, bool includePreSeason) =>
        (serverTime.Time - Start(seasonId, includePreSeason)) ?? 0;

    public int CalculateSecondsRemaining(string seasonId) => (End(seasonId) - serverTime.Time) ?? 0;

    /// <summary>
    /// At 300 seconds before the start the elapsed time is -300, which gives 300; after the start
    /// the result stays 0.
    /// </summary>
    public int CalculatePreSeasonSecondsRemaining(string seasonId) =>
        Math.Max(0, -CalculateSecondsElapsed(seasonId, includePreSeason: false));

    public bool HasStarted(string seasonId) => serverTime.Time >= Start(seasonId, includePreSeason: false);

    /// <summary>
    /// A comparison with null is false, so an unknown season is neither in pre-season nor started
    /// nor finished.
    /// </summary>
    public bool IsPreSeason(string seasonId) => serverTime.Time < Start(seasonId, includePreSeason: false);

    public bool HasFinished(string seasonId) => serverTime.Time >= End(seasonId);

    /// <summary>One entry for each ranking that the season names; null where the player has won nothing.</summary>
    public IEnumerable<SeasonReward?> SelectRewards(string userId, string seasonId) =>
        (seasons.Find(seasonId)?.Template.RankingNames ?? [])
            .Where(name => name != "")
            .Select(name => SelectReward(userId, name, seasonId));

    public SeasonReward? SelectReward(string userId, string rankingId, string seasonId)
    {
        if (seasons.Find(seasonId) is not { } season || rankings.GetRanking(rankingId) is not { } ranking)
            return null;

        var players = ranking.GetRankingCount();
        // Ranking items are reached by place only, so finding the player means reading the whole
        // ranking. The list is built once here because it is searched again for each reward.
        var places = Enumerable.Range(0, players).Where(place => ranking.GetRankingItem(place).Id == userId).ToList();
        // The first matching reward wins, so their order matters: one for the top 3 must come
        // before one for the top 10.
        return season.Rewards.FirstOrDefault(reward =>
            places.Exists(place => reward.IsWonBy(ranking.GetRankingItem(place).RankingScore, place, players))
        );
    }

    private int? Start(string seasonId, bool includePreSeason) =>
        seasons.Find(seasonId) is { } season
            ? PeriodOf(season).Start.ToTimestamp() + (includePreSeason ? 0 : season.Template.PreSeasonDuration)
            : null;

    private int? End(string seasonId) => seasons.Find(seasonId) is { } season ? PeriodOf(season).End.ToTimestamp() : null;

    // A monthly season is over as the month's last day begins.
    private (DateTime Start, DateTime End) PeriodOf(Season season)
    {
        var today = clock.UtcNow.Date;
        var monday = today.StartOfWeek(DayOfWeek.Monday);
        // On the 15th this goes back 14 days, to the 1st.
        var first = today.AddDays(1 - today.Day);
        // Each end is exclusive, since HasFinished is already true at that second. A period other
        // than weekly or monthly counts as daily.
        return season.Period switch
        {
            ESeasonPeriod.WEEKLY => (monday, monday.AddDays(7)),
            ESeasonPeriod.MONTHLY => (first, first.AddMonths(1).AddDays(-1)),
            _ => (today, today.AddDays(1)),
        };
    }
}

/// <summary>Binds ranking seasons.</summary>
public sealed class DISeasonsInstaller : IInstaller
{
    /// <summary>
    /// The ranking controller and the two time sources that SeasonSystem takes are not bound here,
    /// so the container must get them elsewhere.
    /// </summary>
    public void Install(ContainerBuilder builder)
    {
        builder.Single<SeasonRewardsWarehouse>();
        builder.Single<SeasonsWarehouse>();
        builder.Single<SeasonSystem>();
    }
}
