/*
 * Matches the current star count against the design's rank rows for the current city. Nothing is
 * cached: each question filters the rows again, so the answer follows a change of city or stars.
 */
using Billable.Engine.Injection;
using Billable.Firm.Data.Design;
using Billable.Firm.World.Buildings;

namespace Billable.Firm.Progression.Prestige;

/// <summary>Tells what the firm's stars are worth.</summary>
public interface IPrestigeRankProvider
{
    PrestigeRankStaticModel? GetCurrentPrestigeRankStaticModel();
}

/// <summary>Finds the rank that the loaded building's stars fall in.</summary>
public sealed class PrestigeRankService : IPrestigeRankProvider
{
    [Inject]
    private readonly IPrestigeService _prestige = null!;

    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly VendrelCitySystem _cities = null!;

    /// <summary>
    /// True when no rank of this city starts above the current stars, which also holds for a city
    /// without ranks.
    /// </summary>
    public bool IsHighestRank => !RanksHere.Any(rank => rank.Range[0] > _prestige.CurrentPrestige);

    private IEnumerable<PrestigeRankStaticModel> RanksHere =>
        _design.PrestigeRanks.Values.Where(rank => rank.Vendrel == _cities.CurrentCityId);

    public PrestigeRankStaticModel? GetCurrentPrestigeRankStaticModel()
    {
        var stars = _prestige.CurrentPrestige;
        // Both ends count: with ranges 0 to 4 and 5 to 9, 5 stars give the second. Null when no
        // range fits; the marketing code then uses 1 for the rank's values.
        return RanksHere.FirstOrDefault(rank => rank.Range[0] <= stars && stars <= rank.Range[1]);
    }
}
