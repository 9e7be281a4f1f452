namespace Billable.Engine.Graphics;

/// <summary>The colours of a mesh's numbered slots, so that one mesh serves for any skin, hair or clothes.</summary>
public sealed class Palette
{
    public const int SlotCount = 7;

    private readonly Rgba[] _colours;

    /// <param name="colours">For slots 1, 2, 3 and so on. The remaining slots are white.</param>
    public Palette(params ReadOnlySpan<Rgba> colours)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(colours.Length, SlotCount);
        _colours = colours.ToArray();
    }

    public static Palette Plain { get; } = new();

    public Rgba this[int slot] => slot >= 1 && slot <= _colours.Length ? _colours[slot - 1] : Rgba.White;
}
