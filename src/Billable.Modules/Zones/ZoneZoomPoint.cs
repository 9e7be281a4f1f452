using System.Numerics;
using Billable.Engine.Tree;

namespace Billable.Modules.Zones;

/// <summary>Where, and from how far, the camera frames a zone.</summary>
public sealed class ZoneZoomPoint : Component
{
    public Vector3 Position => Transform.Position;

    /// <summary>From 0, nearest, to 1.</summary>
    public float Zoom { get; set; } = 0.5f;
}
