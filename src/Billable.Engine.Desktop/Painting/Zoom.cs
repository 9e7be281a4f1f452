namespace Billable.Engine.Desktop.Painting;

/// <summary>How many pixels an item's unit takes.</summary>
/// <param name="Scale">In this frame.</param>
/// <param name="RestScale">When nothing scales the item.</param>
/// <param name="IsAtRest">Whether the item is upright and unscaled rather than in some motion.</param>
internal readonly record struct Zoom(float Scale, float RestScale, bool IsAtRest);
