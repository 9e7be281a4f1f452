/*
 * Turns one draw list item into canvas calls. Paint converts the item's y-up placement into a
 * y-down pixel matrix, works out the zoom, sets clip and transform, and then chooses by the type
 * of graphic: labels go to TextPainter, plates to PanelPainter and sprites to SpriteCache. Those
 * painters get an area that starts at 0, 0 and rely on the transform set here. The sprite cache is
 * shared with TextPainter.
 */
using System.Numerics;
using Billable.Engine.Graphics;
using Billable.Engine.Input;
using Billable.Engine.Ui;
using SkiaSharp;

namespace Billable.Engine.Desktop.Painting;

/// <summary>
/// Paints one item of the draw list. The painters it calls work in canvas units from the top left corner, y down.
/// </summary>
internal sealed class ItemPainter(SpriteCache sprites) : IDisposable
{
    private readonly PanelPainter _panels = new();
    private readonly TextPainter _text = new(sprites);
    private readonly SKPaint _picturePaint = new();

    public void Paint(SKCanvas canvas, in DrawItem item, Screen screen)
    {
        var size = item.Size;
        var clip = item.Clip;
        // The leftmost matrix applies first: it turns y-down units within the item into its y-up
        // ones, and the last turns y-up screen positions into y-down pixels.
        var toPixels = new Matrix3x2(1, 0, 0, -1, 0, size.Y) * item.ToScreen * new Matrix3x2(1, 0, 0, -1, 0, screen.Height);
        var scale = Math.Max(toPixels.X.Length(), toPixels.Y.Length());
        var restScale = CanvasScaler.ScaleToFit(CanvasScaler.DefaultReferenceSize, screen.Size);
        // Any rotation gives M12 a value, so only an upright item at the resting scale may be
        // snapped to pixels.
        var zoom = new Zoom(scale, restScale, toPixels.M12 == 0 && MathF.Abs(scale - restScale) < 0.0001f);
        if (zoom.IsAtRest)
        {
            // Edges on whole pixels stay sharp, and neighbours meet without a seam.
            var corner = Vector2.Round(toPixels.Translation);
            // Rounds the far corner too, not the size alone. At scale 1.5, a left edge at 10.4 and
            // a width of 33 end at 59.9, so the plate covers pixels 10 to 60, which is 33.33
            // units. It never gets thinner than one pixel.
            if (item.Graphic is Panel)
                size = Vector2.Max(Vector2.Round(toPixels.Translation + size * scale) - corner, Vector2.One) / scale;
            toPixels.Translation = corner;
        }

        canvas.Save();
        // The clip is in screen pixels, so it has to be set before the item's transform is added.
        canvas.ClipRect(new SKRect(clip.Min.X, screen.Height - clip.Max.Y, clip.Max.X, screen.Height - clip.Min.Y));
        // SKMatrix takes its values row by row for column vectors, hence M21 before M12.
        canvas.Concat(new SKMatrix(toPixels.M11, toPixels.M21, toPixels.M31, toPixels.M12, toPixels.M22, toPixels.M32, 0, 0, 1));
        var color = item.Graphic.Color.Faded(item.Alpha);
        if (item.Graphic is Label label)
            _text.Paint(canvas, label, size, color, zoom);
        else if (item.Graphic is PictureView view)
            PaintPicture(canvas, view.Picture, SKRect.Create(size.X, size.Y), color);
        else if (item.Graphic is Image { FillAmount: > 0 } image && size is { X: > 0, Y: > 0 })
            PaintImage(canvas, image, SKRect.Create(size.X, size.Y), color, zoom);
        canvas.Restore();
    }

    /// <summary>
    /// Takes the sprite cache along, although it was passed in. TextPainter uses the same one and
    /// leaves it alone.
    /// </summary>
    public void Dispose()
    {
        _panels.Dispose();
        _text.Dispose();
        _picturePaint.Dispose();
        sprites.Dispose();
    }

    private static void ClipToFill(SKCanvas canvas, Image image, SKRect area)
    {
        if (image.FillMethod != FillMethod.Radial)
        {
            // A horizontal fill keeps the left part, a vertical one the bottom: at a height of 40
            // and a fill of 0.25, the top moves to 30.
            canvas.ClipRect(
                image.FillMethod == FillMethod.Horizontal
                    ? area with
                    {
                        Right = area.Width * image.FillAmount,
                    }
                    : area with
                    {
                        Top = area.Height * (1 - image.FillAmount),
                    },
                antialias: true
            );
            return;
        }

        using var builder = new SKPathBuilder();
        builder.MoveTo(area.MidX, area.MidY);
        // Starts at twelve o'clock and runs clockwise, so 0.25 shows the upper right quarter. The
        // oval is three times the area's size, which keeps the arc outside the area's corners.
        builder.ArcTo(SKRect.Inflate(area, area.Width, area.Height), -90, 360 * image.FillAmount, forceMoveTo: false);
        using var wedge = builder.Detach();
        canvas.ClipPath(wedge, antialias: true);
    }

    private void PaintPicture(SKCanvas canvas, OffscreenPicture picture, SKRect area, Rgba color)
    {
        var info = new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888);
        using var image = SKImage.FromPixelCopy(info, picture.Bytes);
        // Only the alpha of the item's colour counts here; the picture keeps its own colours.
        _picturePaint.ColorF = new SKColorF(1, 1, 1, color.A);
        canvas.DrawImage(image, area.AspectFit(info.Size), new SKSamplingOptions(SKFilterMode.Linear), _picturePaint);
    }

    private void PaintImage(SKCanvas canvas, Image image, SKRect area, Rgba color, Zoom zoom)
    {
        // A bar keeps its round end however far it is filled.
        if (image is Panel { FillMethod: FillMethod.Horizontal, FillAmount: < 1 } bar)
            area.Right = Math.Max(area.Width * bar.FillAmount, Math.Min(Math.Min(bar.Shape.Radius * 2, area.Height), area.Width));
        else if (image.FillAmount < 1)
            ClipToFill(canvas, image, area);

        if (image is Panel panel)
        {
            // The colour belongs to the plate. A sprite on top is then painted untinted, with just
            // the alpha carried over.
            _panels.Paint(canvas, panel.Shape, area, image.Grey ? color.Drained() : color);
            color = Rgba.White.WithAlpha(color.A);
        }

        if (image.Sprite is { } sprite)
            sprites.Paint(canvas, sprite, area, color, image.Grey, zoom);
    }
}
