using System.Numerics;
using Billable.Engine;
using Billable.Engine.Tree;

namespace Billable.Framework.Core.Utilities;

/// <summary>Small helpers for copies of templates and for colours. Alpha plays no part in any of the latter.</summary>
public static class Tools
{
    private const int HexDigits = 6;

    /// <summary>A placed copy. Unless <paramref name="worldPositionStays"/>, the placement is taken from the parent's.</summary>
    public static Node Instantiate(Template template, Node parent, Vector3 position, Quaternion rotation, bool worldPositionStays)
    {
        var copy = template.Build();
        copy.Transform.Position = position;
        copy.Transform.Rotation = rotation;
        copy.SetParent(parent, worldPositionStays);
        return copy;
    }

    /// <inheritdoc cref="Instantiate(Template, Node, Vector3, Quaternion, bool)"/>
    public static T Instantiate<T>(Template template, Node parent, Vector3 position, Quaternion rotation, bool worldPositionStays)
        where T : class => Instantiate(template, parent, position, rotation, worldPositionStays).Require<T>();

    /// <summary>A copy at the world's origin, in no scene.</summary>
    public static T Instantiate<T>(Template template, Stage stage)
        where T : class => Instantiate<T>(template, stage.Root, Vector3.Zero, Quaternion.Identity, worldPositionStays: true);

    /// <summary>The opaque colour of the first six digits, which have no "#" before them.</summary>
    public static Rgba HexToRGB(string hex) => Rgba.Parse(hex[..HexDigits]);

    /// <summary>"RRGGBB".</summary>
    public static string ColorToHex(Rgba color) => color.ToString().Substring(1, HexDigits);

    /// <summary>The sum of the channels' differences, each on the scale of 0 to 255.</summary>
    public static int Distance(Rgba a, Rgba b) => Step(a.R, b.R) + Step(a.G, b.G) + Step(a.B, b.B);

    /// <summary>The CIE94 difference, which follows what the eye sees.</summary>
    public static float ColorDistance(Rgba a, Rgba b)
    {
        var first = XYZToCIE_LAB(ToXyz(a));
        var second = XYZToCIE_LAB(ToXyz(b));
        var lightnessGap = first.L - second.L;
        var chromaGap = first.Chroma - second.Chroma;
        var gap = new Vector3(lightnessGap, first.A - second.A, first.B - second.B).Length();
        var hueGap =
            MathF.Sqrt(gap) > MathF.Sqrt(MathF.Abs(lightnessGap)) + MathF.Sqrt(MathF.Abs(chromaGap))
                ? MathF.Sqrt((gap * gap) - (lightnessGap * lightnessGap) - (chromaGap * chromaGap))
                : 0f;
        return new Vector3(
            lightnessGap,
            chromaGap / (1f + (0.045f * first.Chroma)),
            hueGap / (1f + (0.015f * first.Chroma))
        ).Length();
    }

    /// <summary>Takes the values as they are, without dividing them by a reference white.</summary>
    public static CIE_LAB XYZToCIE_LAB(Vector3 xyz)
    {
        var x = Compress(xyz.X);
        var y = Compress(xyz.Y);
        var z = Compress(xyz.Z);
        return new CIE_LAB((116f * y) - 16f, 500f * (x - y), 200f * (y - z));
    }

    private static int Step(float a, float b) => (int)(MathF.Abs(a - b) * 255f);

    private static Vector3 ToXyz(Rgba colour)
    {
        var linear = new Vector3(Linear(colour.R), Linear(colour.G), Linear(colour.B)) * 100f;
        return new Vector3(
            Vector3.Dot(linear, new Vector3(0.4124f, 0.3576f, 0.1805f)),
            Vector3.Dot(linear, new Vector3(0.2126f, 0.7152f, 0.0722f)),
            Vector3.Dot(linear, new Vector3(0.0193f, 0.1192f, 0.9505f))
        );
    }

    private static float Linear(float c) => c <= 0.04045f ? c / 12.92f : MathF.Pow((c + 0.055f) / 1.055f, 2.4f);

    private static float Compress(float t) => t > 0.008856f ? MathF.Cbrt(t) : (7.787f * t) + (16f / 116f);

    /// <summary>A colour as its lightness and its places on the green-red and blue-yellow axes.</summary>
    public readonly record struct CIE_LAB(float L, float A, float B)
    {
        public float Chroma => float.Hypot(A, B);
    }
}
