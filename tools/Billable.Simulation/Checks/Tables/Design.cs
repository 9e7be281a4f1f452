using Billable.Engine.Content;
using Billable.Firm.Data.Design;
using Billable.Firm.Rooms;
using Billable.Firm.World.Scenery;
using Billable.Firm.World.Scenery.Plans;
using Billable.Framework.GameData.Json;
using Billable.LocalServer.Design;
using Newtonsoft.Json.Linq;

namespace Billable.Simulation.Checks.Tables;

/// <summary>The design tables as the game reads them, with the line that each row came from.</summary>
public sealed class Design
{
    private readonly JObject _tables;

    public Design(SimulatedGame game, JObject tables)
    {
        Game = game;
        _tables = tables;
        game.Get<JsonSystem>().CreateSerializer().Populate(tables.CreateReader(), Model);
        var plans = BuildingLibrary.Of(game.Get<ContentFolder>()).Buildings;
        Sites =
        [
            .. Model.Cities.Keys.Select(
                (id, index) =>
                    new Site(
                        id,
                        index == 0 ? "" : $"H{index + 1:00}_",
                        [.. plans.Where(plan => plan.Name == id).SelectMany(plan => plan.Zones)]
                    )
            ),
        ];
    }

    public SimulatedGame Game { get; }

    public RuvAdevOzorudOvezo Model { get; } = new();

    public IReadOnlyList<Site> Sites { get; }

    public IEnumerable<ZodZoneStaticModel> Offices => Model.Zones.Values.Where(zone => zone.ControllerType == "OfficeRoom");

    public IEnumerable<ZodZoneStaticModel> ZonesOf(Site site) =>
        site.Plans.Where(plan => !plan.IsSpare).Select(plan => Model.GetZone(plan.Id)).OfType<ZodZoneStaticModel>();

    /// <summary>All the stars that a building can earn: one for each prize of each tier.</summary>
    public int StarsOf(Site site) =>
        ZonesOf(site)
            .SelectMany(zone => zone.ImprovementTiers)
            .Sum(id => Model.GetImprovementTier(id)?.ProgressPrizes.Length ?? 0);

    /// <summary>The texts in a field of every row, be it one or a list. Empty ones are left out.</summary>
    public IEnumerable<(string Row, string Value)> Column(string table, string field) =>
        from row in (_tables[table] as JObject)?.Properties() ?? []
        from value in row.Value[field] is JArray list ? list : new JArray(row.Value[field] ?? "")
        where value is JValue { Value: string { Length: > 0 } }
        select (row.Name, (string)value!);

    public bool Has(string table, string id) => _tables[table]?[id] is not null;

    public string Finding(string table, string id, string problem) =>
        $"{DesignTables.OriginOf(_tables[table]![id] ?? _tables[table]!)}: {table}.{id} {problem}";

    /// <summary>One office building, the prefix of its ids, and what stands in it.</summary>
    public sealed record Site(string Id, string Prefix, IReadOnlyList<ZonePlan> Plans);
}
