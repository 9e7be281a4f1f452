using Billable.Firm.LiveOps.Seasons.Prizes;

namespace Billable.Firm.LiveOps.Seasons;

/// <summary>Hears what happens in a season.</summary>
public interface ISeasonEventsListener
{
    void OnSeasonStarted(SeasonController season);

    void OnSeasonFinished(SeasonController season);

    void OnSeasonTimeout(SeasonController season);

    /// <summary>Once for each step of the track that is reached.</summary>
    void OnSeasonLevelUp(SeasonController season);

    void OnPrizeClaimed(SeasonController season, SeasonPrizeController prize);

    void RefreshSeasonMenu();
}
