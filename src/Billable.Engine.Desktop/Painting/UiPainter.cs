using Billable.Engine.Input;
using Billable.Engine.Ui;
using SkiaSharp;

namespace Billable.Engine.Desktop.Painting;

/// <summary>Paints all of a stage's interface over whatever a canvas of the screen's size already shows.</summary>
public sealed class UiPainter(Stage stage) : IDisposable
{
    private readonly ItemPainter _painter = new(new SpriteCache(stage));

    public void Paint(SKCanvas canvas)
    {
        var screen = stage.Get<Screen>();
        foreach (ref readonly var item in stage.Get<DrawList>().Items)
            _painter.Paint(canvas, item, screen);
    }

    public void Dispose() => _painter.Dispose();
}
