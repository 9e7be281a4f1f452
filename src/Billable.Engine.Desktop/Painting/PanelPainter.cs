/*
 * Builds a plate from several rounded rectangles laid over one another. Paint works out the area
 * and colour of each layer, and Draw sets the outline and colour and paints it. The layers share
 * one SKPaint, so a layer that sets a mask filter, shader or stroke has to undo it before the next
 * is drawn. The area is expected to start at 0, 0.
 */
using Billable.Engine.Ui;
using SkiaSharp;

namespace Billable.Engine.Desktop.Painting;

/// <summary>Paints rounded plates: shadow, lip, face, gloss and border, in that order.</summary>
internal sealed class PanelPainter : IDisposable
{
    private const float ShadowStrength = 0.34f;
    private const float GlossMargin = 5f;
    private const float MaxGlossDepth = 48f;

    // Shades lean towards blue; plain black would muddy the warm colours.
    private static readonly Rgba Shade = new(0.06f, 0.08f, 0.2f);

    private readonly SKPaint _paint = new() { IsAntialias = true };
    private readonly SKRoundRect _outline = new();
    private readonly SKPoint[] _radii = new SKPoint[4];
    /// <summary>
    /// One blur for each shadow size met, kept until Dispose.
    /// </summary>
    private readonly Dictionary<float, SKMaskFilter> _blurs = [];

    public void Paint(SKCanvas canvas, PanelShape shape, SKRect area, Rgba color)
    {
        if (shape.Shadow > 0)
        {
            if (!_blurs.TryGetValue(shape.Shadow, out var blur))
            {
                blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, shape.Shadow / 2);
                _blurs[shape.Shadow] = blur;
            }

            _paint.MaskFilter = blur;
            var beneath = SKRect.Create(0, shape.Shadow / 2, area.Width, area.Height);
            // Squaring the alpha makes the shadow fade faster than the plate: at half alpha its
            // strength is 0.34 * 0.25 = 0.085.
            Draw(canvas, shape, beneath, Shade.WithAlpha(ShadowStrength * color.A * color.A));
            _paint.MaskFilter = null;
        }

        var face = area with { Bottom = area.Bottom - shape.Lip };
        // The lip is the face's shape moved down, and the face then covers all but its lower edge.
        // With a height of 60 and a lip of 6, the lip spans 6 to 60 and the face 0 to 54.
        if (shape.Lip > 0)
            Draw(canvas, shape, area with { Top = Math.Min(shape.Lip, area.MidY) }, color.Towards(Shade, shape.LipShade));
        // The gradient is opaque because Skia multiplies a shader by the paint's alpha, which Draw
        // sets from the colour. Otherwise a faded plate would fade twice.
        using (_paint.Shader = shape.Sheen > 0 ? Sheen(face, color.WithAlpha(1), shape.Sheen) : null)
            Draw(canvas, shape, face, color);
        // The shader has been disposed by now, so the paint must not keep it for the next layer.
        _paint.Shader = null;

        if (shape.Gloss > 0)
        {
            // A face 70 high with a border of 2 gets a margin of 2 + 5 = 7. The gleam then runs
            // from 7 down to 32.2, and its sides are inset by 10.5.
            var margin = shape.Border + Math.Min(face.Height / 7, GlossMargin);
            var gleam = new SKRect(
                margin * 1.5f,
                margin,
                face.Right - margin * 1.5f,
                Math.Min(face.Height * 0.46f, MaxGlossDepth)
            );
            Draw(canvas, shape with { Radius = shape.Radius - margin }, gleam, Rgba.White.WithAlpha(shape.Gloss * color.A));
        }

        if (shape.Border <= 0)
            return;
        // A stroke lies half on either side of its line. Moving the line in by half the width puts
        // the border's outer edge on the edge of the area, lip included.
        var inset = shape.Border / 2;
        _paint.IsStroke = true;
        _paint.StrokeWidth = shape.Border;
        Draw(
            canvas,
            shape with
            {
                Radius = shape.Radius - inset,
            },
            SKRect.Inflate(area, -inset, -inset),
            shape.BorderColor.Faded(color.A)
        );
        _paint.IsStroke = false;
    }

    public void Dispose()
    {
        _paint.Dispose();
        _outline.Dispose();
        foreach (var blur in _blurs.Values)
            blur.Dispose();
    }

    private static SKShader Sheen(SKRect face, Rgba color, float amount) =>
        SKShader.CreateLinearGradient(
            new SKPoint(0, face.Top),
            new SKPoint(0, face.Bottom),
            [(SKColor)color.Towards(Rgba.White, amount).ToSkia(), (SKColor)color.ToSkia()],
            SKShaderTileMode.Clamp
        );

    private void Draw(SKCanvas canvas, PanelShape shape, SKRect area, Rgba color)
    {
        // Callers subtract margins from the radius, so it can arrive negative. The upper limit is
        // half the shorter side, where the ends become round.
        var radius = Math.Max(0, Math.Min(shape.Radius, Math.Min(area.Width, area.Height) / 2));
        var round = new SKPoint(radius, radius);
        // The order of corners is top left, top right, bottom right, bottom left, so the first two
        // are the top.
        _radii.AsSpan(0, 2).Fill(shape.SquareTop ? default : round);
        _radii.AsSpan(2, 2).Fill(shape.SquareBottom ? default : round);
        _outline.SetRectRadii(area, _radii);
        _paint.ColorF = color.ToSkia();
        canvas.DrawRoundRect(_outline, _paint);
    }
}
