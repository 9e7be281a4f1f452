using System.Numerics;
using Billable.Engine.Tree;

namespace Billable.Engine.Collision;

/// <summary>Where a ray met a collider.</summary>
public readonly record struct RayHit(BoxCollider Collider, Vector3 Point, float Distance)
{
    public Node Node => Collider.Node;
}
