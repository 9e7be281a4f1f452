/*
 * Extension methods that derive one colour from another without changing the colour passed in.
 */
using SkiaSharp;

namespace Billable.Engine.Desktop.Painting;

/// <summary>The changes of colour that the painters share.</summary>
internal static class Colors
{
    public static SKColorF ToSkia(this Rgba color) => new(color.R, color.G, color.B, color.A);

    public static Rgba Faded(this Rgba color, float alpha) => color.WithAlpha(color.A * alpha);

    /// <summary>
    /// The target borrows this colour's alpha first, so only the hue moves and transparency stays
    /// put.
    /// </summary>
    public static Rgba Towards(this Rgba color, Rgba other, float amount) => Rgba.Lerp(color, other.WithAlpha(color.A), amount);

    public static Rgba Drained(this Rgba color)
    {
        // The weights add up to 1, so white stays white, while pure red becomes a grey of 0.3.
        var level = 0.3f * color.R + 0.59f * color.G + 0.11f * color.B;
        return new Rgba(level, level, level, color.A);
    }
}
