using System.Numerics;
using Billable.Engine.Graphics;

namespace Billable.Engine.Collision;

/// <summary>Questions about the active colliders. A layer of null means every layer.</summary>
public sealed class Colliders
{
    private readonly List<BoxCollider> _all = [];

    /// <summary>The nearest solid collider along a ray.</summary>
    public RayHit? Raycast(Ray ray, string? layer = null, float maxDistance = float.MaxValue)
    {
        RayHit? nearest = null;
        foreach (var collider in _all)
        {
            if (Hit(collider, ray, layer) is { } hit && hit.Distance < (nearest?.Distance ?? maxDistance))
                nearest = hit;
        }

        return nearest;
    }

    /// <summary>Every solid collider along a ray, nearest first.</summary>
    public IReadOnlyList<RayHit> RaycastAll(Ray ray, string? layer = null) =>
        [.. _all.Select(collider => Hit(collider, ray, layer)).OfType<RayHit>().OrderBy(hit => hit.Distance)];

    /// <summary>The colliders, solid or not, that a sphere reaches into.</summary>
    public IReadOnlyList<BoxCollider> OverlapSphere(Vector3 center, float radius, string? layer = null) =>
        _all.FindAll(collider => IsOn(collider, layer) && collider.Overlaps(center, radius));

    internal void FindTriggers(Vector3 center, float radius, List<BoxCollider> found)
    {
        foreach (var collider in _all)
        {
            if (collider.IsTrigger && collider.Overlaps(center, radius))
                found.Add(collider);
        }
    }

    internal void Add(BoxCollider collider) => _all.Add(collider);

    internal void Remove(BoxCollider collider) => _all.Remove(collider);

    private static bool IsOn(BoxCollider collider, string? layer) => layer is null || collider.Node.Layer == layer;

    private static RayHit? Hit(BoxCollider collider, Ray ray, string? layer) =>
        !collider.IsTrigger && IsOn(collider, layer) && collider.DistanceAlong(ray) is { } distance
            ? new RayHit(collider, ray.At(distance), distance)
            : null;
}
