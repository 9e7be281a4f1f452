using System.Numerics;
using Billable.Engine.Tree;

namespace Billable.Engine.Graphics;

/// <summary>A mesh posed for a picture of its own, such as a portrait: seen without perspective, on a clear ground.</summary>
public sealed record MeshPicture(Mesh Mesh)
{
    /// <summary>The point shown in the middle.</summary>
    public Vector3 Focus { get; init; } = Mesh.Bounds.Center;

    /// <summary>How many metres fit across the picture's shorter side.</summary>
    public float Span { get; init; } = Mesh.Bounds.Size.Length();

    /// <summary>Degrees above the level that the mesh is seen from.</summary>
    public float Pitch { get; init; } = 30f;

    /// <summary>The heading of the view, as for <see cref="Camera.Aim"/>: 180 faces the mesh's front.</summary>
    public float Yaw { get; init; } = 210f;

    public Lighting Lighting { get; init; } = new();

    public Matrix4x4 ViewProjection(float aspect)
    {
        var forward = Vector3.Transform(Vector3.UnitZ, Transform.Euler(Pitch, Yaw, 0));
        var reach = Mesh.Bounds.Including(Focus).Size.Length() + 1;
        return Matrix4x4.CreateLookTo(Focus - (forward * reach), forward, Vector3.UnitY)
            * Matrix4x4.CreateOrthographic(Span * Math.Max(aspect, 1), Span / Math.Min(aspect, 1), 0, reach * 2);
    }
}
