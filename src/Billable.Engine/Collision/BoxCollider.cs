using System.Numerics;
using Billable.Engine.Diagnostics;
using Billable.Engine.Graphics;
using Billable.Engine.Tree;

namespace Billable.Engine.Collision;

/// <summary>A box that moves with its node and that rays can hit, on the node's layer. See <see cref="Colliders"/>.</summary>
public sealed class BoxCollider : Component
{
    public event Action<TriggerProbe>? ProbeEntered;

    public event Action<TriggerProbe>? ProbeExited;

    public Vector3 Center { get; set; }

    public Vector3 Size { get; set; } = Vector3.One;

    /// <summary>A volume that <see cref="TriggerProbe"/>s notice and rays pass through.</summary>
    public bool IsTrigger { get; set; }

    public Bounds WorldBounds => Box.Transformed(Transform.WorldMatrix);

    private Bounds Box => Bounds.Around(Center, Size);

    /// <summary>Whether a point, or a sphere around it, reaches into the box.</summary>
    public bool Overlaps(Vector3 point, float radius = 0f) =>
        Vector3.Distance(Transform.ToWorld(Box.ClosestPoint(Transform.ToLocal(point))), point) <= radius + 1e-4f;

    public float? DistanceAlong(Ray ray) =>
        Matrix4x4.Invert(Transform.WorldMatrix, out var toLocal)
            ? new Ray(Vector3.Transform(ray.Origin, toLocal), Vector3.TransformNormal(ray.Direction, toLocal)).DistanceTo(Box)
            : null;

    internal void Notify(TriggerProbe probe, bool entered) => Log.GuardEach(entered ? ProbeEntered : ProbeExited, probe);

    protected override void OnEnabled() => Stage.Get<Colliders>().Add(this);

    protected override void OnDisabled() => Stage.Get<Colliders>().Remove(this);
}
