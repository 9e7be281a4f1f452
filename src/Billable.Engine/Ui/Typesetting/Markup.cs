/*
 * Turns tagged text into a flat list of glyphs in one pass from left to right. The current style
 * is a local value that tags change and later glyphs copy, so nothing is kept between calls.
 * Glyphs are appended without positions; TextBlock clears its list first, then breaks and places
 * them.
 */
namespace Billable.Engine.Ui.Typesetting;

/// <summary>
/// Reads the tags in a text: <c>b</c>, <c>i</c> and <c>color=#RRGGBB</c> (or <c>red</c>) with their closing forms, <c>br</c>,
/// and <c>sprite=NAME</c> for an icon in the line. Anything else in angle brackets is plain text.
/// </summary>
public static class Markup
{
    public const float SpriteAdvance = 1.25f;

    private const char SpriteCharacter = '\uFFFC';
    private const string Red = "#E8504A";
    private const int MaxColorDepth = 8;

    public static void Parse(ReadOnlySpan<char> text, FontWeight weight, ITextMeasure measure, List<Glyph> glyphs)
    {
        Span<Rgba?> outerColors = stackalloc Rgba?[MaxColorDepth];
        var style = new GlyphStyle(weight, false, null);
        var depth = 0;
        for (var i = 0; i < text.Length; i++)
        {
            // Stays -1 where no tag can start. An unknown tag sets it to 0, so just its "<" is
            // added and reading resumes at the next character: "<x<b>" gives "<x" and then turns
            // bold.
            var length = text[i] == '<' ? text[i..].IndexOf('>') : -1;
            var tag = length > 0 ? text.Slice(i + 1, length - 1) : [];
            var value = tag[(tag.IndexOf('=') + 1)..].Trim('"');
            if (tag is "b" or "/b")
                style = style with { Weight = tag is "b" ? FontWeight.ExtraBold : weight };
            else if (tag is "i" or "/i")
                style = style with { Italic = tag is "i" };
            else if (tag is "br")
                glyphs.Add(new Glyph('\n', style, 0));
            else if (tag is "/color")
                style = style with { Color = depth > 0 ? outerColors[--depth] : null };
            else if (
                tag.StartsWith("color=")
                && depth < MaxColorDepth
                && Rgba.TryParse(value is "red" ? Red : value, out var color)
            )
            {
                // Keeps the colour outside this tag for its closing form to restore. An opening
                // tag beyond eight nested colours fails the test above and stays as text.
                outerColors[depth++] = style.Color;
                style = style with { Color = color };
            }
            else if (tag.StartsWith("sprite="))
                glyphs.Add(new Glyph(SpriteCharacter, style, SpriteAdvance, value.ToString()));
            else
                length = 0;

            if (length == 0 && text[i] != '\r')
                glyphs.Add(new Glyph(text[i], style, text[i] == '\n' ? 0 : measure.Advance(text[i], style.Weight)));
            i += length;
        }
    }
}
