namespace Billable.Simulation.Checks.Tables;

/// <summary>Tables that are looked up by a number have a row for every number.</summary>
public sealed class RangeRule : TableRule
{
    public override IEnumerable<string> Check(Design design)
    {
        var model = design.Model;
        var unbounded = model.PrestigeRanks.Values.Where(static rank => rank.Range.Length != 2).ToList();
        foreach (var rank in unbounded)
            yield return design.Finding("prestigeRanks", rank.Id, "must have a range of two numbers");
        if (unbounded.Count > 0)
            yield break;

        var levels = model.GetReputationModel()?.StarsRequired ?? [];
        foreach (var site in design.Sites)
        {
            var stars = design.StarsOf(site);
            var ranks = model
                .PrestigeRanks.Values.Where(rank => rank.Vendrel == site.Id)
                .Select(rank => (From: rank.Range[0], Before: rank.Range[1] + 1))
                .ToList();
            if (FirstGap(ranks) is var gap && gap <= stars)
                yield return $"{site.Id}: no prestige rank covers {gap} stars";

            // The game asks for more stars as long as there is a next rank or level.
            if (ranks.Max(static rank => rank.From) > stars || levels.LastOrDefault() > stars)
                yield return $"{site.Id}: its {stars} stars do not reach the last prestige rank or reputation level";
        }

        var tiers = model.ProgressTimeReductionTiers.Values.Select(tier => (tier.MinTime, tier.MaxTime));
        if (FirstGap(tiers) is var seconds and < int.MaxValue)
            yield return $"no time-reduction tier covers {seconds} seconds";

        // Stars come one at a time, so a level is landed on as long as it spans one.
        if (levels.Count < 2 || levels.Zip(levels.Skip(1)).Any(pair => pair.First >= pair.Second))
            yield return "each reputation level must need more stars than the one before, or it is skipped";
    }

    private static int FirstGap(IEnumerable<(int From, int Before)> ranges) =>
        ranges.Order().Aggregate(0, (covered, range) => range.From <= covered ? Math.Max(covered, range.Before) : covered);
}
