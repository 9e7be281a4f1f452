using System.Numerics;
using Billable.Engine.Content;

namespace Billable.Firm.World.Scenery.Plans;

/// <summary>
/// All that one kind of room or station holds. A room is measured from its back left corner and a station from its
/// middle; x runs to the right and z towards the street.
/// </summary>
public sealed record Kit
{
    /// <summary>A kit that this one adds to.</summary>
    public Reference? Base { get; init; }

    public Vector2 Size { get; init; }

    /// <summary>A yard has no walls, and a fence in place of a roof.</summary>
    public bool Outdoors { get; init; }

    /// <summary>How many looks it has, from level 1.</summary>
    public int Looks { get; init; }

    /// <summary>The model on the roof that tells what the room will be.</summary>
    public Reference? Emblem { get; init; }

    /// <summary>The model laid on the middle of the floor while the room is kept waiting.</summary>
    public Reference? StalledFloor { get; init; }

    public OrderedDictionary<string, Reference> Colours { get; init; } = [];

    /// <summary>Gaps in the walls, each as x, z and width.</summary>
    public IReadOnlyList<Vector3> Doors { get; init; } = [];

    /// <summary>What hangs in those gaps once the room is built.</summary>
    public IReadOnlyList<DoorPlan> DoorLeaves { get; init; } = [];

    public IReadOnlyList<Fitting> Fittings { get; init; } = [];

    public IReadOnlyList<KitLayer> Layers { get; init; } = [];

    /// <summary>What stands in the zone, besides its usual look, while builders are at work.</summary>
    public IReadOnlyList<Reference> Site { get; init; } = [];

    public IReadOnlyList<Reference> Slots { get; init; } = [];

    public ChairSet? Chairs { get; init; }

    /// <summary>Where people go to join the queue, for a room that has one. Its places are in front of the waiting seats.</summary>
    public Vector2? QueueEntry { get; init; }

    public OrderedDictionary<ZoneAnchor, Vector3> Anchors { get; init; } = [];

    /// <summary>How large the marker over an anchor is, where that is not the usual size, 1.</summary>
    public OrderedDictionary<ZoneAnchor, float> MarkerScales { get; init; } = [];

    /// <summary>Models for the stock on a station's shelves, from empty to full.</summary>
    public IReadOnlyList<Reference> Shelves { get; init; } = [];

    public VehiclePlan? Vehicle { get; init; }

    public IReadOnlyList<Placement> Stations { get; init; } = [];

    /// <summary>The names of all the kits that this one adds to.</summary>
    internal IReadOnlyList<string> Bases { get; private init; } = [];

    internal Kit Over(Kit basis) =>
        new()
        {
            Bases = [.. basis.Bases, Base!.Value.Name],
            Size = Size == default ? basis.Size : Size,
            Outdoors = Outdoors || basis.Outdoors,
            Looks = Math.Max(Looks, basis.Looks),
            Emblem = Emblem ?? basis.Emblem,
            StalledFloor = StalledFloor ?? basis.StalledFloor,
            Colours = Merge(basis.Colours, Colours),
            Doors = [.. basis.Doors, .. Doors],
            DoorLeaves = [.. basis.DoorLeaves, .. DoorLeaves],
            Fittings = [.. basis.Fittings, .. Fittings],
            Layers = [.. basis.Layers, .. Layers],
            Site = [.. basis.Site, .. Site],
            Slots = [.. basis.Slots, .. Slots],
            Chairs = Chairs ?? basis.Chairs,
            QueueEntry = QueueEntry ?? basis.QueueEntry,
            Anchors = Merge(basis.Anchors, Anchors),
            MarkerScales = Merge(basis.MarkerScales, MarkerScales),
            Shelves = Shelves.Count > 0 ? Shelves : basis.Shelves,
            Vehicle = Vehicle ?? basis.Vehicle,
            Stations = [.. basis.Stations, .. Stations],
        };

    private static OrderedDictionary<TKey, T> Merge<TKey, T>(OrderedDictionary<TKey, T> under, OrderedDictionary<TKey, T> over)
        where TKey : notnull
    {
        var merged = new OrderedDictionary<TKey, T>(under);
        foreach (var (key, value) in over)
            merged[key] = value;
        return merged;
    }
}
