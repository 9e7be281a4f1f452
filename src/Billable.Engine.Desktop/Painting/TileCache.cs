/*
 * Keeps the interface as images of tiles and repaints just those whose content changed. Update
 * fingerprints the items on each tile, compares that with what was last painted, repaints the
 * differing tiles on one surface of the screen's size and copies them out as images. Draw then
 * lays the images over a canvas, so it shows the state of the last Update. Tiles are counted row
 * by row from the top left.
 */
using Billable.Engine.Input;
using Billable.Engine.Ui;
using SkiaSharp;

namespace Billable.Engine.Desktop.Painting;

/// <summary>
/// The painted interface in square tiles. A tile is repainted when what lies on it changes; an empty one costs nothing.
/// </summary>
internal sealed class TileCache : IDisposable
{
    private const int Side = 128;

    private readonly SKRegion _damage = new();
    private SKSurface? _surface;
    private SKSizeI _size;
    private int _columns;
    private Tile[] _tiles = [];

    public void Update(ReadOnlySpan<DrawItem> items, Screen screen, ItemPainter painter)
    {
        if (_size != new SKSizeI(screen.Width, screen.Height))
            Resize(screen.Width, screen.Height);
        if (!FindDamage(items))
            return;

        var canvas = _surface!.Canvas;
        canvas.Save();
        // The clip limits both the clearing and the painting, so items that reach into unchanged
        // tiles leave those as they are.
        canvas.ClipRegion(_damage);
        canvas.Clear();
        foreach (ref readonly var item in items)
        {
            // Items that did not change are painted as well where they touch the damage, since the
            // clearing removed them too.
            if (_damage.Intersects(PixelsOf(item)))
                painter.Paint(canvas, item, screen);
        }

        canvas.Restore();
        // Has to follow the painting, as it copies the finished pixels and marks the tiles as
        // painted.
        KeepRepaintedTiles();
    }

    public void Draw(SKCanvas canvas)
    {
        for (var i = 0; i < _tiles.Length; i++)
        {
            if (_tiles[i].Image is { } image)
                canvas.DrawImage(image, i % _columns * Side, i / _columns * Side, SKSamplingOptions.Default);
        }
    }

    public void Dispose()
    {
        Release();
        _damage.Dispose();
    }

    private bool FindDamage(ReadOnlySpan<DrawItem> items)
    {
        foreach (ref var tile in _tiles.AsSpan())
            tile.Wanted = 0;
        foreach (ref readonly var item in items)
        {
            // The revision is mixed in so that a change within the graphic shows even when the
            // item itself stays equal.
            var (pixels, print) = (PixelsOf(item), HashCode.Combine(item, item.Graphic.Revision));
            // Pixels 120 to 300 touch rows 0, 1 and 2, as 2 * 128 is still below 300.
            for (var row = pixels.Top / Side; row * Side < pixels.Bottom; row++)
            {
                for (var column = pixels.Left / Side; column * Side < pixels.Right; column++)
                {
                    ref var wanted = ref _tiles[row * _columns + column].Wanted;
                    // Combining depends on order, so items that swap places also count as a
                    // change. The lowest bit keeps the result from being 0, which stands for an
                    // empty tile.
                    wanted = HashCode.Combine(wanted, print) | 1;
                }
            }
        }

        _damage.SetEmpty();
        for (var i = 0; i < _tiles.Length; i++)
        {
            // This includes tiles that have just become empty: they are cleared, and their image
            // is dropped.
            if (_tiles[i].Wanted != _tiles[i].Painted)
                _damage.Op(AreaOf(i), SKRegionOperation.Union);
        }

        return !_damage.IsEmpty;
    }

    private void KeepRepaintedTiles()
    {
        using var pixels = _surface!.PeekPixels();
        for (var i = 0; i < _tiles.Length; i++)
        {
            ref var tile = ref _tiles[i];
            if (tile.Wanted == tile.Painted)
                continue;
            tile.Image?.Dispose();
            // The subset is cut at the surface's edge. At a height of 1080, the ninth row of tiles
            // is only 56 pixels high.
            using var part = pixels.ExtractSubset(AreaOf(i));
            (tile.Painted, tile.Image) = (tile.Wanted, tile.Wanted == 0 ? null : SKImage.FromPixelCopy(part));
        }
    }

    private SKRectI AreaOf(int tile) => SKRectI.Create(tile % _columns * Side, tile / _columns * Side, Side, Side);

    /// <summary>With a margin for smoothed edges and for snapping to pixels.</summary>
    private SKRectI PixelsOf(in DrawItem item) => new(
        Math.Max((int)item.Bounds.Min.X - 2, 0),
        Math.Max(_size.Height - (int)item.Bounds.Max.Y - 3, 0),
        Math.Min((int)item.Bounds.Max.X + 3, _size.Width),
        Math.Min(_size.Height - (int)item.Bounds.Min.Y + 2, _size.Height));

    /// <summary>
    /// New tiles start with both fingerprints at 0, so whatever lies on them is painted in the same
    /// Update.
    /// </summary>
    private void Resize(int width, int height)
    {
        Release();
        (_size, _columns) = (new SKSizeI(width, height), (width + Side - 1) / Side);
        _surface = SKSurface.Create(new SKImageInfo(width, height));
        _tiles = new Tile[_columns * ((height + Side - 1) / Side)];
    }

    /// <summary>
    /// The fields still hold the disposed objects afterwards, so the caller must replace them or be
    /// finished.
    /// </summary>
    private void Release()
    {
        _surface?.Dispose();
        foreach (var tile in _tiles)
            tile.Image?.Dispose();
    }

    /// <summary>The two numbers are fingerprints of the items on the tile, 0 for none.</summary>
    private struct Tile
    {
        public int Wanted;
        /// <summary>
        /// Belongs to what the image shows, and lags behind Wanted until the tile is repainted.
        /// </summary>
        public int Painted;
        public SKImage? Image;
    }
}
