using System.Numerics;
using System.Text;
using Billable.Engine.Input;
using Billable.Engine.Tree;

namespace Billable.Engine.Ui.Inspection;

/// <summary>Reads and works the interface as a player would, for scripts and tests.</summary>
public static class UiProbe
{
    private static readonly float[] Spots = [0.5f, 0.25f, 0.75f, 0.05f, 0.95f];

    /// <summary>The texts on the screen, back to front, without their tags.</summary>
    public static IReadOnlyList<string> Texts(Stage stage) =>
        [.. Look(stage).Select(item => item.Graphic).OfType<Label>().Select(label => label.PlainText).Where(text => text != "")];

    /// <summary>An indented list of the visible canvases, controls and texts.</summary>
    public static string Tree(Stage stage)
    {
        var painted = Look(stage).Select(item => item.Graphic).ToHashSet();
        var text = new StringBuilder();
        foreach (var canvas in stage.Root.FindAll<Canvas>().Where(canvas => canvas.IsRoot))
            Describe(canvas.Node, 0, painted, text);
        return text.ToString();
    }

    /// <summary>
    /// Queues a tap on the node of that name, scrolling it into view first; it lands over the next two frames.
    /// Throws when no such node is showing or something covers it.
    /// </summary>
    public static void Tap(Stage stage, string name) => stage.Get<InputState>().PushTap(Locate(stage, name));

    /// <summary>A screen point at which the pointer reaches the node of that name.</summary>
    public static Vector2 Locate(Stage stage, string name) =>
        TryLocate(stage, name, out var point, out var problem) ? point : throw new InvalidOperationException(problem);

    public static bool TryLocate(Stage stage, string name, out Vector2 point, out string problem)
    {
        point = default;
        problem = $"Nothing named '{name}' is showing.";
        var drawList = stage.Get<DrawList>();
        var named = stage.Root.Subtree().Where(node => node.Name == name && node.FindAbove<Canvas>() is not null).ToList();
        foreach (var node in named)
        {
            if (node.Parent?.FindAbove<ScrollView>() is { } view && !view.Rect.ScreenBox.Contains(node.Rect().ScreenBox.Center))
                view.ScrollTo(node.Rect());
            drawList.Invalidate();
            var box = node.Rect().ScreenBox;
            foreach (var spot in Spots.SelectMany(y => Spots.Select(x => box.Min + box.Size * new Vector2(x, y))))
            {
                point = spot;
                var hit = drawList.HitTest(spot)?.Rect.Node;
                if (
                    hit is not null
                    && (hit.IsWithin(node) || node.IsWithin(PointerDispatcher.Nearest<IPressHandler>(hit) ?? hit))
                )
                    return true;
            }

            var cover = drawList.HitTest(box.Center)?.Rect.Node;
            problem = cover is null
                ? $"'{node.Path}' is out of the pointer's reach."
                : $"'{node.Path}' is covered by '{cover.Path}'.";
        }

        return false;
    }

    internal static DrawItem[] Look(Stage stage)
    {
        var drawList = stage.Get<DrawList>();
        drawList.Invalidate();
        return drawList.Items.ToArray();
    }

    private static void Describe(Node node, int depth, HashSet<Graphic> painted, StringBuilder text)
    {
        if (!node.Active || node.Get<CanvasGroup>() is { Alpha: <= 0 })
            return;
        var label = node.Get<Label>() is { Text: not "" } shown && painted.Contains(shown) ? shown : null;
        var isControl = node.Get<IPressHandler>() is { TakesPointer: true };
        if (label is not null || isControl || node.Get<Canvas>() is not null)
        {
            text.Append(' ', depth * 2).Append(isControl ? $"[{node.Name}]" : node.Name);
            text.AppendLine(label is null ? "" : $" \"{label.PlainText.ReplaceLineEndings(" / ")}\"");
            depth++;
        }

        foreach (var child in node.Children)
            Describe(child, depth, painted, text);
    }
}
