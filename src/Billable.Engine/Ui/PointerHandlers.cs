using System.Numerics;

namespace Billable.Engine.Ui;

/// <summary>The pointer at the moment of an event, in screen pixels.</summary>
/// <param name="Delta">Its motion in this frame.</param>
/// <param name="Wheel">Notches turned, positive away from the player.</param>
public readonly record struct PointerEvent(
    Vector2 Position,
    Vector2 Delta = default,
    Vector2 PressPosition = default,
    float Wheel = 0
);

/// <summary>
/// A component that reacts to the pointer. Its node's rectangle stops the pointer even where nothing is painted.
/// </summary>
public interface IPointerHandler
{
    /// <summary>While false, events go to the nodes above as if the component were not there.</summary>
    bool TakesPointer => true;
}

/// <summary>Told to the node under the pointer and to every node above it.</summary>
public interface IPointerEnterHandler : IPointerHandler
{
    void OnPointerEnter(PointerEvent pointer);
}

/// <summary>Also told when something comes to cover the node, or it is switched off under the pointer.</summary>
public interface IPointerExitHandler : IPointerHandler
{
    void OnPointerExit(PointerEvent pointer);
}

/// <summary>A press goes to the nearest node, from the one that was hit upwards, that has any of these.</summary>
public interface IPressHandler : IPointerHandler
{
    /// <summary>
    /// Whether a stray click would do harm, as on a price in gems. The control then takes only one click of a series, and none
    /// that may end a slow double click on what stood in its place.
    /// </summary>
    bool MustBeMeant => false;

    /// <summary>
    /// Whether a click costs something, such as money. Then none counts that may end a slow double click on the world.
    /// </summary>
    bool Spends => false;
}

public interface IPointerDownHandler : IPressHandler
{
    void OnPointerDown(PointerEvent pointer);
}

/// <summary>The press ended, wherever the pointer is by then, or another node took it over as a drag.</summary>
public interface IPointerUpHandler : IPressHandler
{
    void OnPointerUp(PointerEvent pointer);
}

public interface IPointerClickHandler : IPressHandler
{
    void OnPointerClick(PointerEvent pointer);
}

/// <summary>A drag goes to the nearest node that has one of these; so do its beginning and its end.</summary>
public interface IDragHandler : IPointerHandler
{
    /// <summary>
    /// Whether the first pixel of motion is a drag already, as for a thumb or a handle. Elsewhere a hand that wobbles still
    /// clicks.
    /// </summary>
    bool FollowsAtOnce => false;

    void OnDrag(PointerEvent pointer);
}

public interface IBeginDragHandler : IPointerHandler
{
    void OnBeginDrag(PointerEvent pointer);
}

public interface IEndDragHandler : IPointerHandler
{
    void OnEndDrag(PointerEvent pointer);
}

public interface IWheelHandler : IPointerHandler
{
    void OnWheel(PointerEvent pointer);
}
