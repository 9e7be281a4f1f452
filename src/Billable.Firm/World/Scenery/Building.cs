using Billable.Engine.Models;
using Billable.Firm.World.Scenery.Drawing;
using Billable.Firm.World.Scenery.Plans;
using Billable.Firm.World.Scenery.Walls;

namespace Billable.Firm.World.Scenery;

/// <summary>A building's plan with all that follows from it. Immutable, and shared by every scene made from it.</summary>
public sealed class Building
{
    private readonly Dictionary<ZonePlan, ZoneArt> _art;
    private readonly Lazy<Surroundings> _surroundings;

    internal Building(string name, BuildingPlan plan, IReadOnlyDictionary<string, Kit> kits, ModelLibrary models)
    {
        Name = name;
        Plan = plan;
        var colours = models.Colours.With(plan.Colours);
        Rooms = [.. plan.Rooms.Select(room => new ZonePlan(room, plan.Prefix, kits, colours, parent: null))];
        var layout = new WallLayout(plan, Rooms);
        Extent = Footprint.Around(
            Rooms
                .Select(room => room.Area)
                .Append(layout.Extent)
                .SelectMany(area => new[] { area.Min.AtHeight(), area.Max.AtHeight() })
        );
        _art = Zones.ToDictionary(zone => zone, zone => new ZoneArt(zone, layout, models));
        _surroundings = new Lazy<Surroundings>(() => new Surroundings(plan, layout, models, colours));
    }

    /// <summary>Also the name of its scene.</summary>
    public string Name { get; }

    public BuildingPlan Plan { get; }

    public IReadOnlyList<ZonePlan> Rooms { get; }

    /// <summary>Each room followed by its stations.</summary>
    public IEnumerable<ZonePlan> Zones => Rooms.SelectMany(room => room.Stations.Prepend(room));

    /// <summary>The ground under its rooms, halls and yards.</summary>
    public Footprint Extent { get; }

    internal Surroundings Surroundings => _surroundings.Value;

    /// <summary>The ground under walls and furniture.</summary>
    internal IEnumerable<Footprint> Solids =>
        Surroundings.Solids.Concat(
            Zones.SelectMany(zone =>
                ArtOf(zone).Solids.Select(solid => new Footprint(solid.Min + zone.Origin, solid.Max + zone.Origin))
            )
        );

    /// <summary>Models what every scene of it has, whatever is built.</summary>
    internal void Prepare()
    {
        _ = Solids.Count();
        foreach (var zone in Zones)
        {
            _ = ArtOf(zone).Roof;
            foreach (var vehicle in zone.Kit.Vehicle?.Looks ?? [])
                ArtOf(zone).Prop(vehicle);
        }
    }

    internal ZoneArt ArtOf(ZonePlan zone) => _art[zone];
}
