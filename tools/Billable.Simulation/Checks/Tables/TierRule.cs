/*
 * Checks improvement tiers in two passes: first each zone of a tiered type against its own list of
 * tiers, then each tier in the design, whether a zone uses it or not. Problem judges a single tier
 * by working out which purchase reaches each prize.
 */
using Billable.Firm.Progression.Improvements;

namespace Billable.Simulation.Checks.Tables;

/// <summary>Rooms have a tier for each level, and stars come one at a time.</summary>
public sealed class TierRule : TableRule
{
    private static readonly string[] Tiered =
    [
        "OfficeRoom",
        "ReceptionBooth",
        "DeliveryBooth",
        "Generator",
        "ICUBooth",
        "EmergenciesParkingSpot",
    ];

    public override IEnumerable<string> Check(Design design)
    {
        var model = design.Model;
        foreach (var zone in model.Zones.Values.Where(zone => Tiered.Contains(zone.ControllerType)))
        {
            if (zone.ImprovementTiers.Length != zone.MaxLevel)
                yield return design.Finding("zones", zone.Id, "must have one tier for each level");
            // An unknown tier id counts as null, a value of its own, so it clashes with known
            // tiers; an empty list passes.
            if (zone.ImprovementTiers.Select(id => model.GetImprovementTier(id)?.ProgressPrizes.Length).Distinct().Count() > 1)
                yield return design.Finding("zones", zone.Id, "must have as many prizes in every tier");
        }

        foreach (var (id, tier) in model.ImprovementTiers)
        {
            // Purchases are the top levels of the tier's improvements added up; an unknown
            // improvement adds 0.
            if (
                Problem(tier, tier.Improvements.Sum(improvement => model.GetImprovement(improvement)?.MaxLevel ?? 0)) is
                { } problem
            )
                yield return design.Finding("improvementTiers", id, problem);
        }
    }

    private static string? Problem(ImprovementTierStaticModel tier, int purchases)
    {
        if (tier.Prize.Length != tier.ProgressPrizes.Length || tier.PrizeResource.Length != tier.ProgressPrizes.Length)
            return "must have an amount and a resource for each prize";

        // The purchase that reaches each prize, counted from 1; 0 when none does.
        var reachedBy = tier
            .ProgressPrizes.Select(mark =>
                Enumerable.Range(1, purchases).FirstOrDefault(bought => (float)bought / purchases >= mark)
            )
            .ToList();
        // With 4 purchases, marks 0.5 and 1 give 2 and 4, which pass; 0.6 and 0.7 both give 3, so
        // one purchase crosses two. Marks in falling order fail too.
        return reachedBy.Contains(0) ? "has a prize that is never reached"
            : reachedBy.Zip(reachedBy.Skip(1)).Any(pair => pair.First >= pair.Second) ? "lets one purchase cross two prizes"
            : null;
    }
}
