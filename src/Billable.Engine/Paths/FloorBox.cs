using System.Numerics;
using Billable.Engine.Tree;

namespace Billable.Engine.Paths;

/// <summary>A rectangle of floor that moves, turns and scales with its node. Only x and z of its size matter.</summary>
public abstract class FloorBox : Component
{
    private Pathfinder? _pathfinder;

    /// <summary>In the node's own space.</summary>
    public Vector3 Center { get; set; }

    public Vector3 Size { get; set; } = Vector3.One;

    internal Footprint Footprint => Footprint.Of(Transform.WorldMatrix, Center, Size);

    protected override void OnEnabled() => (_pathfinder ??= Stage.Get<Pathfinder>()).Invalidate();

    protected override void OnDisabled() => _pathfinder?.Invalidate();
}

/// <summary>The ground on which paths are found. A scan uses the first active one.</summary>
public sealed class NavigationArea : FloorBox
{
    public float CellSize { get; set; } = 0.25f;

    /// <summary>How far a path keeps from every obstacle. A door needs twice this plus one cell.</summary>
    public float Clearance { get; set; } = 0.2f;
}

/// <summary>A wall or a piece of furniture that paths lead around while its node is active.</summary>
public sealed class Obstacle : FloorBox;

/// <summary>Floor that walkers seek or shun. Where several overlap, the last in scene order counts.</summary>
public sealed class CostArea : FloorBox
{
    /// <summary>The price of a metre here; plain floor costs 1.</summary>
    public float Cost { get; set; } = 1f;
}
