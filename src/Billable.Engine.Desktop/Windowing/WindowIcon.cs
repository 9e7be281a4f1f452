using Billable.Engine.Ui;
using SkiaSharp;
using Svg.Skia;

namespace Billable.Engine.Desktop.Windowing;

/// <summary>Makes the pixels of a window's icon. Safe from any thread.</summary>
public static class WindowIcon
{
    private const int Side = 128;

    public static SpritePixels Draw(string svg)
    {
        using var drawing = SKSvg.CreateFromSvg(svg);
        using var bitmap = new SKBitmap(Side, Side, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Scale(Side / drawing.Picture!.CullRect.Width);
        canvas.DrawPicture(drawing.Picture);
        return new SpritePixels(Side, Side, bitmap.Bytes);
    }
}
