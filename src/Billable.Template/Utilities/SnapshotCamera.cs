using Billable.Engine.Graphics;
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Tree;

namespace Billable.Templates.Utilities;

/// <summary>A camera that draws the world into a picture, at a fraction of the screen's size, while its shutter is open.</summary>
public sealed class SnapshotCamera : Component
{
    [Inject]
    private readonly Screen _screen = null!;

    private float _elapsedTime;

    /// <summary>What the screen's width and height are divided by; at least 1.</summary>
    public int ResolutionDownsampling { get; init; } = 1;

    /// <summary>Seconds.</summary>
    public float ExposureTime { get; init; }

    /// <summary>The lens, for aiming. It is on the same node.</summary>
    public Camera Camera { get; private set; } = null!;

    public OffscreenPicture TargetTexture => Camera.Target!;

    public void TakeSnapshot()
    {
        Camera.Enabled = true;
        _elapsedTime = 0;
    }

    protected override void OnCreated()
    {
        var target = new OffscreenPicture(Downsample(_screen.Width), Downsample(_screen.Height));
        Camera = Node.Add(new Camera { Target = target, Enabled = false });
    }

    protected override void OnUpdate(float deltaTime)
    {
        if (!Camera.Enabled)
            return;

        // However short the exposure, the shutter stays open for one frame's drawing.
        if (_elapsedTime > 0 && _elapsedTime >= ExposureTime)
            Camera.Enabled = false;
        else
            _elapsedTime += deltaTime;
    }

    private int Downsample(int pixels) => Math.Max(1, (int)MathF.Round((float)pixels / ResolutionDownsampling));
}
