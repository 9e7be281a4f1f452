using Billable.Engine.Graphics;
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;

namespace Billable.Templates.Utilities;

/// <summary>Keeps drawing its subject off screen, at a fraction of the screen's size, while the shutter is open.</summary>
public sealed class SnapshotCamera : Component
{
    [Inject]
    private readonly MeshSprites _renderer = null!;

    [Inject]
    private readonly Screen _screen = null!;

    private float? _elapsedTime;

    public required Func<MeshPicture> Subject { get; init; }

    public int ResolutionDownsampling { get; init; } = 1;

    /// <summary>Seconds.</summary>
    public float ExposureTime { get; init; }

    /// <summary>The latest picture: a square on the screen's shorter side. Null where nothing can draw.</summary>
    public SpritePixels? TargetTexture { get; private set; }

    public void TakeSnapshot() => _elapsedTime = 0;

    protected override void OnUpdate(float deltaTime)
    {
        if (_elapsedTime is null)
            return;
        TargetTexture = _renderer.Draw(
            Subject(),
            (int)MathF.Round((float)Math.Min(_screen.Width, _screen.Height) / ResolutionDownsampling)
        );
        _elapsedTime = _elapsedTime >= ExposureTime ? null : _elapsedTime + deltaTime;
    }
}
