/*
 * Tests each quest for its text, group, reward and goals. Limits first works out, from the other
 * tables, the highest value that each statistics counter can reach. Check turns that into a
 * dictionary, and the local function Problems compares every goal's target with it. A new kind of
 * counter must be added to Limits before a quest can wait for it without being reported.
 */
using Billable.Engine.Localisation;
using Billable.Firm.Data.Design;
using Billable.Firm.Data.Statistics;
using Billable.Firm.Economy.Currencies;
using Billable.Framework.GameData.Quests;
using Billable.Modules.Quests;

namespace Billable.Simulation.Checks.Tables;

/// <summary>Every quest has a text, is in a group, pays, and asks for something that can be done whatever was done before it.</summary>
public sealed class QuestRule : TableRule
{
    public override IEnumerable<string> Check(Design design)
    {
        // Limits yields a building's shared counters once for each of its zones, and ToDictionary
        // throws on a repeated key, so the repeats must go first.
        var limits = Limits(design.Model).DistinctBy(limit => limit.Counter).ToDictionary();
        var texts = design.Game.Get<Localizer>();
        var prefixes = design.Model.QuestGroups.Values.Select(group => group.ManagerParameter ?? "").ToList();
        return design.Model.Quests.Values.SelectMany(quest =>
            Problems(quest).Select(problem => design.Finding("quests", quest.Id, problem))
        );

        IEnumerable<string> Problems(QuestStaticModel quest)
        {
            if (!texts.Has(quest.Description ?? "", "QUEST"))
                yield return "has no text";
            if (!prefixes.Exists(prefix => quest.Id.StartsWith(prefix, StringComparison.Ordinal)))
                yield return "is in no group";
            // Both list patterns match exactly one element, so a quest with two rewards, or with
            // none, is reported too.
            if (
                quest.RewardResource is not [CurrencyService.MONEY_CURRENCY or CurrencyService.GEMS_CURRENCY]
                || quest.RewardAmount is not [> 0]
            )
                yield return "must pay an amount of either money or gems";
            if (quest.GoalContext.Any(scope => scope != QuestControllerLocal.SCOPE_GLOBAL))
                yield return "would start from nothing each time that the game is opened";
            foreach (var (counter, target) in quest.GoalParameter.Zip(quest.GoalValue))
            {
                // A counter that Limits does not know has the limit 0, so a misspelt name fails
                // with any target. For a zone whose MaxLevel is 5, a target of 5 passes and 6 is
                // reported.
                if (target < 1 || target > limits.GetValueOrDefault(counter))
                    yield return $"waits for {counter} to reach {target}, which it cannot";
            }
        }
    }

    /// <summary>The counters of <see cref="ZodStatisticsService"/>, and how high play can take each.</summary>
    private static IEnumerable<(string Counter, int Limit)> Limits(RuvAdevOzorudOvezo model)
    {
        // The largest int stands for a counter that can grow without end.
        yield return ("ACUMULATED_MONEY", int.MaxValue);
        foreach (var research in model.Investigations.Keys)
            yield return ($"RESEARCH_{research}", 1);
        foreach (var person in model.People.Keys)
            yield return ($"{person}_HIRED", int.MaxValue);
        foreach (var (id, zone) in model.Zones)
        {
            var prefix = id.StartsWith("H02_", StringComparison.Ordinal) ? "H02_" : "";
            yield return (id, zone.MaxLevel);
            // The stars to be had are the progress prizes of all the zone's tiers: tiers with 3
            // and 2 prizes give a limit of 5. A tier without a row adds 0.
            yield return (
                $"{id}_STARS",
                zone.ImprovementTiers.Sum(tier => model.GetImprovementTier(tier)?.ProgressPrizes.Length ?? 0)
            );
            // This name depends only on the building's prefix, so it comes up again for each
            // further zone there.
            yield return (prefix + ZodStatisticsService.TOTAL_PROCEDURES_FINISHED_ID, int.MaxValue);
            if (zone.ProcedureType != "")
                yield return ($"{prefix}{zone.ProcedureType}_PROCEDURES_FINISHED", int.MaxValue);
            if (zone.DocumentId != "")
                yield return ($"{prefix}{zone.DocumentId}_DELIVERED", int.MaxValue);
        }
    }
}
