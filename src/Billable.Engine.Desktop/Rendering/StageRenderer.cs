using Billable.Engine.Desktop.Windowing;
using Billable.Engine.Graphics;
using Billable.Engine.Input;
using Billable.Engine.Ui;
using SkiaSharp;

namespace Billable.Engine.Desktop.Rendering;

/// <summary>Draws one stage at the size of its <see cref="Screen"/>: the world, then the interface over it.</summary>
public sealed class StageRenderer : IDisposable
{
    private const uint WindowFramebuffer = 0;

    private readonly GameWindow _window;
    private readonly Stage _stage;
    private readonly WorldRenderer _world;
    private readonly IUiLayer _ui;

    public StageRenderer(GameWindow window, WorldRenderer world, Stage stage)
    {
        _window = window;
        _stage = stage;
        _world = world;
        _ui = world.Quality == RenderQuality.Economy ? new PictureLayer(window.Gl, stage) : new SkiaLayer(stage);
        stage.Get<MeshSprites>().Renderer = DrawSprite;
    }

    public void Present()
    {
        Draw(WindowFramebuffer);
        _window.Swap();
    }

    /// <summary>Draws a frame into a PNG file. The window's own size plays no part.</summary>
    public void SavePng(string path)
    {
        var screen = _stage.Get<Screen>();
        using var target = new RenderTarget(_window.Gl);
        target.Bind(screen.Width, screen.Height);
        Draw(target.Framebuffer);
        var info = new SKImageInfo(screen.Width, screen.Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var image = SKImage.FromPixelCopy(info, target.Read().Bytes);
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllBytes(path, png.AsSpan());
    }

    public void Dispose()
    {
        _stage.Get<MeshSprites>().Renderer = null;
        _ui.Dispose();
    }

    private void Draw(uint framebuffer)
    {
        _world.Draw(_stage.Get<RenderWorld>(), _stage.Get<ShaderGlobals>().CyclePosition, _stage.Get<Screen>(), framebuffer);
        _ui.Draw(framebuffer);
    }

    // Called in the middle of painting, when a sprite is first needed.
    private SpritePixels DrawSprite(MeshPicture picture, int size) => _ui.Interrupt(() => _world.Draw(picture, size, size));
}
