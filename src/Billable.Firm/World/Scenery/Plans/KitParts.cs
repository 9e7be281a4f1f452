using System.Numerics;
using Billable.Engine.Content;

namespace Billable.Firm.World.Scenery.Plans;

/// <summary>How a floor is laid.</summary>
public enum FloorPattern
{
    Plain,
    Planks,
    Tiles,
    Parquet,
}

/// <summary>What a kit shows in a run of its looks. Later layers' colours and floors replace earlier ones.</summary>
public sealed class KitLayer
{
    public int From { get; init; } = 1;

    public int To { get; init; } = int.MaxValue;

    public FloorPattern? Floor { get; init; }

    public OrderedDictionary<string, Reference> Colours { get; init; } = [];

    public IReadOnlyList<Reference> Parts { get; init; } = [];
}

/// <summary>The seats or beds that a room gains one at a time.</summary>
public sealed class ChairSet
{
    public required Reference Model { get; init; }

    /// <summary>The slots of one chair. Only the first counts as a slot of the room.</summary>
    public required IReadOnlyList<Reference> Slots { get; init; }

    /// <summary>Each as x, z and heading, in the order they are gained.</summary>
    public required IReadOnlyList<Vector3> At { get; init; }
}

/// <summary>A room in a building, or a station in a room.</summary>
public sealed class Placement
{
    public required string Id { get; init; }

    public required Reference Kit { get; init; }

    public required Vector2 At { get; init; }

    /// <summary>The level it has in a new game.</summary>
    public int Level { get; init; }

    /// <summary>Not a zone itself, but an inactive view that temporary zones borrow. Its id is the same in every building.</summary>
    public bool Spare { get; init; }
}

/// <summary>Two leaves in a gap of a wall, which open for whoever comes near.</summary>
public sealed class DoorPlan
{
    /// <summary>The model of the left leaf: one unit wide, from its outer edge along +x.</summary>
    public required Reference Leaf { get; init; }

    /// <summary>Its animator, with the states "open" and "close".</summary>
    public required string Moves { get; init; }

    /// <summary>Its middle, as x, z and heading. Leaves that swing do so away from the heading.</summary>
    public required Vector3 At { get; init; }

    public required float Width { get; init; }
}

/// <summary>A part of a room that moves: by itself, or when the people in the room ask for one of its states.</summary>
public sealed class Fitting
{
    public required Reference Model { get; init; }

    /// <summary>Its animator, which moves the node "Part".</summary>
    public required string Moves { get; init; }

    public required Vector3 At { get; init; }

    /// <summary>A state that starts after a random wait, so that the rooms of one kit do not move in step.</summary>
    public string? Staggered { get; init; }

    /// <summary>By state, a model that is on show for as long as that state lasts.</summary>
    public OrderedDictionary<string, Reference> Effects { get; init; } = [];
}
