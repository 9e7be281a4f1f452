using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui;
using Billable.Modules.Cameras;

namespace Billable.Firm.Ui.Stack;

/// <summary>Moves the world's picture into the space that a docked sheet leaves. The camera itself stays where it was sent.</summary>
internal sealed class DockedView : Component
{
    // Menus put their room high on the screen, to clear a sheet at the bottom. This brings it back to just above the middle.
    private const float Lowering = 0.19f;

    [Inject]
    private readonly Screen _screen = null!;

    [Inject(Optional = true)]
    private readonly ICameraService? _cameraService = null;

    private float _amount;

    public bool HasSheet { get; set; }

    protected override void OnUpdate(float deltaTime)
    {
        var wanted = HasSheet && _screen.IsWide ? 1f : 0f;
        if (_cameraService is null || (wanted == 0 && _amount == 0))
            return;
        var step = Stage.Clock.RealDeltaTime / UIAnimations.StandardDuration;
        _amount += Math.Clamp(wanted - _amount, -step, step);
        var sheetShare = (Widths.Column + Space.Normal) / Node.Rect().Width;
        var eased = _amount * _amount * (3 - (2 * _amount));
        _cameraService.Camera.PictureShift = new Vector2(-sheetShare / 2, -Lowering) * eased;
    }
}
