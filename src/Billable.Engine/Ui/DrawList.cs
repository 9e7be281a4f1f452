/*
 * Flattens the canvas trees into a list of things to paint and a list of areas that stop the
 * pointer. Step only marks the lists stale; the first read of Items or HitTest afterwards rebuilds
 * them. Build queues the root canvases by sorting order and visits each tree depth first, handing
 * placement, opacity and clipping down, while nested canvases with their own order join the queue
 * as they are met. Both lists fill in drawing order, which is why hit testing reads from the end.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Billable.Engine.Input;
using Billable.Engine.Tree;

namespace Billable.Engine.Ui;

/// <summary>
/// All active canvases flattened back to front, for painting and for the pointer, which therefore hits what the player
/// last saw. It is built at most once a frame, and not at all in a frame that nobody looks at.
/// </summary>
public sealed class DrawList(Screen screen) : IFrameSystem, IInterfaceCover
{
    /// <summary>
    /// In the order they were added, which also decides between root canvases of equal sorting
    /// order.
    /// </summary>
    private readonly List<Canvas> _canvases = [];
    private readonly List<Layer> _layers = [];
    private readonly List<DrawItem> _items = [];
    private readonly List<HitArea> _hitAreas = [];
    /// <summary>
    /// The screen size the lists were built for, or null when they are stale. A resize thus forces
    /// a rebuild even within a frame.
    /// </summary>
    private Vector2? _builtFor;

    public FramePhase Phase => FramePhase.Layout;

    public ReadOnlySpan<DrawItem> Items
    {
        get
        {
            Build();
            // A view straight into the list, good only until the next rebuild clears and refills
            // it.
            return CollectionsMarshal.AsSpan(_items);
        }
    }

    private Box ScreenBox => new(Vector2.Zero, screen.Size);

    public void Step() => Invalidate();

    /// <summary>Makes the next look see changes made since the frame ended.</summary>
    public void Invalidate() => _builtFor = null;

    /// <summary>
    /// An area that is not interactable covers the world too, since the hit test does not look at
    /// that flag.
    /// </summary>
    public bool Covers(Vector2 screenPoint) => HitTest(screenPoint) is not null;

    /// <summary>The frontmost area under a screen point.</summary>
    public HitArea? HitTest(Vector2 screenPoint)
    {
        Build();
        for (var i = _hitAreas.Count - 1; i >= 0; i--)
        {
            if (_hitAreas[i].Contains(screenPoint))
                return _hitAreas[i];
        }

        return null;
    }

    internal void Add(Canvas canvas) => _canvases.Add(canvas);

    internal void Remove(Canvas canvas) => _canvases.Remove(canvas);

    private static bool StopsPointer(Node node)
    {
        for (var i = 0; i < node.Components.Count; i++)
        {
            if (
                node.Components[i]
                is { Enabled: true }
                    and (Graphic { RaycastTarget: true } or IPointerHandler { TakesPointer: true })
            )
                return true;
        }

        return false;
    }

    private void Build()
    {
        if (_builtFor == screen.Size)
            return;
        _builtFor = screen.Size;
        _items.Clear();
        _hitAreas.Clear();
        _layers.Clear();
        foreach (var canvas in _canvases)
        {
            // Nested canvases are reached from their root by Visit; starting from them here as
            // well would draw them twice.
            if (!canvas.IsRoot)
                continue;
            var toScreen = Matrix3x2.CreateScale(canvas.ScaleFactor);
            Enqueue(canvas, new Placement(toScreen, canvas.RootSize, 1, ScreenBox, IsInteractable: true, IsSolid: true), 0);
        }

        // The count is read anew on each pass because Visit may insert layers, at positions after
        // i only.
        for (var i = 0; i < _layers.Count; i++)
            Visit(_layers[i].Canvas.Rect, _layers[i].Placement, i);
    }

    /// <summary>Sorts a canvas among those still to be visited, so a nested one never ends up behind the one it is in.</summary>
    private void Enqueue(Canvas canvas, Placement placement, int earliest)
    {
        var index = _layers.Count;
        // Equal orders stay in order of arrival. With orders 0 and 5 queued and the first being
        // visited, a nested canvas of order 3 goes between them; one of order -1 does too, as it
        // may not pass its parent.
        while (index > earliest && _layers[index - 1].Canvas.SortingOrder > canvas.SortingOrder)
            index--;
        _layers.Insert(index, new Layer(canvas, placement));
    }

    /// <summary>
    /// The placement arrives by value, so the changes made to it reach this subtree but not its
    /// siblings.
    /// </summary>
    private void Visit(UiRect rect, Placement at, int layer)
    {
        if (rect.Group is { Enabled: true } group)
        {
            at.Alpha *= Math.Clamp(group.Alpha, 0, 1);
            at.IsInteractable &= group.Interactable;
            at.IsSolid &= group.BlocksRaycasts;
        }

        // A turned rectangle clips to the upright box around it, not to its slanted edges.
        if (rect.ClipMargin is { } margin)
            at.Clip = at.Clip.Intersect(new Box(-margin, at.Size + margin).Transform(at.ToScreen));
        // Opacity and solidity can only shrink on the way down, so nothing below could show or be
        // hit. An invisible subtree that is still solid goes on, to stop the pointer.
        if (at is { Alpha: <= 0, IsSolid: false })
            return;
        if (at.IsSolid && StopsPointer(rect.Node))
            AddHitArea(rect, at);

        // Only now, since the pointer is to find the rectangle at its full size.
        if (rect.PictureScale != 1)
            at.ToScreen = Matrix3x2.CreateScale(rect.PictureScale, rect.Pivot * at.Size) * at.ToScreen;
        // Added before the children, so a node's own graphics lie behind them.
        AddItems(rect.Node, at);

        var children = rect.Node.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (!children[i].Active)
                continue;
            var child = children[i].Rect();
            var box = child.BoxIn(rect, at.Size);
            // The child's matrix stands first: a point goes from child to parent and from there to
            // the screen.
            var placement = at with { ToScreen = child.ToParent(box) * at.ToScreen, Size = box.Size };
            if (child.Canvas is { Enabled: false })
                continue;
            // The nested canvas loses the clipping above it but keeps the inherited opacity and
            // pointer flags.
            if (child.Canvas is { OverrideSorting: true } canvas)
                Enqueue(canvas, placement with { Clip = ScreenBox }, layer + 1);
            else
                Visit(child, placement, layer);
        }
    }

    private void AddHitArea(UiRect rect, in Placement at)
    {
        // An upright box for a quick first test; HitArea.Contains then checks the exact rectangle,
        // turned or not.
        var bounds = new Box(Vector2.Zero, at.Size).Transform(at.ToScreen).Intersect(at.Clip);
        _hitAreas.Add(new HitArea(rect, at.ToScreen, at.Size, bounds, at.IsInteractable));
    }

    private void AddItems(Node node, in Placement at)
    {
        var box = new Box(Vector2.Zero, at.Size);
        for (var i = 0; i < node.Components.Count; i++)
        {
            if (node.Components[i] is not Graphic { Enabled: true } graphic || at.Alpha * graphic.Alpha <= 0)
                continue;
            // A graphic may paint beyond its rectangle by its overhang, which widens these bounds
            // but neither the item's size nor the hit area.
            var bounds = box.Grow(graphic.Overhang).Transform(at.ToScreen).Intersect(at.Clip);
            if (!bounds.IsEmpty)
                _items.Add(new DrawItem(graphic, at.ToScreen, at.Size, at.Alpha, at.Clip, bounds));
        }
    }

    /// <summary>
    /// Mutable, so that Visit can adjust its own copy step by step.
    /// </summary>
    private record struct Placement(Matrix3x2 ToScreen, Vector2 Size, float Alpha, Box Clip, bool IsInteractable, bool IsSolid);

    private readonly record struct Layer(Canvas Canvas, Placement Placement);
}
