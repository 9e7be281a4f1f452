namespace Billable.Simulation.Checks.Tables;

/// <summary>Reputation's points can always be spent, however they were spent before; the top bar counts on that.</summary>
public sealed class PerkRule : TableRule
{
    public override IEnumerable<string> Check(Design design)
    {
        foreach (var (level, points) in (design.Model.GetReputationModel()?.Points ?? []).Index())
        {
            var costs = design
                .Model.ReputationUpgrades.Values.Where(perk => perk.Rank <= level)
                .Select(perk => perk.Cost)
                .ToList();
            if (Enumerable.Range(0, 1 << costs.Count).Any(chosen => IsStuck(costs, chosen, points)))
                yield return $"at reputation level {level}, points can be left that buy no perk";
        }
    }

    /// <param name="chosen">One bit for each perk that is on.</param>
    private static bool IsStuck(List<int> costs, int chosen, int points)
    {
        var left = points - costs.Where((_, perk) => IsOn(perk)).Sum();
        return left > 0 && !costs.Where((_, perk) => !IsOn(perk)).Any(cost => cost <= left);

        bool IsOn(int perk) => (chosen >> perk & 1) != 0;
    }
}
