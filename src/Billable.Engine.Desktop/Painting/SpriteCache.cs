/*
 * Keeps sprites as images of fixed pixel sizes and draws them tinted, greyed or faded. Paint picks
 * a pixel size from the zoom and asks Find for the image, which comes from the cache, from a
 * sprite source, or from an SVG drawing that Rasterise scales to fit. Drawings are kept by name
 * and images by name and size, so a new size does not mean parsing again. Failures are kept as
 * null in both.
 */
using System.Numerics;
using Billable.Engine.Content;
using Billable.Engine.Diagnostics;
using Billable.Engine.Ui;
using SkiaSharp;

namespace Billable.Engine.Desktop.Painting;

/// <summary>Paints sprites, making the pixels of each once for every size it is shown at.</summary>
internal sealed class SpriteCache(Stage stage) : IDisposable
{
    // Only resizing the window for a long while gets this far.
    private const int MaxImages = 2000;
    /// <summary>
    /// A power of two, so that rounding up in Pixels cannot exceed it.
    /// </summary>
    private const int MaxSide = 2048;

    // A bounce overshoots by about a tenth.
    private const float MostEnlargement = 1.15f;

    /// <summary>
    /// Keyed by name alone, so a name has to stand for one drawing. A null means that loading
    /// failed, and keeps the warning from being logged again.
    /// </summary>
    private readonly Dictionary<string, SKPicture?> _drawings = [];
    private readonly Dictionary<(string Name, int Width, int Height), SKImage?> _images = [];
    private readonly SKPaint _paint = new();
    private readonly float[] _colorMatrix = new float[20];

    public void Paint(SKCanvas canvas, Sprite sprite, SKRect area, Rgba tint, bool grey, Zoom zoom)
    {
        if (Find(sprite, Pixels(area.Width, zoom), Pixels(area.Height, zoom)) is not { } image)
            return;
        var place = area.AspectFit(new SKSize(image.Width, image.Height));
        // Fits the image to the screen pixel for pixel, as resampling would blur it. At scale 1.5,
        // 21 units take 31.5 pixels and the image has 32, so it is drawn 21.33 units wide. An
        // image further off in size is stretched instead.
        if (zoom.IsAtRest && MathF.Abs(place.Width * zoom.Scale - image.Width) < 1.5f)
        {
            var left = MathF.Round(place.Left * zoom.Scale);
            var top = MathF.Round(place.Top * zoom.Scale);
            place = SKRect.Create(left / zoom.Scale, top / zoom.Scale, image.Width / zoom.Scale, image.Height / zoom.Scale);
        }

        // Linear filtering reads only neighbouring pixels, so below half size it would skip some
        // and shimmer.
        var mipmaps = zoom.Scale < zoom.RestScale / 2 ? SKMipmapMode.Nearest : SKMipmapMode.None;
        // The alpha travels in the paint and the tint in the filter, which therefore gets an
        // opaque colour. With alpha in both, the sprite would fade twice.
        _paint.ColorF = SKColors.White.WithAlpha((byte)(Math.Clamp(tint.A, 0, 1) * 255));
        using (_paint.ColorFilter = FilterFor(tint.WithAlpha(1), grey))
            canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear, mipmaps), _paint);
        // The filter is disposed after the drawing, so the shared paint has to let go of it.
        _paint.ColorFilter = null;
    }

    public void Dispose()
    {
        ForgetImages();
        _paint.Dispose();
    }

    /// <summary>
    /// Something in motion passes through many sizes. It makes do with the one that it will rest at, and well above that
    /// with the next power of two.
    /// </summary>
    private static int Pixels(float units, Zoom zoom)
    {
        var isEnlarged = zoom.Scale > zoom.RestScale * MostEnlargement;
        // At a resting scale of 2, a sprite of 50 units uses 100 pixels up to a scale of 2.3. At
        // scale 3 it needs 150 and gets 256.
        var pixels = Math.Clamp((int)MathF.Round(units * (isEnlarged ? zoom.Scale : zoom.RestScale)), 1, MaxSide);
        return isEnlarged ? (int)BitOperations.RoundUpToPowerOf2((uint)pixels) : pixels;
    }

    // A matrix could do both, but the processor takes several times as long over one.
    private SKColorFilter? FilterFor(Rgba tint, bool grey)
    {
        if (grey)
            return Greyed(tint);
        return tint == Rgba.White ? null : SKColorFilter.CreateBlendMode((SKColor)tint.ToSkia(), SKBlendMode.Modulate);
    }

    private SKColorFilter Greyed(Rgba tint)
    {
        ReadOnlySpan<float> channels = [tint.R, tint.G, tint.B];
        ReadOnlySpan<float> luma = [0.3f, 0.59f, 0.11f];
        for (var row = 0; row < 3; row++)
        {
            // Each output channel is the pixel's brightness times the tint. Under a white tint,
            // pure red becomes 0.3 in all three.
            for (var column = 0; column < 3; column++)
                _colorMatrix[row * 5 + column] = channels[row] * luma[column];
        }

        // Row 3, column 3 of five columns: alpha passes through unchanged.
        _colorMatrix[18] = 1;
        return SKColorFilter.CreateColorMatrix(_colorMatrix);
    }

    /// <summary>
    /// The image stays the cache's own. A later call may dispose it, so it has to be drawn before
    /// the next one is asked for.
    /// </summary>
    private SKImage? Find(Sprite sprite, int width, int height)
    {
        var name = sprite.Name;
        if (_images.TryGetValue((name, width, height), out var image))
            return image;
        // Drops all images at once. Those still in use are made again when next painted.
        if (_images.Count >= MaxImages)
            ForgetImages();
        if (FindSource(sprite) is not { } source)
            image = Rasterise(sprite, width, height);
        else if (source.Draw(name, Math.Min(width, height)) is { } pixels)
            image = SKImage.FromPixelCopy(new SKImageInfo(pixels.Width, pixels.Height, SKColorType.Rgba8888), pixels.Bytes);
        // Stores null as well, so a sprite that cannot be made is not tried again on every frame.
        _images[(name, width, height)] = image;
        return image;
    }

    // Only for what has no drawing: the first question makes each source list all that it can draw.
    private ISpriteSource? FindSource(Sprite sprite)
    {
        var catalog = stage.Get<SpriteCatalog>();
        return sprite.Drawing is null && catalog.FindDrawing(sprite.Name) is null ? catalog.FindSource(sprite.Name) : null;
    }

    private SKImage? Rasterise(Sprite sprite, int width, int height)
    {
        if (!_drawings.TryGetValue(sprite.Name, out var drawing))
        {
            drawing = Load(sprite);
            _drawings[sprite.Name] = drawing;
        }

        // An empty frame would mean dividing by zero below.
        if (drawing is not { CullRect: { IsEmpty: false } frame } picture)
            return null;
        // Keeps the proportions: a frame of 24 by 12 asked for at 48 by 48 gets scale 2 and an
        // image of 48 by 24.
        var scale = Math.Min(width / frame.Width, height / frame.Height);
        var info = new SKImageInfo(
            Math.Max((int)MathF.Round(frame.Width * scale), 1),
            Math.Max((int)MathF.Round(frame.Height * scale), 1)
        );
        using var surface = SKSurface.Create(info);
        surface.Canvas.Scale(scale);
        surface.Canvas.DrawPicture(picture);
        return surface.Snapshot();
    }

    private SKPicture? Load(Sprite sprite)
    {
        // A sprite that brings its own SVG text has no file, so its name stands in for the path in
        // error messages.
        var path = sprite.Drawing is null ? stage.Get<SpriteCatalog>().FindDrawing(sprite.Name) : sprite.Name;
        if (path is null)
        {
            Log.Warning($"There is no sprite '{sprite}'.");
            return null;
        }

        // Malformed XML costs only this sprite: it is logged with its line and shows nothing.
        // Other exceptions pass through.
        try
        {
            return sprite.Drawing is { } svg ? IconLibrary.Parse(svg) : IconLibrary.Of(stage.Get<ContentFolder>()).Get(path);
        }
        catch (System.Xml.XmlException error)
        {
            Log.Error(new ContentOrigin(path, error.LineNumber).Error(error.Message));
            return null;
        }
    }

    /// <summary>
    /// Leaves the drawings in place, so images can be made again without reading any SVG.
    /// </summary>
    private void ForgetImages()
    {
        foreach (var image in _images.Values)
            image?.Dispose();
        _images.Clear();
    }
}
