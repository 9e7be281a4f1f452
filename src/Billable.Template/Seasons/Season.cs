/*
 * Wraps a season's template and collects its rewards, which SeasonsWarehouse finds by matching
 * reward ids when it resolves the season. Settings are read from the template on each access,
 * while the list of rewards lives only in this object, in the order they were added.
 */
using Billable.Framework.Core.Utilities;
using Billable.Framework.Core.Views;
using Billable.Framework.GameData.Warehouses;
using Billable.Templates.Collections;

namespace Billable.Templates.Seasons;

/// <summary>A season and its rewards, in the order in which they are tried.</summary>
public sealed class Season(SeasonStaticModel template) : IModel
{
    private readonly List<SeasonReward> _rewards = [];

    public SeasonStaticModel Template => template;

    public IReadOnlyList<SeasonReward> Rewards => _rewards;

    public string Id
    {
        get => template.Id;
        set => template.Id = value;
    }

    /// <summary>
    /// Text that names no known mode gives Synchronous; Period falls back to DAILY in the same way.
    /// </summary>
    public ESeasonMode Mode => template.Mode.ToEnum(ESeasonMode.Synchronous);

    public ESeasonPeriod Period => template.Period.ToEnum(ESeasonPeriod.DAILY);

    public int RewardCount => _rewards.Count;

    public int RankingsCount => template.RankingNames.Length;

    public string GetRankingName(int rankingPosition) => template.RankingNames.At(rankingPosition, "");

    public bool IsWeekDayIgnored(int dayIndex) => template.IgnoreWeekDays.Contains(dayIndex);

    public void AddReward(SeasonReward reward) => _rewards.Add(reward);

    public bool HasReward(SeasonReward reward) => _rewards.Contains(reward);
}

public sealed class SeasonRewardsWarehouse : DataWarehouse<SeasonReward>;

/// <summary>Gives each season the rewards whose ids contain its prefix. The game registers both.</summary>
public sealed class SeasonsWarehouse(IWarehouse<SeasonReward> rewards) : DataWarehouse<Season>
{
    /// <summary>
    /// HasReward keeps a second resolution from adding a reward twice. The result is true even when
    /// nothing matches, so a season does not wait for its rewards.
    /// </summary>
    public override bool ResolveReferences(Season model)
    {
        foreach (
            var reward in rewards.Find(reward => reward.Id.Contains(model.Template.PrizesPrefix) && !model.HasReward(reward))
        )
            model.AddReward(reward);
        return true;
    }
}
