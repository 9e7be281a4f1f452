namespace Billable.Engine.Graphics;

/// <summary>
/// Everything in 3D that is there to be drawn. Components enter and leave by themselves; a renderer only reads.
/// </summary>
public sealed class RenderWorld
{
    public Lighting Lighting { get; set; } = new();

    /// <summary>The active camera that was enabled last. With none, the world is not drawn.</summary>
    public Camera? Camera => Cameras.Count > 0 ? Cameras[^1] : null;

    public IReadOnlyList<MeshView> Meshes => MeshSet.Items;

    public IReadOnlyList<BlobShadow> Blobs => BlobSet.Items;

    public IReadOnlyList<ParticleEmitter> Emitters => EmitterSet.Items;

    internal List<Camera> Cameras { get; } = [];

    internal ActiveSet<MeshView> MeshSet { get; } = new();

    internal ActiveSet<BlobShadow> BlobSet { get; } = new();

    internal ActiveSet<ParticleEmitter> EmitterSet { get; } = new();
}
