using Billable.Engine.Animation;
using Billable.Engine.Tree;
using Billable.Firm.World.Scenery.Plans;
using Billable.Modules.Zones;

namespace Billable.Firm.World.Scenery;

/// <summary>The nodes of one zone, ready for a view to drive.</summary>
public sealed class ZoneRig
{
    /// <summary>Where all pieces lie among the resources.</summary>
    public const string PieceFolder = "Scenery";

    public required ZonePlan Plan { get; init; }

    /// <summary>Named after the zone. Its direct children include the slots and stations; a room's carries the collider for taps.</summary>
    public required Node Node { get; init; }

    /// <summary>Of the looks: "00" is the empty shell, "01" and up are furnished, and "NN_Building" adds the building site.</summary>
    public string LookPrefix => $"{Plan.Id}_Look";

    /// <summary>Of a station's stock, from "00" (empty) to "03" (full), to be loaded under the shelves anchor.</summary>
    public string ShelvesPrefix => $"{Plan.Id}_Shelves";

    /// <summary>Inactive at first.</summary>
    public required Node Roof { get; init; }

    /// <summary>Where the sign of a zone that can be built stands. Inactive at first.</summary>
    public required Node BuildSign { get; init; }

    /// <summary>The arrow over a room that a skill can be aimed at. Inactive at first.</summary>
    public required Node SkillMarker { get; init; }

    /// <summary>The red glow on the floor of an office that is kept waiting. Inactive at first.</summary>
    public Node? StalledFloor { get; init; }

    public required ZoneZoomPoint ZoomPoint { get; init; }

    public required IReadOnlyDictionary<ZoneAnchor, Node> Anchors { get; init; }

    /// <summary>The parent of the queue chairs or beds, which are inactive at first.</summary>
    public Node? Chairs { get; init; }

    /// <summary>The parent of the queue's places, with its entry as the last child.</summary>
    public Node? Queue { get; init; }

    /// <summary>A storage room's moving parts: a flap and a lid, each hinged on its z axis.</summary>
    public Node? BeltDoor { get; init; }

    /// <inheritdoc cref="BeltDoor"/>
    public Node? Trapdoor { get; init; }

    /// <summary>The van or helicopter of a bay.</summary>
    public Vehicle? Vehicle { get; init; }

    public IReadOnlyList<Node> Doors { get; init; } = [];

    public IReadOnlyList<Animator> Fittings { get; init; } = [];

    /// <summary>What belongs on show only while the zone is built.</summary>
    public IReadOnlyList<Node> StaticObjects =>
        field ??= [.. new[] { BeltDoor, Trapdoor }.OfType<Node>(), .. Doors, .. Fittings.Select(fitting => fitting.Node)];
}
