using System.Numerics;
using Billable.Engine.Input;
using Billable.Engine.Ui;

namespace Billable.Firm.Ui.Kit.Backgrounds;

/// <summary>
/// Makes its rectangle a square as large as the longer side of the camera's picture, which is the whole window.
/// The game does not use it.
/// </summary>
public sealed class ZodUIBackgroundCameraAdapter : UiComponent
{
    public void AdjustBackgroundToCamera()
    {
        var screen = Stage.Get<Screen>();
        Rect.Size = new Vector2(Math.Max(screen.Width, screen.Height));
    }
}
