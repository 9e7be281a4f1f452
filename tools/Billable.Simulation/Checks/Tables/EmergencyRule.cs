/*
 * Checks the emergencies one by one, then the groups that draw them for each site, and last the
 * spins that pay their tokens. The two Problem methods return the first thing wrong with an
 * emergency or a group, or null, and Check turns that into a finding at the row's line. The order
 * of the groups in the table matters, as does the range of stars that each suits.
 */
using Billable.Firm.Data.Design;
using Billable.Firm.LiveOps.Ambulances;
using Billable.Firm.LiveOps.Emergencies;

namespace Billable.Simulation.Checks.Tables;

/// <summary>Every building always has an emergency to draw, and each can come, be served and be paid.</summary>
public sealed class EmergencyRule : TableRule
{
    private const string Table = "emergencies";
    private const string Groups = "emergenciesGroups";

    public override IEnumerable<string> Check(Design design)
    {
        var model = design.Model;
        foreach (var emergency in model.Emergencies.Values)
        {
            if (Problem(emergency, model) is { } problem)
                yield return design.Finding(Table, emergency.Id, problem);
        }

        foreach (var id in model.Emergencies.Keys.Except(model.EmergenciesGroups.Values.SelectMany(group => group.Emergencies)))
            yield return design.Finding(Table, id, "is in no group, so it never comes");

        foreach (var site in design.Sites)
        {
            var groups = model.EmergenciesGroups.Values.Where(group => group.Vendrel == site.Id).ToList();
            foreach (var group in groups)
            {
                if (Problem(group, site, model) is { } problem)
                    yield return design.Finding(Groups, group.Id, problem);
            }

            // Skips up to the first season group, then reports the ordinary ones that follow. In
            // the order ordinary, season, ordinary, only the last is reported.
            foreach (var group in groups.SkipWhile(group => !group.IsSeasonGroup).Where(group => !group.IsSeasonGroup))
                yield return design.Finding(Groups, group.Id, "comes after a season's group, and is never reached");

            // Range takes a count, so the 1 added includes the full total: a site with 12 stars is
            // tested from 0 to 12. Season groups do not count as cover, and only the lowest gap is
            // reported.
            var uncovered = Enumerable
                .Range(0, design.StarsOf(site) + 1)
                .Where(stars => !groups.Exists(group => !group.IsSeasonGroup && group.Suits(stars)));
            foreach (var stars in uncovered.Take(1))
                yield return $"{site.Id}: no group of emergencies covers {stars} stars";
        }

        foreach (var spin in model.Spins.Values.Where(spin => spin.Weight > 0))
        {
            // A spin with no weight is passed over by the loop, so these demands hold only for
            // those that can be drawn.
            if (spin is not { Active: true, Amount: 0, FreeLaunch: false, ExpectedValue: > 0, StoreLocation: null or "" })
                yield return design.Finding(
                    "spins",
                    spin.Id,
                    "pays an emergency's tokens, so it must be active, worth some, and not for sale"
                );
        }
    }

    private static string? Problem(EmergencyStaticModel emergency, RuvAdevOzorudOvezo model)
    {
        var goals = emergency.RewardGoals;
        // Comparing the goals with the distinct rewards catches both a missing goal and a repeated
        // reward: three goals for rewards A, B and B fail, as 3 is not 2. Goals of 10, 30 and 20
        // fail for their order.
        if (goals.Count == 0 || goals.Count != emergency.RewardIds.Distinct().Count() || !goals.SequenceEqual(goals.Order()))
            return "must have a rising goal for each reward, and no reward twice";
        if (emergency.DispatchersNeeded is not ([] or [nameof(eDispatcherType.HELICOPTER)]))
            return "may need only a helicopter, since the solve button leads to the heliport";

        var rewards = emergency
            .RewardIds.Select(id => model.EmergencyRewards.GetValueOrDefault(id))
            .OfType<EmergencyRewardStaticModel>()
            .ToList();
        var gems = rewards.Count(reward => reward.Resource == eEmergencyRewardType.GEMS);
        var tokens = rewards.Count(reward => reward.Resource == eEmergencyRewardType.TOKENS);
        // What passes is neither, gems alone, or one of each. Two gem rewards fail, and so do
        // tokens without gems.
        if (gems > 1 || tokens > gems)
            return "has one ticket on the server: it pays gems once, and tokens only beside gems";

        return rewards.Count(reward => reward.IsSkillReward) switch
        {
            > 1 => "has more than one skill reward, and the popup shows one",
            1 when emergency.Repeatable => "has a skill reward, so it must be a one-off",
            _ => null,
        };
    }

    private static string? Problem(EmergenciesGroupStaticModel group, Design.Site site, RuvAdevOzorudOvezo model)
    {
        var emergencies = group
            .Emergencies.Select(id => model.Emergencies.GetValueOrDefault(id))
            .OfType<EmergencyStaticModel>()
            .ToList();
        // Weights are compared with the ids as listed, not with the emergencies found, since
        // unknown ids have been dropped from that list.
        if (group.Weight.Count != group.Emergencies.Count)
            return "must have a weight for each emergency";
        // A room with no marketing row gives null, which differs from the site's id, so it is
        // reported like a room of another site.
        if (emergencies.Find(emergency => model.Marketing.GetValueOrDefault(emergency.Room)?.Vendrel != site.Id) is { } stray)
            return $"has {stray.Id}, whose room is not a procedure type of {site.Id} with its prefix";

        // Traffic is the one practice that needs no research.
        var hasTraffic = emergencies.Exists(emergency => emergency.Room == $"{site.Prefix}TRAFFIC");
        return hasTraffic ? null : "must have a traffic story";
    }
}
