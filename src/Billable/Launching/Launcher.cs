using System.Globalization;
using System.Security.Cryptography;
using System.Threading.Tasks;
using Billable.Engine;
using Billable.Engine.Audio;
using Billable.Engine.Content;
using Billable.Engine.Desktop.Rendering;
using Billable.Engine.Desktop.Windowing;
using Billable.Engine.Diagnostics;
using Billable.Engine.Input;
using Billable.Engine.Storage;
using Billable.Engine.Timing;

namespace Billable.Launching;

/// <summary>Plays the game in a window, and turns whatever prevents that into a plain message and an exit code.</summary>
internal static class Launcher
{
    private const int Crashed = 1;
    private const int CannotStart = 2;

    public static int Run(LaunchOptions options)
    {
        using var claim = DataFolderClaim.TryTake(options.DataDirectory, out var refusal);
        if (claim is null)
            return Refuse(refusal);

        HeadStart.CompileCode(claim.Folder);
        using var log = new FileLog(claim.Folder);
        Log.Sink = log;
        AppDomain.CurrentDomain.UnhandledException += (_, raised) => ReportCrash(log, raised.ExceptionObject as Exception);
        try
        {
            Play(options, claim.Folder, log);
            Log.Info("Closed.");
            return 0;
        }
        catch (DisplayException error)
        {
            Log.Warning(error.Message);
            return Refuse(error.Message);
        }
        catch (Exception error)
        {
            ReportCrash(log, error);
            return Crashed;
        }
    }

    private static void Play(LaunchOptions options, DataFolder data, ILogSink log)
    {
        // First, so that it is disposed last: until then Windows lets the game save and close.
        using var sessionEnd = new SessionEnd();
        var pacer = new FramePacer(new SystemWallClock());

        // The game is put together on another core while this one opens the window. From then on it has this thread only.
        var assembling = Task.Run(() => new GameHost(SetupFor(options, data, log, pacer)));
        HeadStart.LoadContent(ContentFolder.Shipped);
        var icon = Task.Run(() => WindowIcon.Draw(ContentFolder.Shipped.ReadText("icon.svg")));
        using var window = OpenWindow(options, assembling);

        // It needs no game yet, and its shaders take a while to compile.
        using var world = new WorldRenderer(window.Gl, window.Quality);
        using var game = assembling.GetAwaiter().GetResult();
        Log.Info($"{GameHost.Title} {GameHost.Version}, drawn by {window.RendererName} ({window.Quality}).");
        HeadStart.LoadScenery(ContentFolder.Shipped);
        using var sound = new AudioOutput(game.Stage.Get<AudioMixer>(), game.Stage.Get<Application>());
        window.Measure(game.Stage.Get<Screen>());
        game.Start(options.Scene);
        sessionEnd.Watch(game.Stage);
        StartUpGarbage.CollectLater(game.Stage);
        window.SetIcon(icon.Result);
        new GameLoop(window, world, game.Stage, pacer).Run();
    }

    private static GameWindow OpenWindow(LaunchOptions options, Task<GameHost> assembling)
    {
        try
        {
            return new GameWindow(GameHost.Title, options.Size);
        }
        catch (DisplayException)
        {
            assembling.GetAwaiter().GetResult().Dispose();
            throw;
        }
    }

    private static GameSetup SetupFor(LaunchOptions options, DataFolder data, ILogSink log, IWallClock clock) =>
        new()
        {
            Data = data,
            Log = log,
            WallClock = clock,
            Seed = RandomNumberGenerator.GetInt32(int.MaxValue),
            Server = options.Server,
            SigningValue = Environment.GetEnvironmentVariable("BILLABLE_SIGNING_VALUE"),
            LocalProfileId = Environment.GetEnvironmentVariable("BILLABLE_LOCAL_PROFILE") ?? "",
            HasTutorials = options.HasTutorials,
            IsDevelopmentBuild = LaunchOptions.IsDevelopmentBuild,
#if DEBUG
            Overrides = [new DevTools.DevToolsInstaller()],
#endif
            SystemLanguage = CultureInfo.CurrentUICulture.Name is { Length: > 0 } language ? language : "en",
        };

    private static int Refuse(string reason)
    {
        Tell($"{GameHost.Title} cannot start: {reason}.");
        return CannotStart;
    }

    private static void ReportCrash(FileLog log, Exception? error)
    {
        log.Write(LogLevel.Error, $"{GameHost.Title} stopped on an unexpected error.", error);
        Tell($"{GameHost.Title} stopped on an unexpected error. The details are in {log.Folder}.");
    }

    private static void Tell(string message)
    {
        Console.Error.WriteLine(message);
        // A player who started the game from its icon has no terminal to read; a script must not be left waiting on a box.
        if (
            Console.IsErrorRedirected
            && Environment.GetEnvironmentVariable("XDG_CURRENT_DESKTOP") is null
            && OperatingSystem.IsLinux()
        )
            return;
        GameWindow.Alert(GameHost.Title, message);
    }
}
