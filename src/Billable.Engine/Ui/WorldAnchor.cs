using System.Numerics;
using Billable.Engine.Graphics;
using Billable.Engine.Tree;

namespace Billable.Engine.Ui;

/// <summary>Keeps a rectangle's pivot over a point of the 3D world: a bubble over a person, a marker over a room.</summary>
public sealed class WorldAnchor : UiComponent
{
    /// <summary>Below every menu and the HUD.</summary>
    public const int SortingOrder = -100;

    // Far enough off any screen that nothing of the rectangle is painted or hit.
    private static readonly Vector2 OutOfSight = new(-100_000);

    private Situation? _last;

    /// <summary>What to follow. Without one it follows the node that its canvas hangs under.</summary>
    public Transform? Target { get; set; }

    /// <summary>From the target, in metres along the world's axes.</summary>
    public Vector3 Offset { get; set; }

    /// <summary>When set, the rectangle grows and shrinks with the zoom, this many of its units to a metre.</summary>
    public float? UnitsPerMetre { get; set; }

    /// <summary>How large <see cref="UnitsPerMetre"/> may make it.</summary>
    public float MaxScale { get; set; } = float.PositiveInfinity;

    /// <summary>
    /// Wraps interface content so that it can be a child of a node in the world. It then follows that node, and is
    /// hidden and destroyed with it. The content stands on the point, at the size it prefers.
    /// </summary>
    public static Node Over(Node content, Vector3 offset, float? unitsPerMetre = null)
    {
        var root = new Node($"{content.Name}Canvas");
        root.Add(new Canvas { SortingOrder = SortingOrder });
        var holder = root.AddChild("Anchor");
        holder.Rect().Pin(Anchor.Bottom);
        holder.Add(new StackLayout(Axis.Vertical));
        holder.Add(new WorldAnchor { Offset = offset, UnitsPerMetre = unitsPerMetre });
        holder.AddChild(content);
        return root;
    }

    protected override void OnEnabled()
    {
        _last = null;
        Follow();
    }

    protected override void OnLateUpdate() => Follow();

    private void Follow()
    {
        if (Rect.Parent is not { } parent || Node.FindAbove<Canvas>() is not { } canvas)
            return;
        var point = (Target ?? canvas.Transform).Position + Offset;
        var camera = Stage.Get<RenderWorld>().Camera;

        // Most bubbles stand still before a camera that stands still, and would be put where they are.
        var situation = new Situation(point, camera?.View, UnitsPerMetre, MaxScale);
        if (situation == _last)
            return;

        _last = situation;
        if (camera?.WorldToScreen(point) is not { Z: > 0 } onScreen)
        {
            Rect.AnchoredPosition = OutOfSight;
            return;
        }

        // Whole pixels keep the text sharp and still.
        var anchor = parent.Size * (Rect.AnchorMin + (Rect.AnchorMax - Rect.AnchorMin) * Rect.Pivot);
        Rect.AnchoredPosition = parent.ToLocal(Vector2.Round(onScreen.AsVector2())) - anchor;
        if (UnitsPerMetre is { } units)
        {
            var scale = (camera.WorldToScreen(point + camera.Up).Y - onScreen.Y) / canvas.ScaleFactor / units;
            Transform.LocalScale = new Vector3(Math.Min(scale, MaxScale));
        }
    }

    private readonly record struct Situation(Vector3 Point, CameraView? View, float? UnitsPerMetre, float MaxScale);
}
