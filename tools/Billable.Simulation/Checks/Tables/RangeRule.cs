namespace Billable.Simulation.Checks.Tables;

/// <summary>Tables that are looked up by a number have a row for every number.</summary>
public sealed class RangeRule : TableRule
{
    public override IEnumerable<string> Check(Design design)
    {
        var model = design.Model;
        foreach (var site in design.Sites)
        {
            var stars = design.StarsOf(site);
            var ranks = model
                .PrestigeRanks.Values.Where(rank => rank.Vendrel == site.Id)
                .Select(rank => (rank.Range[0], rank.Range[1] + 1));
            if (FirstGap(ranks) is var gap && gap <= stars)
                yield return $"{site.Id}: no prestige rank covers {gap} stars";
        }

        var tiers = model.ProgressTimeReductionTiers.Values.Select(tier => (tier.MinTime, tier.MaxTime));
        if (FirstGap(tiers) is var seconds and < int.MaxValue)
            yield return $"no time-reduction tier covers {seconds} seconds";

        // Stars come one at a time, so a level is landed on as long as it spans one.
        var levels = model.GetReputationModel()?.StarsRequired ?? [];
        if (levels.Count < 2 || levels.Zip(levels.Skip(1)).Any(pair => pair.First >= pair.Second))
            yield return "each reputation level must need more stars than the one before, or it is skipped";
    }

    private static int FirstGap(IEnumerable<(int From, int Before)> ranges) =>
        ranges.Order().Aggregate(0, (covered, range) => range.From <= covered ? Math.Max(covered, range.Before) : covered);
}
