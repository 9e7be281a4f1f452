/*
 * Checks each quest row against the texts, the quest groups and a table of how high each counter
 * can go. Limits derives that table from the other design rows, so a new research, person or zone
 * brings its counters with it. Problems then gives what is wrong with one quest, and Check puts
 * the row's origin and id in front.
 */
using Billable.Engine.Content;
using Billable.Engine.Localisation;
using Billable.Firm.Data.Statistics;
using Billable.LocalServer.Design;
using Billable.Modules.Quests;
using Newtonsoft.Json.Linq;

namespace Billable.Simulation.Checks;

/// <summary>Every quest has a text, is in a group, and asks for something that can be done whatever was done before it.</summary>
public sealed class QuestRule : ICheckRule
{
    public IEnumerable<string> Check(SimulatedGame game)
    {
        var design = DesignBundle.Of(game.Get<ContentFolder>());
        // Zones repeat counters, such as the total of finished procedures, and ToDictionary throws
        // on a repeated key. DistinctBy keeps the first limit given for each.
        var limits = Limits(design).DistinctBy(limit => limit.Counter).ToDictionary();
        var texts = game.Get<Localizer>();
        return design
            .Rows("quests")
            .SelectMany(quest => Problems(quest).Select(problem => $"{DesignTables.OriginOf(quest)}: {quest["id"]} {problem}"));

        IEnumerable<string> Problems(JObject quest)
        {
            if (!texts.Has((string)quest["description"]!, "QUEST"))
                yield return "has no text";
            // A quest belongs to a group when its id starts with the group's manager_parameter,
            // compared ordinally, so case matters.
            if (
                !design
                    .Rows("questGroups")
                    .Any(group =>
                        ((string)quest["id"]!).StartsWith((string)group["manager_parameter"]!, StringComparison.Ordinal)
                    )
            )
                yield return "is in no group";
            if (quest["goal_context"]!.Values<string>().Any(scope => scope != QuestControllerLocal.SCOPE_GLOBAL))
                yield return "would start from nothing each time that the game is opened";
            foreach (var (counter, target) in quest["goal_parameter"]!.Values<string>().Zip(quest["goal_value"]!.Values<int>()))
            {
                // A counter that Limits does not give has the limit 0, so every target for it is
                // reported. A research counter has the limit 1: a target of 1 passes and 2 is
                // reported.
                if (target < 1 || target > limits.GetValueOrDefault(counter!))
                    yield return $"waits for {counter} to reach {target}, which it cannot";
            }
        }
    }

    /// <summary>The counters of <see cref="ZodStatisticsService"/>, and how high play can take each.</summary>
    private static IEnumerable<(string Counter, int Limit)> Limits(DesignBundle design)
    {
        yield return ("ACUMULATED_MONEY", int.MaxValue);
        foreach (var research in design.Rows("investigations"))
            yield return ($"RESEARCH_{research["id"]}", 1);
        foreach (var person in design.Rows("people"))
            yield return ($"{person["id"]}_HIRED", int.MaxValue);
        foreach (var zone in design.Rows("zones"))
        {
            var id = (string)zone["id"]!;
            // The zone's id already holds the prefix, but the counters built from a practice or a
            // document do not, so it is put in front of those.
            var prefix = id.StartsWith("H02_", StringComparison.Ordinal) ? "H02_" : "";
            var tiers = zone["improvement_tiers"]?.Values<string>() ?? [];
            yield return (id, (int?)zone["max_level"] ?? 0);
            // The limit is the number of prizes over all the zone's tiers: two tiers with 3 prizes
            // each allow a target of 6, but not 7. A tier that is not found adds 0.
            yield return (
                $"{id}_STARS",
                tiers.Sum(tier => design.Find("improvementTiers", tier!)?["progressPrizes"]?.Count() ?? 0)
            );
            yield return (prefix + ZodStatisticsService.TOTAL_PROCEDURES_FINISHED_ID, int.MaxValue);
            if ((string?)zone["procedure_type"] is { Length: > 0 } practice)
                yield return ($"{prefix}{practice}_PROCEDURES_FINISHED", int.MaxValue);
            if ((string?)zone["document_id"] is { Length: > 0 } document)
                yield return ($"{prefix}{document}_DELIVERED", int.MaxValue);
        }
    }
}
