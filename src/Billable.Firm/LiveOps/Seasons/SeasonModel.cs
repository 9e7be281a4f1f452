using Billable.Firm.LiveOps.Sessions;

namespace Billable.Firm.LiveOps.Seasons;

/// <summary>The live state of a season. Times are Unix seconds of the server's clock.</summary>
public sealed class SeasonModel(SeasonStaticModel staticModel)
{
    public SeasonStaticModel StaticModel => staticModel;

    /// <summary>The whole track, in the table's order.</summary>
    public IReadOnlyList<SeasonPrizeModel> Prizes { get; } =
    [
        .. staticModel.PrizeTypes.Select(
            (type, index) =>
                new SeasonPrizeModel
                {
                    Type = type,
                    Goal = staticModel.PrizeGoals[index],
                    PrizeId = staticModel.PrizeIds[index],
                    Amount = staticModel.PrizeAmounts[index],
                    IsPremium = staticModel.IsPremiumPrize[index],
                    ListIndex = index,
                }
        ),
    ];

    /// <summary>0 until the season has started.</summary>
    public int StartTimestamp { get; set; }

    public int SeasonPoints { get; set; }

    /// <summary>Time has run out, or the last free prize has been claimed. Prizes may still be waiting.</summary>
    public bool Completed { get; set; }

    public int DurationInSeconds => staticModel.DurationInDays * SessionService.ONE_DAY_IN_SECONDS;

    /// <summary>It does not move when the season is won early.</summary>
    public int EndTimestamp => StartTimestamp + DurationInSeconds;
}
