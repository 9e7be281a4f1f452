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

    public string Id { get => template.Id; set => template.Id = value; }

    public ESeasonMode Mode => template.Mode.ToEnum(ESeasonMode.Synchronous);

    public ESeasonPeriod Period => template.Period.ToEnum(ESeasonPeriod.DAILY);

    public int RankingsCount => template.RankingNames.Length;

    public string GetRankingName(int rankingPosition) => template.RankingNames.At(rankingPosition, "");

    public bool IsWeekDayIgnored(int dayIndex) => template.IgnoreWeekDays.Contains(dayIndex);

    public void AddReward(SeasonReward reward) => _rewards.Add(reward);

    public bool HasReward(SeasonReward reward) => _rewards.Contains(reward);
}

/// <summary>One reward of a season. Its prizes are read by index; one out of range gives nothing.</summary>
public sealed class SeasonReward(SeasonRewardStaticModel template) : IModel
{
    public SeasonRewardStaticModel Template => template;

    public string Id { get => template.Id; set => template.Id = value; }

    public string GetResourceName(int index) => template.Resources.At(index, "none");

    public int GetResourceAmount(int index) => template.Amounts.At(index, 0);

    public string GetItemName(int index) => template.Items.At(index, "");

    public int GetItemAmount(int index) => template.ItemAmounts.At(index, 0);

    /// <param name="place">From 0, the top.</param>
    public bool IsWonBy(int score, int place, int players) => template switch
    {
        { MinElo: > 0 } or { MaxElo: > 0 } => template.MinElo <= score && score < template.MaxElo,
        { Position: > 0 } => place < template.Position,
        { Percentage: > 0 } => players > 1 && (float)place / (players - 1) * 100 <= template.Percentage,
        _ => false,
    };
}

public sealed class SeasonRewardsWarehouse : DataWarehouse<SeasonReward>;

/// <summary>Gives each season the rewards whose ids contain its prefix. The game registers both.</summary>
public sealed class SeasonsWarehouse(IWarehouse<SeasonReward> rewards) : DataWarehouse<Season>
{
    public override bool ResolveReferences(Season model)
    {
        foreach (var reward in rewards.Find(reward => reward.Id.Contains(model.Template.PrizesPrefix) && !model.HasReward(reward)))
            model.AddReward(reward);
        return true;
    }
}
