namespace Billable.Engine.Desktop.Painting;

/// <summary>
/// How many pixels an item's unit takes, and whether the item is upright and unscaled rather than in some motion.
/// </summary>
internal readonly record struct Zoom(float Scale, bool IsAtRest);
