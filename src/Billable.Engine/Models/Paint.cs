namespace Billable.Engine.Models;

/// <summary>
/// A face's colour. In a palette slot above 0, it multiplies the colour that the mesh's user puts in that slot.
/// </summary>
public readonly record struct Paint(Rgba Colour, byte Slot = 0, bool Glows = false)
{
    /// <summary>Darker below 1; above 1, paler until white at 2.</summary>
    public Paint Shaded(float shade) =>
        this with
        {
            Colour = Rgba.Lerp(Colour, (shade < 1 ? Rgba.Black : Rgba.White).WithAlpha(Colour.A), MathF.Abs(shade - 1)),
        };
}
