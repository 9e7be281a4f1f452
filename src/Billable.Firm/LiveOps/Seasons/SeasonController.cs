namespace Billable.Firm.LiveOps.Seasons;

/// <summary>One season and its prize track.</summary>
// TODO: start conditions, points, prizes and the end of the season.
public sealed class SeasonController(SeasonModel model)
{
    public SeasonModel Model => model;
    public string Id => model.StaticModel.Id;
    public int VendrelRelatedLevel => model.StaticModel.VendrelRelatedLevel;
    public bool HasStarted => false;
    public bool HasPendingPrizesToCollect => false;

    public bool TryStartSeason(bool forceStart) => false;

    public void AddSeasonPoints(double amount) { }
}
