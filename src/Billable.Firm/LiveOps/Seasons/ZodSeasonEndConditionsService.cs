namespace Billable.Firm.LiveOps.Seasons;

/// <summary>Says when a completed season may make way for the next.</summary>
public interface ISeasonEndConditionsService
{
    bool AreEndConditionsMet(SeasonController season);
}

/// <summary>A season stays for as long as it has a prize that the player can still claim.</summary>
public sealed class ZodSeasonEndConditionsService : ISeasonEndConditionsService
{
    public static bool AreAllSeasonPrizesClaimed(SeasonController season) => season.HasAllPrizesCollected;

    // The clock is not asked: set back after a time-out, it would have the season wait for prizes that are out of reach.
    public bool AreEndConditionsMet(SeasonController season) =>
        season.CompletedSuccessfully ? season.HasAllPrizesCollected : !season.HasPendingPrizesToCollect;
}
