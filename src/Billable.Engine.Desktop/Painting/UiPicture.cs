using System.Numerics;
using Billable.Engine.Input;
using Billable.Engine.Ui;
using SkiaSharp;

namespace Billable.Engine.Desktop.Painting;

/// <summary>A stage's interface, painted by the processor and kept. Only the tiles that changed are repainted.</summary>
public sealed class UiPicture(Stage stage) : IDisposable
{
    private const int TileSide = TileGrid.Side;

    private readonly ItemPainter _painter = new(new SpriteCache(stage));
    private readonly SKRegion _damage = new();
    private SKCanvas? _canvas;
    private TileGrid _grid;

    // For each tile, a fingerprint of the items that show on it; 0 for none.
    private int[] _wanted = [];
    private int[] _painted = [];

    /// <summary>Premultiplied, in the order blue, green, red, alpha, and with the top row first.</summary>
    public SKBitmap Pixels { get; private set; } = new();

    /// <summary>The areas that the last <see cref="Repaint"/> touched.</summary>
    public List<SKRectI> Changed { get; } = [];

    /// <summary>The areas outside which there is nothing to show.</summary>
    public List<SKRectI> Covered { get; } = [];

    public void Repaint()
    {
        var screen = stage.Get<Screen>();
        var items = stage.Get<DrawList>().Items;
        if (_grid != new TileGrid(screen.Width, screen.Height))
            Resize(screen.Width, screen.Height);
        TakeFingerprints(items);
        FindRuns(Changed, static (wanted, painted) => wanted != painted);
        FindRuns(Covered, static (wanted, _) => wanted != 0);
        _wanted.CopyTo(_painted, 0);
        if (Changed.Count == 0)
            return;

        _damage.SetEmpty();
        foreach (var area in Changed)
            _damage.Op(area, SKRegionOperation.Union);
        _canvas!.Save();
        _canvas.ClipRegion(_damage);
        _canvas.Clear();
        foreach (ref readonly var item in items)
        {
            if (_damage.Intersects(PixelsOf(item)))
                _painter.Paint(_canvas, item, screen);
        }

        _canvas.Restore();
    }

    public void Dispose()
    {
        _canvas?.Dispose();
        Pixels.Dispose();
        _damage.Dispose();
        _painter.Dispose();
    }

    private void TakeFingerprints(ReadOnlySpan<DrawItem> items)
    {
        Array.Clear(_wanted);
        foreach (ref readonly var item in items)
        {
            var pixels = PixelsOf(item);
            var solid = SolidPixelsOf(item);
            var print = HashCode.Combine(item, item.Graphic.Revision);
            for (var row = pixels.Top / TileSide; row * TileSide < pixels.Bottom; row++)
            {
                for (var column = pixels.Left / TileSide; column * TileSide < pixels.Right; column++)
                {
                    ref var wanted = ref _wanted[(row * _grid.Columns) + column];
                    if (solid.Contains(SKRectI.Create(column * TileSide, row * TileSide, TileSide, TileSide)))
                        wanted = 0;
                    wanted = HashCode.Combine(wanted, print) | 1;
                }
            }
        }
    }

    /// <summary>Lists the chosen tiles, with neighbours in a row joined into one area.</summary>
    private void FindRuns(List<SKRectI> runs, Func<int, int, bool> isChosen)
    {
        runs.Clear();
        for (var tile = 0; tile < _wanted.Length; tile++)
        {
            if (isChosen(_wanted[tile], _painted[tile]))
                _grid.AddTo(runs, tile);
        }
    }

    /// <summary>With a margin for smoothed edges and for snapping to pixels.</summary>
    private SKRectI PixelsOf(in DrawItem item) =>
        new(
            Math.Max((int)item.Bounds.Min.X - 2, 0),
            Math.Max(_grid.Height - (int)item.Bounds.Max.Y - 3, 0),
            Math.Min((int)item.Bounds.Max.X + 3, _grid.Width),
            Math.Min(_grid.Height - (int)item.Bounds.Min.Y + 2, _grid.Height)
        );

    /// <summary>The part behind which nothing shows: a plate without the strips that its round corners lie in.</summary>
    private SKRectI SolidPixelsOf(in DrawItem item)
    {
        if (item is not { Alpha: >= 1, ToScreen.M12: 0, Graphic: Panel { Alpha: >= 1, FillAmount: >= 1 } panel })
            return SKRectI.Empty;
        var face = new Box(Vector2.Zero, item.Size).Grow(-panel.Shape.Radius).Transform(item.ToScreen).Intersect(item.Clip);
        return new SKRectI(
            (int)MathF.Ceiling(face.Min.X),
            (int)MathF.Ceiling(_grid.Height - face.Max.Y),
            (int)MathF.Floor(face.Max.X),
            (int)MathF.Floor(_grid.Height - face.Min.Y)
        );
    }

    private void Resize(int width, int height)
    {
        _canvas?.Dispose();
        Pixels.Dispose();
        Pixels = new SKBitmap(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);
        _canvas = new SKCanvas(Pixels);
        _canvas.Clear();
        _grid = new TileGrid(width, height);
        _wanted = new int[_grid.Count];
        _painted = new int[_grid.Count];
    }
}
