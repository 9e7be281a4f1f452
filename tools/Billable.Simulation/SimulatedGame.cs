using Billable.DevTools;
using Billable.Engine;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Storage;
using Billable.Engine.Timing;
using Billable.Framework.GameData.Saves;

namespace Billable.Simulation;

/// <summary>The real game without a window, on a clock that moves only when told to. Nothing runs before <see cref="Start"/>.</summary>
public sealed class SimulatedGame : IDisposable
{
    public const float FrameTime = 1f / 60f;

    private readonly DirectoryInfo? _scratch;
    private GameHost _host;
    private string? _scene;

    /// <param name="dataDirectory">Kept afterwards. With none, the game starts afresh in a folder that is thrown away.</param>
    /// <param name="adjust">For another seed, a development build or replaced bindings.</param>
    public SimulatedGame(string? dataDirectory = null, Func<GameSetup, GameSetup>? adjust = null)
    {
        _scratch = dataDirectory is null ? Directory.CreateTempSubdirectory("billable-") : null;
        var setup = new GameSetup
        {
            Data = new DataFolder(dataDirectory ?? _scratch!.FullName),
            Log = Log,
            WallClock = WallClock,
            Seed = 1,
            IsSimulated = true,
            HasTutorials = false,
        };
        setup = adjust?.Invoke(setup) ?? setup;
        IInstaller[] devTools = setup.IsDevelopmentBuild ? [new DevToolsInstaller()] : [];
        Setup = setup with { Overrides = [.. devTools, .. setup.Overrides, Wire] };
        _host = new GameHost(Setup);
    }

    /// <summary>A new one after each <see cref="Restart"/>.</summary>
    public Stage Stage => _host.Stage;

    /// <summary>A change takes effect at the next <see cref="Restart"/>.</summary>
    public GameSetup Setup { get; set; }

    public Wire Wire { get; } = new();

    public RecordingLog Log { get; } = new();

    public SimulatedWallClock WallClock { get; } = new();

    /// <summary>A service of the root container.</summary>
    public T Get<T>()
        where T : notnull => Stage.Get<T>();

    /// <inheritdoc cref="GameHost.Start"/>
    public void Start(string? scene = null) => _host.Start(_scene = scene);

    public void Tick(int frames = 1, float deltaTime = FrameTime)
    {
        for (var i = 0; i < frames; i++)
        {
            WallClock.Advance(deltaTime);
            Stage.Tick(deltaTime);
        }
    }

    public void Wait(double seconds) => Tick((int)Math.Ceiling(seconds / FrameTime));

    /// <summary>Plays until something holds, and says whether it came to hold in time.</summary>
    public bool WaitUntil(Func<bool> condition, double limitSeconds = 60)
    {
        for (var waited = 0.0; waited < limitSeconds; waited += FrameTime)
        {
            if (condition())
                return true;
            Tick();
        }

        return condition();
    }

    /// <summary>The errors logged since the last look, but for the calls that failed because the wire was cut.</summary>
    public IEnumerable<string> TakeUnexpectedErrors() => Log.TakeErrors().Where(error => !error.Contains(Wire.CutReason));

    public void Back()
    {
        Get<InputState>().PushKey(Key.Escape);
        Tick(2);
    }

    /// <summary>Has the machine sleep for a while.</summary>
    public void Away(double seconds)
    {
        Get<Application>().SetBackground(true);
        WallClock.Advance(seconds);
        Stage.Clock.Skip(seconds);
        Get<Application>().SetBackground(false);
        Tick();
    }

    /// <summary>Has the machine hang for less than a minute, which the window's own loop then makes up for.</summary>
    public void StandStill(double seconds)
    {
        var pacer = new FramePacer(WallClock);
        pacer.Pass(Stage);
        WallClock.Advance(seconds);
        pacer.Pass(Stage);
    }

    /// <summary>Quits and starts again on the same data folder.</summary>
    public void Restart(double secondsClosed = 0, Action? whileClosed = null)
    {
        Quit();
        StartAgain(secondsClosed, whileClosed);
    }

    /// <summary>Ends the game where it stands, with no wait and no last save, and starts it again.</summary>
    public void Kill(double secondsClosed = 0, Action? whileClosed = null)
    {
        Get<SaveGate>().Shut();
        StartAgain(secondsClosed, whileClosed);
    }

    private void Quit()
    {
        var application = Get<Application>();
        application.Quit();
        while (!application.IsQuitting)
            Tick();
    }

    private void StartAgain(double secondsClosed, Action? whileClosed)
    {
        var screen = Get<Screen>();
        _host.Dispose();
        WallClock.Advance(secondsClosed);
        whileClosed?.Invoke();
        _host = new GameHost(Setup);
        Get<Screen>().Resize(screen.Width, screen.Height, screen.Density);
        _host.Start(_scene);
    }

    public void Dispose()
    {
        _host.Dispose();
        _scratch?.Delete(recursive: true);
    }
}
