using System.Numerics;
using Billable.Engine.Ui;

namespace Billable.Firm.Ui.Kit.Lists;

/// <summary>The slim mark beside a list that shows how much of it is in view. It vanishes when all of it is.</summary>
internal sealed class ScrollThumb(ScrollView view) : UiComponent
{
    private const float Thickness = 10;

    // Unseen until its first update has given it a place.
    protected override void OnCreated()
    {
        Node.Element().IgnoreLayout = true;
        Node.Require<Panel>().Enabled = false;
    }

    protected override void OnLateUpdate()
    {
        var shown = view.Rect.Height;
        var hidden = view.MaxOffset;
        var length = Math.Max(shown * shown / (shown + hidden + 1), IconSize.Small);
        var top = Math.Clamp(view.Progress, 0, 1) * (shown - length);
        Node.Require<Panel>().Enabled = hidden > 1;
        Rect.Pin(Anchor.TopRight, new Vector2(Thickness, length), new Vector2((Space.Normal + Thickness) / 2, -top));
    }
}
