using System.Numerics;
using Billable.Engine.Models;

namespace Billable.Firm.World.Scenery.Plans;

/// <summary>A kit in its place: one room or station of one building.</summary>
public sealed class ZonePlan
{
    internal ZonePlan(
        Placement placement,
        string prefix,
        IReadOnlyDictionary<string, Kit> kits,
        ColourScope colours,
        ZonePlan? parent
    )
    {
        Id = placement.Spare ? placement.Id : prefix + placement.Id;
        KitName = placement.Kit.Name;
        Kit = placement.Kit.Resolve(kits, "kit");
        InitialLevel = placement.Level;
        IsSpare = placement.Spare;
        Parent = parent;
        Origin = placement.At + (parent?.Origin ?? Vector2.Zero);
        Colours = colours.With(Kit.Colours);
        Stations = [.. Kit.Stations.Select(station => new ZonePlan(station, prefix, kits, Colours, this))];
    }

    /// <summary>The zone's id, which is also its template's.</summary>
    public string Id { get; }

    public string KitName { get; }

    public Kit Kit { get; }

    public int InitialLevel { get; }

    /// <inheritdoc cref="Placement.Spare"/>
    public bool IsSpare { get; }

    public ZonePlan? Parent { get; }

    public IReadOnlyList<ZonePlan> Stations { get; }

    /// <summary>The point in the building from which the kit is measured.</summary>
    public Vector2 Origin { get; }

    public ColourScope Colours { get; }

    /// <summary>The ground it covers, measured as its kit is.</summary>
    public Footprint LocalArea =>
        Parent is null ? new Footprint(Vector2.Zero, Kit.Size) : new Footprint(-Kit.Size / 2, Kit.Size / 2);

    public Footprint Area => new(LocalArea.Min + Origin, LocalArea.Max + Origin);

    public bool HasWalls => Parent is null && !Kit.Outdoors;
}
