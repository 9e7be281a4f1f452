/*
 * Parses the embedded font of each weight once and answers how wide a character is, as a fraction
 * of the font size. ReadAdvances finds the tables it needs, then walks the character map and looks
 * up each glyph's width. The resulting dictionaries are shared through Shipped, the only instance.
 */
using System.Buffers.Binary;
using System.Text;

namespace Billable.Engine.Ui.Typesetting;

/// <summary>
/// Advance widths read from the font files that are painted, so text is laid out alike with and without a window.
/// </summary>
public sealed class FontMetrics : ITextMeasure
{
    private const float MissingGlyphAdvance = 0.6f;

    /// <summary>
    /// Indexed by the numeric value of the weight, so the enum's values must run from 0 without
    /// gaps.
    /// </summary>
    private readonly Dictionary<char, float>[] _advances = Array.ConvertAll(Enum.GetValues<FontWeight>(), ReadAdvances);

    private FontMetrics() { }

    public static FontMetrics Shipped { get; } = new();

    /// <summary>The TrueType file of a weight.</summary>
    public static byte[] ReadFont(FontWeight weight)
    {
        using var stream = typeof(FontMetrics).Assembly.GetManifestResourceStream($"OpenSans-{weight}.ttf")!;
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }

    public float Advance(char character, FontWeight weight) =>
        _advances[(int)weight].TryGetValue(character, out var advance) ? advance : MissingGlyphAdvance;

    public bool HasGlyph(char character) => _advances[0].ContainsKey(character);

    private static Dictionary<char, float> ReadAdvances(FontWeight weight)
    {
        var font = ReadFont(weight);
        int Word(int at) => BinaryPrimitives.ReadUInt16BigEndian(font.AsSpan(at));
        int Long(int at) => BinaryPrimitives.ReadInt32BigEndian(font.AsSpan(at));
        int Table(string tag)
        {
            // Table records follow a 12-byte header, 16 bytes each, with the table's offset at
            // byte 8.
            var record = 12;
            while (Encoding.ASCII.GetString(font, record, 4) != tag)
                record += 16;
            return Long(record + 8);
        }

        var unitsPerEm = Word(Table("head") + 18);
        var metricCount = Word(Table("hhea") + 34);
        var metrics = Table("hmtx");
        var maps = Table("cmap");

        // Format 4 maps the basic plane in segments, described by four parallel arrays.
        var record = maps + 4;
        while (Word(maps + Long(record + 4)) != 4)
            record += 8;
        var map = maps + Long(record + 4);
        var stride = Word(map + 6);
        var advances = new Dictionary<char, float>();
        for (var segment = map + 14; segment < map + 14 + stride; segment += 2)
        {
            var last = Word(segment);
            var first = Word(segment + 2 + stride);
            var delta = Word(segment + 2 + stride * 2);
            var range = segment + 2 + stride * 3;
            // Leaves out the code 65535, with which the last segment closes the map.
            for (var code = first; code <= last && code < char.MaxValue; code++)
            {
                // The cast wraps the sum at 65536: code 65 with a delta of 65507 gives glyph 36. A
                // range offset other than 0 counts from its own position in the file.
                var glyph = (ushort)(delta + (Word(range) == 0 ? code : Word(range + Word(range) + (code - first) * 2)));
                // Glyphs past the last full metric share its advance, hence the cap. Glyph 0 means
                // missing and is left out, so Advance falls back.
                if (glyph != 0)
                    advances[(char)code] = (float)Word(metrics + Math.Min(glyph, metricCount - 1) * 4) / unitsPerEm;
            }
        }

        return advances;
    }
}
