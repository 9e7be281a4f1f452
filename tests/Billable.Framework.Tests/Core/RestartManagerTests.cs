/*
 * Checks when RestartManager runs its two lists: RestartTasks after a long stay in the background
 * or a global sync error, and InactivityTasks after a spell without input. The constructor puts a
 * ProbeTask in each list, so _fired shows which one ran, and hangs the manager's node in the tree.
 * Time is simulated: the wall clock is advanced while the game is in the background, and Run plays
 * through the seconds in the foreground.
 */
using System.Numerics;
using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Framework.Core;
using Billable.Framework.Core.Messaging;
using Billable.Framework.Core.Restarts;
using Billable.Framework.Core.Scenes;
using Billable.Framework.Core.Tasks;
using Billable.Framework.GameData.Users;
using Billable.Framework.Server;
using Billable.Testing;

namespace Billable.Framework.Tests.Core;

public sealed class RestartManagerTests : IDisposable
{
    private readonly List<string> _fired = [];
    private readonly RestartManager _watchdog;

    private readonly TestStage _game = new(builder =>
    {
        builder.Install(new DIMessageBusInstaller(), new DITaskManagerInstaller(), new DIKernelInstaller(new KernelSettings()));
        builder.Single<ServerTimeController>();
        builder.Single<UserModel>();
    });

    public RestartManagerTests()
    {
        _watchdog = _game.Get<RestartManager>();
        _watchdog.RestartTasks.Add(new ProbeTask("restart", _fired));
        _watchdog.InactivityTasks.Add(new ProbeTask("idle", _fired));
        _game.Root.AddChild(_watchdog.Node);
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Sixty seconds is the shortest stay that restarts; 59 is too short, and with the check
    /// disabled even 600 does nothing.
    /// </summary>
    [Theory]
    [InlineData(59, false, false)]
    [InlineData(60, false, true)]
    [InlineData(600, true, false)]
    public void ALongStayInTheBackgroundRestarts(int seconds, bool checkDisabled, bool restarts)
    {
        _watchdog.IsMinimizedCheckDisabled = checkDisabled;

        _game.Get<Application>().SetBackground(true);
        _game.WallClock.Advance(seconds);
        _game.Get<Application>().SetBackground(false);

        Assert.Equal(restarts, _fired.Contains("restart"));
    }

    [Fact]
    public void InactivityFiresOnceAndNeitherEarlyNorDuringATutorial()
    {
        _watchdog.IsInactivityCheckDisabled = false;
        // Each stretch of fifty seconds is too short on its own. The tap starts the count anew,
        // and the tutorial keeps the third stretch from adding to the second.
        _game.Run(50);
        _game.Get<InputState>().PushTap(Vector2.One);
        _game.Run(50);
        _game.Get<UserModel>().IsTutorialRunning = true;
        _game.Run(50);
        Assert.Empty(_fired);

        _game.Get<UserModel>().IsTutorialRunning = false;
        // A wait of 61 seconds is enough to fire, so 130 would be enough for two; the single entry
        // shows that it does not repeat.
        _game.Run(130);

        Assert.Equal(["idle"], _fired);
    }

    [Fact]
    public void OnlyAGlobalSyncErrorRestarts()
    {
        _game.Get<IMessageBus>().Notify(new SyncErrorEvent(1));
        // The first event goes out on the plain bus and is not heard by the manager. Only this one
        // is, hence one restart and one logged error.
        _game.Get<IMessageBusGlobalSubscriber>().Notify(new SyncErrorEvent(1));

        Assert.Equal(["restart"], _fired);
        Assert.Equal(["Sync Error event received"], _game.Log.TakeErrors());
    }

    [Fact]
    public void TasksSwitchTheWatchOnAndRestartFromIt()
    {
        var scene = _game.Root.AddChild("Scene").Add<TaskManager>();
        scene.Add<TaskEnableInactivityCheck>();
        // TaskRestart comes after the probe in the inactivity list, so running that list leads on
        // to the restart list: "idle", then "restart".
        _watchdog.InactivityTasks.Add<TaskRestart>();

        scene.StartTasks();
        _game.Run(61);

        Assert.Equal(["idle", "restart"], _fired);
    }

    [Fact]
    public void ASceneFindsTheRootContainerByItsId()
    {
        // Resolving by the id from inside a child container must give the root's injector, not the
        // child's own.
        using var scene = _game.Root.Injector.CreateChild(_ => { });

        Assert.Same(_game.Root.Injector, scene.Resolve<Injector>(DIKernelInstaller.MainContainer));
    }
}
