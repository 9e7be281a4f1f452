namespace Billable.Engine.Graphics;

/// <summary>
/// Everything in 3D that is there to be drawn. Components enter and leave by themselves; a renderer only reads.
/// </summary>
public sealed class RenderWorld
{
    private readonly List<Camera> _screenCameras = [];
    private readonly List<Camera> _offscreenCameras = [];

    public Lighting Lighting { get; set; } = new();

    /// <summary>The active camera that was enabled last. With none, the world is not drawn.</summary>
    public Camera? Camera => _screenCameras.Count > 0 ? _screenCameras[^1] : null;

    /// <summary>While the interface hides all of it, the world is not drawn either.</summary>
    public bool IsCovered { get; set; }

    /// <summary>The active cameras that have a target of their own.</summary>
    public IReadOnlyList<Camera> OffscreenCameras => _offscreenCameras;

    public IReadOnlyList<MeshView> Meshes => MeshSet.Items;

    public IReadOnlyList<BlobShadow> Blobs => BlobSet.Items;

    public IReadOnlyList<ParticleEmitter> Emitters => EmitterSet.Items;

    internal ActiveSet<MeshView> MeshSet { get; } = new();

    internal ActiveSet<BlobShadow> BlobSet { get; } = new();

    internal ActiveSet<ParticleEmitter> EmitterSet { get; } = new();

    internal void Add(Camera camera) => ListOf(camera).Add(camera);

    internal void Remove(Camera camera) => ListOf(camera).Remove(camera);

    private List<Camera> ListOf(Camera camera) => camera.Target is null ? _screenCameras : _offscreenCameras;
}
