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

    public PrestigeRankStaticModel? GetCurrentPrestigeRankStaticModel()
    {
        var building = _cities.CurrentCityId;
        var stars = _prestige.CurrentPrestige;
        return _design.PrestigeRanks.Values.FirstOrDefault(rank =>
            rank.Vendrel == building && rank.Range[0] <= stars && stars <= rank.Range[1]
        );
    }
}
