using Billable.Engine;
using Billable.Engine.Desktop.Rendering;
using Billable.Engine.Desktop.Windowing;

namespace Billable.Simulation;

/// <summary>Takes pictures of stages through a hidden window, which is opened for the first one.</summary>
public sealed class Photographer : IDisposable
{
    private GameWindow? _window;

    public void Take(Stage stage, string path)
    {
        _window ??= new GameWindow(GameHost.Title, (320, 400), hidden: true);
        using var world = new WorldRenderer(_window.Gl, RenderQuality.Full);
        using var renderer = new StageRenderer(_window, world, stage);
        renderer.SavePng(path);
    }

    public void Dispose() => _window?.Dispose();
}
