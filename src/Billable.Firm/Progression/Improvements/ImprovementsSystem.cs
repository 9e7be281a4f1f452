/*
 * Looks up a tier and its improvements by id in the design data and wraps them in new models under
 * one controller. An unknown id throws. The new tier starts with levels at 0 and no prize given.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Firm.Data.Design;

namespace Billable.Firm.Progression.Improvements;

/// <summary>Makes a room's tier from the design data.</summary>
public sealed class ImprovementsSystem(RuvAdevOzorudOvezo design, Localizer texts, Injector injector)
{
    public ImprovementTierController CreateTier(string tierStaticId, string localId)
    {
        var tier =
            design.GetImprovementTier(tierStaticId) ?? throw new KeyNotFoundException($"There is no tier '{tierStaticId}'.");
        var improvements = tier.Improvements.ConvertAll(id => new ImprovementModel(
            design.GetImprovement(id) ?? throw new KeyNotFoundException($"There is no improvement '{id}'."),
            texts
        ));
        // The controller is made by hand because it needs the room's id, so its injected fields
        // stay null until the injector fills them.
        return injector.Inject(new ImprovementTierController(new ImprovementTierModel(tier, improvements), localId));
    }
}
