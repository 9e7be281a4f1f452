/*
 * Measures the gap between two colours either as a cheap sum of channel differences or, for
 * perceived difference, by converting both to Lab first. ToLab returns lightness in X, the
 * green-red axis in Y and the blue-yellow axis in Z, and ColorDistance relies on that order.
 */
using System.Numerics;
using Billable.Engine;

namespace Billable.Framework.Core.Utilities;

/// <summary>How far apart two colours are. Alpha plays no part.</summary>
public static class ColourDistance
{
    /// <summary>The sum of the channels' differences, each on the scale of 0 to 255.</summary>
    public static int Distance(Rgba a, Rgba b) => Step(a.R, b.R) + Step(a.G, b.G) + Step(a.B, b.B);

    /// <summary>The CIE94 difference, which follows what the eye sees.</summary>
    public static float ColorDistance(Rgba a, Rgba b)
    {
        Vector3 first = ToLab(a),
            second = ToLab(b);
        var chroma = float.Hypot(first.Y, first.Z);
        var lightnessGap = first.X - second.X;
        var chromaGap = chroma - float.Hypot(second.Y, second.Z);
        var gap = Vector3.Distance(first, second);
        // Passing this test implies that gap exceeds |lightnessGap| + |chromaGap|, so the root's
        // argument is positive and cannot give NaN. Otherwise hue counts as 0.
        var hueGap =
            MathF.Sqrt(gap) > MathF.Sqrt(MathF.Abs(lightnessGap)) + MathF.Sqrt(MathF.Abs(chromaGap))
                ? MathF.Sqrt((gap * gap) - (lightnessGap * lightnessGap) - (chromaGap * chromaGap))
                : 0f;
        // Only the first colour's chroma sets the divisors, so swapping the arguments can change
        // the result. At chroma 100 they are 5.5 and 2.5.
        return new Vector3(lightnessGap, chromaGap / (1f + (0.045f * chroma)), hueGap / (1f + (0.015f * chroma))).Length();
    }

    /// <summary>
    /// The cast drops the fraction: 0.5 against 0 gives 127.
    /// </summary>
    private static int Step(float a, float b) => (int)(MathF.Abs(a - b) * 255f);

    private static Vector3 ToLab(Rgba colour)
    {
        var linear = new Vector3(Linear(colour.R), Linear(colour.G), Linear(colour.B)) * 100f;
        var x = Compress(Vector3.Dot(linear, new Vector3(0.4124f, 0.3576f, 0.1805f)));
        var y = Compress(Vector3.Dot(linear, new Vector3(0.2126f, 0.7152f, 0.0722f)));
        var z = Compress(Vector3.Dot(linear, new Vector3(0.0193f, 0.1192f, 0.9505f)));
        return new Vector3((116f * y) - 16f, 500f * (x - y), 200f * (y - z));
    }

    private static float Linear(float c) => c <= 0.04045f ? c / 12.92f : MathF.Pow((c + 0.055f) / 1.055f, 2.4f);

    private static float Compress(float t) => t > 0.008856f ? MathF.Cbrt(t) : (7.787f * t) + (16f / 116f);
}
