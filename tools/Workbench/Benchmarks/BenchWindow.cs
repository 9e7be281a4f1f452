using Billable;
using Billable.Engine.Desktop.Rendering;
using Billable.Engine.Desktop.Windowing;
using Billable.Engine.Input;
using Billable.Engine.Timing;
using Billable.Simulation;

namespace Workbench.Benchmarks;

/// <summary>A simulated game in a real window, drawn as fast as it will go.</summary>
internal sealed class BenchWindow : IDisposable
{
    private readonly SimulatedGame _game;
    private readonly GameWindow _window = new(GameHost.Title, (1280, 800));
    private readonly WorldRenderer _world;
    private readonly StageRenderer _renderer;

    public BenchWindow(SimulatedGame game)
    {
        _game = game;
        _window.WaitForDisplay(false);
        _window.Measure(game.Get<Screen>());
        _world = new WorldRenderer(_window.Gl, _window.Quality);
        _renderer = new StageRenderer(_window, _world, game.Stage);
    }

    public void Play(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            _game.Tick();
            _renderer.Present();
        }
    }

    /// <summary>Hands the game to the executable's own loop, which keeps real time, until the game quits.</summary>
    public void RunLoop() => new GameLoop(_window, _world, _game.Stage, new FramePacer(new SystemWallClock())).Run();

    public void Dispose()
    {
        _renderer.Dispose();
        _world.Dispose();
        _window.Dispose();
    }
}
