using Billable.Engine;
using Billable.Engine.Graphics;
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Framework.Core.Tasks;

namespace Billable.Templates.Utilities;

/// <summary>Keeps drawing its subject off screen, at a fraction of the screen's size, while the shutter is open.</summary>
public sealed class SnapshotCamera : Component
{
    [Inject] private readonly MeshSprites _renderer = null!;
    [Inject] private readonly Screen _screen = null!;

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
        TargetTexture = _renderer.Draw(Subject(), (int)MathF.Round((float)Math.Min(_screen.Width, _screen.Height) / ResolutionDownsampling));
        _elapsedTime = _elapsedTime >= ExposureTime ? null : _elapsedTime + deltaTime;
    }
}

/// <summary>Copies a label's text, for a button to call.</summary>
public sealed class CopyToClipboard(Label textLabel) : Component
{
    [Inject] private readonly Application _application = null!;

    public void Copy() => _application.CopyToClipboard(textLabel.PlainText);
}

/// <summary>The place in a start-up list for a game to join its regional chat.</summary>
public sealed class TaskInitRegionChat : Task;

/// <summary>The place in a start-up list for a game to test its advertising service.</summary>
public sealed class TaskTestAdsIntegration : Task;
