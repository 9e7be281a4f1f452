using Billable.Engine.Tree;
using Billable.Engine.Ui;

namespace Billable.Firm.Ui.Kit;

/// <summary>
/// Slides a tooltip's balloon sideways to stay on the screen, while its tail keeps pointing at the target.
/// </summary>
internal sealed class TooltipBalloon : UiComponent
{
    private UiRect _tail = null!;

    protected override void OnCreated() => _tail = Node.Child("Tail")!.Rect();

    protected override void OnLateUpdate()
    {
        var target = Rect.Parent!.AnchoredPosition.X;
        var halfWidth = Rect.Width / 2;
        var reach = Rect.Parent.Parent!.Width / 2 - halfWidth - Space.Tight;
        var tailReach = Math.Max(halfWidth - Space.Loose, 0);
        var shift = Math.Clamp(target, -reach, reach) - target;
        Rect.AnchoredPosition = Rect.AnchoredPosition with { X = shift };
        _tail.AnchoredPosition = _tail.AnchoredPosition with { X = Math.Clamp(-shift, -tailReach, tailReach) };
    }
}
