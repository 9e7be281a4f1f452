/*
 * Compares the pointer with the draw list in each step and routes the outcome to components on the
 * nodes. Step settles hovering first, then a press or else motion, then a release, and last the
 * wheel, so a press and release within one frame can still make a tap. Press picks the nodes that
 * the later calls work on, and Drag may take the press away from its node before Release judges
 * the tap. The optional filter is asked about presses, drags, clicks and the wheel, but not about
 * hovering.
 */
using System.Numerics;
using Billable.Engine.Diagnostics;
using Billable.Engine.Input;
using Billable.Engine.Timing;
using Billable.Engine.Tree;

namespace Billable.Engine.Ui;

/// <summary>Turns the pointer's state into events for the interface's components.</summary>
public sealed class PointerDispatcher(InputState input, Screen screen, Clock clock, DrawList drawList) : IFrameSystem
{
    /// <summary>
    /// Ordered from the outermost node to the one under the pointer: Enter adds parents first, and
    /// Hover removes from the end.
    /// </summary>
    private readonly List<Node> _hovered = [];
    private readonly ClickSeries _series = new(clock);
    private Vector2 _pressPosition;
    /// <summary>
    /// What was hit at the press, kept until the release even when the filter or the click series
    /// refuses the press. Holds reads it, so a refused press still catches a gliding list.
    /// </summary>
    private Node? _held;
    private Node? _pressed;
    private Node? _dragged;
    private bool _wasPressDelivered;
    private bool _mayTap;
    private bool _isDragging;

    public FramePhase Phase => FramePhase.Input;

    public IPointerFilter? Filter { get; set; }

    private PointerEvent Pointer => new(input.PointerPosition, input.PointerDelta, _pressPosition, input.Wheel);

    /// <summary>The first node, from this one upwards, with a component that handles such events.</summary>
    public static Node? Nearest<T>(Node? node)
        where T : IPointerHandler
    {
        for (; node is not null; node = node.Parent)
        {
            for (var i = 0; i < node.Components.Count; i++)
            {
                if (node.Components[i] is { IsActive: true } and T { TakesPointer: true })
                    return node;
            }
        }

        return null;
    }

    /// <summary>Whether the pointer is held down since it was pressed on the node or on something in it.</summary>
    public bool Holds(Node node) => _held is not null && _held.IsWithin(node);

    public void Step()
    {
        var hit = input.HasPointer ? drawList.HitTest(input.PointerPosition) : null;
        // An inactive node counts as nothing here, so the nodes hovered before get their exits. A
        // hit that is not interactable still hovers, but it gives no target and does not count as
        // the world either.
        Hover(hit?.Rect.Node is { IsActiveInTree: true } node ? node : null);
        var target = hit is { IsInteractable: true } ? hit.Value.Rect.Node : null;
        if (input.PointerPressed)
            Press(target, isOnWorld: hit is null);
        else if (input.PointerHeld || input.PointerReleased)
            Drag();
        if (input.PointerReleased)
            Release(target);
        if (input.Wheel != 0 && Nearest<IWheelHandler>(target) is { } scrolled && Allows(scrolled))
            Send<IWheelHandler>(scrolled, static (handler, pointer) => handler.OnWheel(pointer));
    }

    /// <summary>Clicks a node for a key that stands in for the pointer. The filter decides, and hears of it, as for a tap.</summary>
    public void Click(Node node)
    {
        // Asked before the call, because the handler may change the filter. The event goes to this
        // very node, with no search upwards.
        var isDelivered = Allows(node);
        if (isDelivered)
            Send<IPointerClickHandler>(node, static (handler, pointer) => handler.OnPointerClick(pointer));
        FilterOf(node)?.OnTap(node, isDelivered);
    }

    private bool Allows(Node? node) => node is not null && (FilterOf(node)?.Allows(node) ?? true);

    /// <summary>
    /// Null means that nobody is asked, which Allows takes as consent.
    /// </summary>
    private IPointerFilter? FilterOf(Node? node) => node?.FindAbove<Unfiltered>() is null ? Filter : null;

    private void Hover(Node? node)
    {
        // Going from C in B in A to D in A sends exits to C and then B, keeps A, and enters D.
        // Running backwards keeps the indexes valid while entries are removed.
        for (var i = _hovered.Count - 1; i >= 0; i--)
        {
            var left = _hovered[i];
            if (node is not null && node.IsWithin(left))
                continue;
            _hovered.RemoveAt(i);
            Send<IPointerExitHandler>(left, static (handler, pointer) => handler.OnPointerExit(pointer), evenIfInactive: true);
        }

        Enter(node);
    }

    private void Enter(Node? node)
    {
        if (node is null || _hovered.Contains(node))
            return;
        Enter(node.Parent);
        _hovered.Add(node);
        Send<IPointerEnterHandler>(node, static (handler, pointer) => handler.OnPointerEnter(pointer));
    }

    private void Press(Node? target, bool isOnWorld)
    {
        _pressPosition = input.PointerPosition;
        _isDragging = false;
        _held = target;
        // Press and drag are looked up apart, so a button in a list leaves the button pressed and
        // the list ready to be dragged. A press that the series does not admit leaves no pressed
        // node, yet may still become a drag.
        _mayTap = _series.Admits(Nearest<IPressHandler>(target), input.Clicks);
        _pressed = _mayTap ? Nearest<IPressHandler>(target) : null;
        _dragged = Nearest<IDragHandler>(target);
        _wasPressDelivered = Allows(_pressed);
        if (_mayTap && (_wasPressDelivered || isOnWorld))
            _series.TakenBy(_pressed);
        if (!Allows(_dragged))
            _dragged = null;
        if (_wasPressDelivered)
            Send<IPointerDownHandler>(_pressed, static (handler, pointer) => handler.OnPointerDown(pointer));
    }

    private void Drag()
    {
        var slack = _dragged?.Get<IDragHandler>() is { FollowsAtOnce: true } ? 0 : screen.DragThreshold;
        if (!_isDragging && Vector2.Distance(_pressPosition, input.PointerPosition) > slack)
        {
            _isDragging = true;
            // Once the motion exceeds the slack, a drag handler on another node takes over: the
            // pressed node gets its pointer-up and can no longer be clicked. A node that handles
            // both keeps its press, and so does a button with no drag handler above it. With
            // nothing pressed, the motion only rules out a tap.
            if (_pressed is null || (_dragged is not null && _dragged != _pressed))
            {
                if (_wasPressDelivered)
                    Send<IPointerUpHandler>(_pressed, static (handler, pointer) => handler.OnPointerUp(pointer));
                _pressed = null;
                _wasPressDelivered = false;
                _mayTap = false;
            }

            Send<IBeginDragHandler>(_dragged, static (handler, pointer) => handler.OnBeginDrag(pointer));
        }

        if (_isDragging && input.PointerDelta != Vector2.Zero)
            Send<IDragHandler>(_dragged, static (handler, pointer) => handler.OnDrag(pointer));
    }

    private void Release(Node? target)
    {
        // Decided before anything is sent: a click may well change the filter or the tree.
        var isDelivered = _wasPressDelivered && Allows(_pressed);
        // Both sides are null when neither the press nor the release finds a press handler. That
        // is a tap as well, and the filter hears of it with a null node.
        var isTap = _mayTap && input.HasPointer && Nearest<IPressHandler>(target) == _pressed;
        if (isDelivered)
            Send<IPointerUpHandler>(_pressed, static (handler, pointer) => handler.OnPointerUp(pointer));
        if (isDelivered && isTap)
            Send<IPointerClickHandler>(_pressed, static (handler, pointer) => handler.OnPointerClick(pointer));
        // A component that was switched off during the drag still hears that it ended.
        if (_isDragging)
            Send<IEndDragHandler>(_dragged, static (handler, pointer) => handler.OnEndDrag(pointer), evenIfInactive: true);
        if (isTap)
        {
            _series.End(input.PointerPosition);
            FilterOf(_pressed ?? target)?.OnTap(_pressed, isDelivered);
        }

        _held = null;
        _pressed = null;
        _dragged = null;
        _isDragging = false;
    }

    private void Send<T>(Node? node, Action<T, PointerEvent> call, bool evenIfInactive = false)
    {
        // Liveness and the component count are read again before each call, because a handler may
        // destroy its node or change its components.
        for (var i = 0; node is { IsAlive: true } && i < node.Components.Count; i++)
        {
            if (node.Components[i] is T handler && (evenIfInactive || node.Components[i].IsActive))
                Log.Guard(static send => send.call(send.handler, send.Pointer), (call, handler, Pointer));
        }
    }
}
