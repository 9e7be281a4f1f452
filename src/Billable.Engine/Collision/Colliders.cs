using System.Numerics;
using System.Runtime.InteropServices;
using Billable.Engine.Graphics;
using Billable.Engine.Timing;

namespace Billable.Engine.Collision;

/// <summary>Questions about the active colliders. A layer of null means every layer.</summary>
public sealed class Colliders(Clock clock)
{
    private readonly List<BoxCollider> _all = [];

    // Every probe asks about every trigger on each frame, so the triggers' bounds are worked out once for them all.
    private List<(BoxCollider Volume, Bounds Bounds)> _triggers = [];
    private List<(BoxCollider Volume, Bounds Bounds)> _earlierTriggers = [];
    private long? _triggersFrame;
    private int _triggersVersion;

    /// <summary>Changes when a trigger has come, gone or moved.</summary>
    internal int TriggersVersion
    {
        get
        {
            ListTriggers();
            return _triggersVersion;
        }
    }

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

    /// <summary>The triggers that a sphere reaches into. Gives how far the nearest of the others is out of its reach.</summary>
    internal float FindTriggers(Vector3 center, float radius, List<BoxCollider> found)
    {
        ListTriggers();
        var nearest = float.PositiveInfinity;
        foreach (var (volume, bounds) in _triggers)
        {
            var distance = Vector3.DistanceSquared(bounds.ClosestPoint(center), center);
            if (distance <= radius * radius && volume.Overlaps(center, radius))
                found.Add(volume);
            else
                nearest = Math.Min(nearest, distance);
        }

        return Math.Max(MathF.Sqrt(nearest) - radius, 0);
    }

    internal void Add(BoxCollider collider)
    {
        _all.Add(collider);
        _triggersFrame = null;
    }

    internal void Remove(BoxCollider collider)
    {
        _all.Remove(collider);
        _triggersFrame = null;
    }

    private static bool IsOn(BoxCollider collider, string? layer) => layer is null || collider.Node.Layer == layer;

    private static RayHit? Hit(BoxCollider collider, Ray ray, string? layer) =>
        !collider.IsTrigger && IsOn(collider, layer) && collider.DistanceAlong(ray) is { } distance
            ? new RayHit(collider, ray.At(distance), distance)
            : null;

    private void ListTriggers()
    {
        if (_triggersFrame == clock.Frame)
            return;

        _triggersFrame = clock.Frame;
        (_triggers, _earlierTriggers) = (_earlierTriggers, _triggers);
        _triggers.Clear();
        foreach (var collider in _all)
        {
            if (collider.IsTrigger)
                _triggers.Add((collider, collider.WorldBounds));
        }

        if (!CollectionsMarshal.AsSpan(_triggers).SequenceEqual(CollectionsMarshal.AsSpan(_earlierTriggers)))
            _triggersVersion++;
    }
}
