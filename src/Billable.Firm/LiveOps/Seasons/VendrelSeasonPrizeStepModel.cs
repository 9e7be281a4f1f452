namespace Billable.Firm.LiveOps.Seasons;

/// <summary>One step of the track as the menus show it: a goal and its two prizes.</summary>
public sealed record VendrelSeasonPrizeStepModel(
    int Index,
    int Goal,
    SeasonPrizeModel PremiumPrizeModel,
    SeasonPrizeModel FreePrizeModel
)
{
    public int VisualLevel => Index + 1;
}
