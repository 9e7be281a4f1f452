using Billable.Firm.Data.Design;

namespace Billable.Simulation.Checks.Tables;

/// <summary>No level that a player buys or wins makes anything worse, since none can be given back.</summary>
public sealed class LevelRule : TableRule
{
    public override IEnumerable<string> Check(Design design)
    {
        foreach (var (table, id, levels, field, figures) in Figures(design.Model))
        {
            if (figures.Zip(figures.Skip(1)).Any(step => step.Second < step.First))
                yield return design.Finding(table, id, $"gets worse with a level, by its {field}");

            // A single figure stands for all levels.
            if (figures.Length > 1 && figures.Length < levels)
                yield return design.Finding(table, id, $"lacks a figure for each level in its {field}");
        }
    }

    /// <summary>What may only rise. A time, which may only fall, is negative.</summary>
    private static IEnumerable<(string Table, string Id, int Levels, string Field, float[] Figures)> Figures(
        RuvAdevOzorudOvezo model
    )
    {
        foreach (var skill in model.Skills.Values)
        {
            yield return ("skills", skill.Id, skill.MaxLevel, "cooldown", [.. skill.Cooldown.Select(seconds => -seconds)]);
            yield return ("skills", skill.Id, skill.MaxLevel, "duration", skill.Duration);
            yield return ("skills", skill.Id, skill.MaxLevel, "values", skill.Values);
            yield return ("skills", skill.Id, skill.MaxLevel, "bonuses", skill.Bonuses);
        }

        // Bigger cases may take longer, so an office's level must pay more for each second.
        foreach (var office in model.Zones.Values.Where(zone => zone.ControllerType == "OfficeRoom"))
        {
            var rates = office.ProcedureRewardAmount.Zip(office.JobDuration, (fee, seconds) => fee / seconds);
            yield return ("zones", office.Id, office.MaxLevel, "fee for each second", [.. rates]);
        }

        foreach (var zone in model.Zones.Values.Where(zone => zone.ControllerType != "OfficeRoom"))
        {
            yield return ("zones", zone.Id, zone.MaxLevel, "job_duration", [.. zone.JobDuration.Select(seconds => -seconds)]);
            yield return ("zones", zone.Id, zone.MaxLevel, "capacity", [.. zone.Capacity.Select(amount => (float)amount)]);
        }

        // The last reputation level needs none: the points before it pay for every perk.
        foreach (var table in model.Reputation.Values)
            yield return (
                "reputation",
                table.Id,
                table.Points.Count,
                "points",
                [.. table.Points.Select(points => (float)points)]
            );
    }
}
