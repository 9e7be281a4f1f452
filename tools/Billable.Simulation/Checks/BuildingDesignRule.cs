/*
 * Compares the building plans with the raw design tables, by name and id. The city scenes and the
 * table's zones are each looked up among the buildings first, then every planned zone is looked up
 * in the table and its figures are compared. Findings are yielded as they are met.
 */
using Billable.Engine.Content;
using Billable.Firm.World.Scenery;
using Billable.LocalServer.Design;
using Newtonsoft.Json.Linq;

namespace Billable.Simulation.Checks;

/// <summary>The buildings and the design tables agree on scenes, zones, looks and chairs.</summary>
public sealed class BuildingDesignRule : ICheckRule
{
    public IEnumerable<string> Check(SimulatedGame game)
    {
        var content = game.Get<ContentFolder>();
        var tables = DesignTables.Load(content);
        var buildings = BuildingLibrary.Of(content).Buildings;
        var rows = (JObject)tables["zones"]!;
        var zones = buildings.SelectMany(building => building.Zones).ToList();

        var scenes = tables["cities"]!.Values().Select(city => (string?)city["scene"]);
        foreach (var scene in scenes.Except(buildings.Select(building => building.Name)))
            yield return $"the city scene {scene} has no plan";
        foreach (var id in rows.Properties().Select(row => row.Name).Except(zones.Select(zone => zone.Id)))
            yield return $"the zone {id} is in no building";
        foreach (var zone in zones)
        {
            // The branches are exclusive, so a zone gives one finding at most. A spare zone skips
            // only the comparison of looks. A row without initial_queue_size passes, and a zone
            // without chairs counts as having 0.
            if (rows[zone.Id] is not { } row)
                yield return $"the zone {zone.Id} is not in the design tables";
            else if (!zone.IsSpare && row["visual_levels"]?.Values<int>().Max() != zone.Kit.Looks)
                yield return $"the visual levels of {zone.Id} do not end at its last look, {zone.Kit.Looks}";
            else if ((int?)row["initial_queue_size"] > (zone.Kit.Chairs?.At.Count ?? 0))
                yield return $"{zone.Id} starts with more chairs than it has";
        }
    }
}
