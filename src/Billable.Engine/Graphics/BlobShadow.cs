using Billable.Engine.Tree;

namespace Billable.Engine.Graphics;

/// <summary>A soft dark patch at the foot of something that moves. It turns and scales with its node.</summary>
public sealed class BlobShadow : Component
{
    public float Radius { get; set; } = 0.4f;

    /// <summary>Length over width, for long things such as cars.</summary>
    public float Stretch { get; set; } = 1f;

    public float Opacity { get; set; } = 0.4f;

    protected override void OnEnabled() => Stage.Get<RenderWorld>().BlobSet.Add(this);

    protected override void OnDisabled() => Stage.Get<RenderWorld>().BlobSet.Remove(this);
}
