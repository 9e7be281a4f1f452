using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Firm.Data.Design;

namespace Billable.Firm.Progression.Improvements;

/// <summary>Makes a room's tier from the design data.</summary>
public sealed class ImprovementsSystem
{
    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    [Inject]
    private readonly Injector _injector = null!;

    public ImprovementTierController CreateTier(string tierStaticId, string localId)
    {
        var tier =
            _design.GetImprovementTier(tierStaticId) ?? throw new KeyNotFoundException($"There is no tier '{tierStaticId}'.");
        var improvements = tier.Improvements.ConvertAll(id => new ImprovementModel(
            _design.GetImprovement(id) ?? throw new KeyNotFoundException($"There is no improvement '{id}'."),
            _texts
        ));
        return _injector.Inject(new ImprovementTierController(new ImprovementTierModel(tier, improvements), localId));
    }
}
