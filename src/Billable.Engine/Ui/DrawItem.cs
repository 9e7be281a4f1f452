using System.Numerics;

namespace Billable.Engine.Ui;

/// <summary>One graphic as it stands on the screen this frame.</summary>
/// <param name="ToScreen">From the rectangle's own units, counted from its bottom left corner, to screen pixels.</param>
/// <param name="Clip">The screen area outside which nothing of it shows.</param>
/// <param name="Bounds">The screen area it may paint on, already clipped.</param>
public readonly record struct DrawItem(Graphic Graphic, Matrix3x2 ToScreen, Vector2 Size, float Alpha, Box Clip, Box Bounds);

/// <summary>A rectangle that stops the pointer this frame.</summary>
public readonly record struct HitArea(UiRect Rect, Matrix3x2 ToScreen, Vector2 Size, Box Bounds, bool IsInteractable)
{
    public bool Contains(Vector2 screenPoint) =>
        Bounds.Contains(screenPoint)
        && Matrix3x2.Invert(ToScreen, out var toLocal)
        && new Box(Vector2.Zero, Size).Contains(Vector2.Transform(screenPoint, toLocal));
}
