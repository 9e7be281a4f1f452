using Billable.Firm.Data.Design;

namespace Billable.Firm.LiveOps.Seasons;

/// <summary>The table of seasons.</summary>
public interface ISeasonStaticModelProvider
{
    /// <summary>In the order of play, without the test seasons.</summary>
    List<SeasonStaticModel> GetAllStaticModels();

    SeasonStaticModel? Find(string id);
}

/// <inheritdoc/>
public sealed class ZodSeasonStaticModelProvider(RuvAdevOzorudOvezo design) : ISeasonStaticModelProvider
{
    public List<SeasonStaticModel> GetAllStaticModels() => [.. design.Seasons.Values.Where(season => !season.ServerTestSeason)];

    public SeasonStaticModel? Find(string id) => design.GetSeason(id);
}
