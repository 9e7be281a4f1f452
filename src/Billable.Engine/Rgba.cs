/*
 * Holds a colour as four floats and converts it to and from hex text. Arithmetic leaves the
 * channels unclamped, so a value outside 0 to 1 survives until ToString limits it.
 */
using System.Globalization;

namespace Billable.Engine;

/// <summary>An sRGB colour with straight alpha, each channel from 0 to 1.</summary>
public readonly record struct Rgba(float R, float G, float B, float A = 1f)
{
    public static Rgba White => new(1, 1, 1);

    public static Rgba Black => new(0, 0, 0);

    public static Rgba Clear => new(0, 0, 0, 0);

    public static Rgba operator *(Rgba a, Rgba b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Rgba Lerp(Rgba from, Rgba to, float t) =>
        new(float.Lerp(from.R, to.R, t), float.Lerp(from.G, to.G, t), float.Lerp(from.B, to.B, t), float.Lerp(from.A, to.A, t));

    /// <summary>Reads "RRGGBB" or "RRGGBBAA", with or without a leading "#".</summary>
    public static Rgba Parse(string text) =>
        TryParse(text, out var colour) ? colour : throw new FormatException($"'{text}' is not a colour such as #35B15F.");

    public static bool TryParse(ReadOnlySpan<char> text, out Rgba colour)
    {
        colour = default;
        var digits = text.StartsWith('#') ? text[1..] : text;
        if (digits.Length is not (6 or 8) || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, null, out var bits))
            return false;
        // Six digits get an opaque alpha byte appended, so both lengths unpack alike: 35B15F
        // becomes 35B15FFF.
        if (digits.Length == 6)
            bits = (bits << 8) | 0xFF;
        // Each cast keeps the low eight bits left after the shift, so a red of 0x35 gives 53 /
        // 255, about 0.208.
        colour = new Rgba((byte)(bits >> 24) / 255f, (byte)(bits >> 16) / 255f, (byte)(bits >> 8) / 255f, (byte)bits / 255f);
        return true;
    }

    public Rgba WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>"#RRGGBBAA", the form that colour tags in text take.</summary>
    public override string ToString() => $"#{ToByte(R):X2}{ToByte(G):X2}{ToByte(B):X2}{ToByte(A):X2}";

    /// <summary>
    /// Rounding rather than truncating lets a parsed byte come back unchanged; 0.5 gives 127.5,
    /// which rounds to 128.
    /// </summary>
    private static byte ToByte(float channel) => (byte)MathF.Round(Math.Clamp(channel, 0f, 1f) * 255f);
}
