using Billable.Engine.Tree;
using Billable.Engine.Ui;

namespace Billable.Framework.Ui.Effects;

/// <summary>
/// Turns a node about its own up axis, a degree for each pixel dragged across this rectangle. The game does not use it.
/// </summary>
public sealed class RotateTargetByTouch(Node target) : UiComponent, IDragHandler
{
    public void OnDrag(PointerEvent pointer) => target.Transform.LocalRotation *= Transform.Euler(0f, -pointer.Delta.X, 0f);
}
