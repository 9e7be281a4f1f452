/*
 * Draws a typeset label in up to three passes: the outline, the letters over it, and then the
 * sprites set among the text. Both letter passes go through PaintRuns, which cuts the glyphs into
 * runs of one style and draws each as a text blob. Fonts, blob builder and paint are reused, so
 * their settings have to be made anew before each run.
 */
using System.Numerics;
using Billable.Engine.Ui;
using Billable.Engine.Ui.Typesetting;
using SkiaSharp;

namespace Billable.Engine.Desktop.Painting;

/// <summary>Paints a label's glyphs exactly where the engine has set them.</summary>
internal sealed class TextPainter(SpriteCache sprites) : IDisposable
{
    /// <summary>
    /// Negative because y points down: a point 10 above the baseline moves 2 to the right.
    /// </summary>
    private const float ItalicSkew = -0.2f;

    // In pixels. Below this, slight hinting runs the dot of a bold "i" into its stem. Above it, it is the sharper one.
    private const float SmallBold = 13.1f;

    /// <summary>
    /// Indexed by the weight's numeric value, so the values of FontWeight have to run from 0
    /// without gaps.
    /// </summary>
    private readonly SKFont[] _fonts = [.. Enum.GetValues<FontWeight>().Select(Load)];
    private readonly SKTextBlobBuilder _builder = new();
    private readonly SKPaint _paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };

    public void Paint(SKCanvas canvas, Label label, Vector2 size, Rgba color, Zoom zoom)
    {
        var block = label.Typeset(size);
        // Cut only after typesetting, so letters do not move while a text is being revealed.
        var glyphs = block.Glyphs[..Math.Clamp(label.MaxVisibleCharacters, 0, block.Glyphs.Length)];
        if (label.Outline > 0)
        {
            _paint.IsStroke = true;
            // Half of the stroke falls inside the letters, where the fill covers it, so double
            // width leaves the outline as wide as asked.
            _paint.StrokeWidth = label.Outline * 2;
            PaintRuns(canvas, glyphs, block.FontSize, label.OutlineColor.Faded(color.A), zoom, drop: label.Outline / 2);
            _paint.IsStroke = false;
        }

        PaintRuns(canvas, glyphs, block.FontSize, color, zoom, drop: 0);
        foreach (var glyph in glyphs)
        {
            if (glyph.Sprite is not { } sprite)
                continue;
            // The advance is a fraction of the font size. The square stands mostly above the
            // baseline: with a side of 20, 15.8 above and 4.2 below.
            var side = glyph.Advance * block.FontSize;
            var area = SKRect.Create(glyph.Position.X, glyph.Position.Y - side * 0.79f, side, side);
            sprites.Paint(canvas, sprite, area, Rgba.White.WithAlpha(color.A), grey: false, zoom);
        }
    }

    public void Dispose()
    {
        _builder.Dispose();
        _paint.Dispose();
        foreach (var font in _fonts)
            font.Dispose();
    }

    private static SKFont Load(FontWeight weight)
    {
        using var data = SKData.CreateCopy(FontMetrics.ReadFont(weight));
        return new SKFont(SKTypeface.FromData(data)) { Subpixel = true, Edging = SKFontEdging.Antialias };
    }

    private void PaintRuns(SKCanvas canvas, ReadOnlySpan<Glyph> glyphs, float fontSize, Rgba color, Zoom zoom, float drop)
    {
        while (glyphs.Length > 0)
        {
            var style = glyphs[0].Style;
            var count = 1;
            // A run has one font and one colour, so it ends where the style changes.
            while (count < glyphs.Length && glyphs[count].Style == style)
                count++;
            var font = _fonts[(int)style.Weight];
            font.Size = fontSize;
            font.SkewX = style.Italic ? ItalicSkew : 0;
            // Measured in pixels on the screen: a font size of 20 at scale 0.6 makes 12 and counts
            // as small.
            var isSmallBold = style.Weight == FontWeight.ExtraBold && fontSize * zoom.Scale < SmallBold;
            font.Hinting = isSmallBold ? SKFontHinting.Normal : SKFontHinting.Slight;
            var run = _builder.AllocateRawPositionedRun(font, count);
            for (var i = 0; i < count; i++)
            {
                // Sprites and line breaks become spaces, which keeps glyphs and positions in step.
                run.Glyphs[i] = font.GetGlyph(glyphs[i] is { Sprite: null, Character: not '\n' } ? glyphs[i].Character : ' ');
                run.Positions[i] = new SKPoint(glyphs[i].Position.X, glyphs[i].Position.Y);
            }

            // A colour set within the text applies to the fill only; the outline keeps its own.
            _paint.ColorF = (style.Color is { } tagged && !_paint.IsStroke ? tagged.Faded(color.A) : color).ToSkia();
            // Building also empties the builder for the next run.
            using var blob = _builder.Build();
            canvas.DrawText(blob, 0, drop, _paint);
            glyphs = glyphs[count..];
        }
    }
}
