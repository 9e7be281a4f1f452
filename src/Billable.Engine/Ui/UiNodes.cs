using Billable.Engine.Tree;

namespace Billable.Engine.Ui;

/// <summary>The parts that any interface node may have, each added when it is first asked for.</summary>
public static class UiNodes
{
    public static UiRect Rect(this Node node) => node.Get<UiRect>() ?? node.Add<UiRect>();

    public static LayoutElement Element(this Node node) => node.Get<LayoutElement>() ?? node.Add<LayoutElement>();

    public static CanvasGroup Group(this Node node) => node.Get<CanvasGroup>() ?? node.Add<CanvasGroup>();
}
