/*
 * Renders SVG text into a square bitmap through one shared painting step, and returns it either as
 * raw pixels of a fixed size or as PNG bytes of a chosen size.
 */
using Billable.Engine.Ui;
using SkiaSharp;
using Svg.Skia;

namespace Billable.Engine.Desktop.Windowing;

/// <summary>Draws the game's icon, for its window and for its files. Safe from any thread.</summary>
public static class WindowIcon
{
    private const int Side = 128;

    public static SpritePixels Draw(string svg)
    {
        using var bitmap = Paint(svg, Side);
        return new SpritePixels(Side, Side, bitmap.Bytes);
    }

    public static byte[] DrawPng(string svg, int side)
    {
        using var bitmap = Paint(svg, side);
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    private static SKBitmap Paint(string svg, int side)
    {
        using var drawing = SKSvg.CreateFromSvg(svg);
        // Not disposed here, since it is returned: the caller owns it.
        var bitmap = new SKBitmap(side, side, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        // The width alone sets the scale, so a drawing 64 wide is doubled for a side of 128.
        canvas.Scale(side / drawing.Picture!.CullRect.Width);
        canvas.DrawPicture(drawing.Picture);
        return bitmap;
    }
}
