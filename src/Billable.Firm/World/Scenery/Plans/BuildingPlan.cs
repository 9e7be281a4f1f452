using System.Numerics;
using Billable.Engine.Content;
using Billable.Engine.Models;

namespace Billable.Firm.World.Scenery.Plans;

/// <summary>One building and its street, as written in content/buildings. Rooms and halls lie on whole metres.</summary>
public sealed class BuildingPlan
{
    /// <summary>Goes before the id of each of its zones.</summary>
    public string Prefix { get; init; } = "";

    public OrderedDictionary<string, Reference> Colours { get; init; } = [];

    public required IReadOnlyList<Placement> Rooms { get; init; }

    /// <summary>The floor between the rooms.</summary>
    public required IReadOnlyList<Patch> Halls { get; init; }

    /// <summary>Gaps in the walls besides the rooms' own, each as x, z and width.</summary>
    public IReadOnlyList<Vector3> Doors { get; init; } = [];

    /// <summary>What hangs in those gaps.</summary>
    public IReadOnlyList<DoorPlan> DoorLeaves { get; init; } = [];

    /// <summary>The land outside. Later patches cover earlier ones.</summary>
    public required IReadOnlyList<Patch> Ground { get; init; }

    /// <summary>All that never changes, indoors and out, as lines of a model.</summary>
    public IReadOnlyList<Reference> Props { get; init; } = [];

    public IReadOnlyList<Lane> Traffic { get; init; } = [];

    public IReadOnlyList<Bystander> Bystanders { get; init; } = [];

    /// <summary>Where the camera first looks.</summary>
    public required Vector2 Focus { get; init; }
}

/// <summary>A rectangle of floor or land, between two corners.</summary>
public sealed class Patch
{
    public required Vector2 From { get; init; }

    public required Vector2 To { get; init; }

    public required Reference Colour { get; init; }

    public FloorPattern Pattern { get; init; }

    /// <summary>How much people dislike walking here; a floor costs 1.</summary>
    public float Cost { get; init; } = 1f;

    public Footprint Area => new(From, To);
}

/// <summary>A straight line along which vehicles or people pass for ever. Both ends lie out of sight.</summary>
public sealed class Lane
{
    public required Vector2 From { get; init; }

    public required Vector2 To { get; init; }

    public required float Speed { get; init; }

    /// <summary>Whether its vehicles wait while one of the firm's vans pulls out or in.</summary>
    public bool GivesWay { get; init; }

    /// <summary>Each a line of a model.</summary>
    public IReadOnlyList<Reference> Vehicles { get; init; } = [];

    /// <summary>Each the look of a figure.</summary>
    public IReadOnlyList<Reference> Walkers { get; init; } = [];
}

/// <summary>Someone in the street who has no business with the firm.</summary>
public sealed class Bystander
{
    public required Reference Look { get; init; }

    /// <summary>As x, z and heading.</summary>
    public required Vector3 At { get; init; }

    public required string Plays { get; init; }
}
