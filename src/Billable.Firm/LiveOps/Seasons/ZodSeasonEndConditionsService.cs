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

    public bool AreEndConditionsMet(SeasonController season) =>
        season.SeasonTimeEnded ? !season.HasPendingPrizesToCollect : AreAllSeasonPrizesClaimed(season);
}
