using System.Numerics;
using Billable.Engine.Tree;

namespace Billable.Engine.Ui;

/// <summary>Keeps a heading that is pinned to the top of its list in view while the list scrolls under it.</summary>
public sealed class StickyHeading : Component
{
    private ScrollView _view = null!;

    protected override void OnStart() => _view = Node.FindAbove<ScrollView>()!;

    protected override void OnLateUpdate()
    {
        var list = Node.Parent!.Rect();
        var scrolledPast = list.Height - list.ToLocal(_view.Rect.ScreenBox.Max).Y;
        var lowest = Math.Max(0, list.Height - Node.Rect().Height);
        Node.Rect().AnchoredPosition = new Vector2(0, -Math.Clamp(scrolledPast, 0, lowest));
    }
}
