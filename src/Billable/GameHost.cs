using System.Runtime.InteropServices;
using Billable.Engine;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Firm.Boot;
using Billable.Firm.World.Figures;
using Billable.Firm.World.Scenery;

namespace Billable;

/// <summary>The whole game, put together on a stage. It needs no window: whoever owns it supplies the frames.</summary>
public sealed class GameHost : IDisposable
{
    public const string Title = "Billable Hours";

    private readonly ErrorWatch _errors;
    private readonly ServerLink _server;

    public GameHost(GameSetup setup)
    {
        // Before the server starts, whose threads take the log with them.
        _errors = new ErrorWatch(setup.Log);
        Log.Sink = _errors;
        _server = new ServerLink(setup);
        Stage = new Stage(
            new StageOptions
            {
                Content = setup.Content,
                Data = setup.Data,
                Log = _errors,
                WallClock = setup.WallClock,
                Seed = setup.Seed,
                Application = new ApplicationInfo
                {
                    Version = Version,
                    IsDevelopmentBuild = setup.IsDevelopmentBuild,
                    SystemLanguage = setup.SystemLanguage,
                    DeviceModel = RuntimeInformation.RuntimeIdentifier,
                },
                Installers = [.. Installers(setup, _errors), _server, .. setup.Overrides],
            }
        );
    }

    public static string Version { get; } = typeof(GameHost).Assembly.GetName().Version!.ToString(3);

    public Stage Stage { get; }

    /// <summary>Boots the game, or loads only the named scene.</summary>
    public void Start(string? scene = null)
    {
        // This may be another thread than the one that made the game.
        Log.Sink = _errors;
        if (scene is null)
            Stage.Get<BootSequence>().Start();
        else
            Stage.Get<SceneLoader>().Load(scene, SceneLoadMode.Replace);
    }

    /// <summary>Quits, if the game has not done so itself, which gives it the chance to save.</summary>
    public void Dispose()
    {
        Stage.Get<Application>().QuitAtOnce();
        Stage.Dispose();
        _server.Dispose();
    }

    private static IEnumerable<IInstaller> Installers(GameSetup setup, ErrorWatch errors) =>
        [
            new BootInstaller(setup.LocalProfileId, errors, setup.HasTutorials),
            new FiguresInstaller(),
            new RoomPicturesInstaller(),
        ];
}
