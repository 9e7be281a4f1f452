using Billable.Engine.Input;
using Billable.Engine.Ui;
using SkiaSharp;

namespace Billable.Engine.Desktop.Painting;

/// <summary>Paints a stage's interface over whatever a canvas of the screen's size already shows.</summary>
/// <param name="keepTiles">
/// Paints on the processor and keeps the result, which suits software OpenGL: it then only has to copy tiles, and
/// compiles no shader for each kind of shape. A real graphics card is quicker painting directly.
/// </param>
public sealed class UiPainter(Stage stage, bool keepTiles = true) : IDisposable
{
    private readonly ItemPainter _painter = new(new SpriteCache(stage));
    private readonly TileCache? _tiles = keepTiles ? new TileCache() : null;

    public void Paint(SKCanvas canvas)
    {
        var screen = stage.Get<Screen>();
        var items = stage.Get<DrawList>().Items;
        if (_tiles is not null)
        {
            _tiles.Update(items, screen, _painter);
            _tiles.Draw(canvas);
            return;
        }

        foreach (ref readonly var item in items)
            _painter.Paint(canvas, item, screen);
    }

    public void Dispose()
    {
        _tiles?.Dispose();
        _painter.Dispose();
    }
}
