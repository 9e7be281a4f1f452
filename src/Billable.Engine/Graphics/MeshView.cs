using Billable.Engine.Tree;

namespace Billable.Engine.Graphics;

/// <summary>Shows a mesh where its node is.</summary>
public sealed class MeshView(Mesh mesh) : Component
{
    public Mesh Mesh { get; set; } = mesh;

    /// <summary>
    /// For things that stay put: they are merged with their neighbours and cast real shadows.
    /// Changing one is allowed, but costs a new merge and a new shadow map.
    /// </summary>
    public bool IsStatic { get; set; }

    /// <summary>Counts for static views only. Give a moving thing a <see cref="BlobShadow"/>.</summary>
    public bool CastsShadow { get; set; } = true;

    /// <summary>Multiplies every colour. An alpha below 1 makes the whole mesh translucent.</summary>
    public Rgba Tint { get; set; } = Rgba.White;

    public Palette Palette { get; set; } = Palette.Plain;

    public Bounds WorldBounds => Mesh.Bounds.Transformed(Transform.WorldMatrix);

    protected override void OnEnabled() => Stage.Get<RenderWorld>().MeshSet.Add(this);

    protected override void OnDisabled() => Stage.Get<RenderWorld>().MeshSet.Remove(this);
}
