/*
 * Plays the game's boot from splash to game scene against a simulated server, with restarts, cut
 * lines, late answers and long absences in between. The class is also an installer: the game
 * receives it as an override, and its registrations read _profile and _platform, which a test may
 * set before a start or restart. Most tests call Start, wait in ReachTheGame, and then compare the
 * requests counted on the wire. Dispose fails a test that leaves errors in the log, so expected
 * ones must be taken out beforehand.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Storage;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Engine.Web;
using Billable.Firm.Boot;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Core.Messaging;
using Billable.Framework.Core.Restarts;
using Billable.Framework.Core.Scenes;
using Billable.Framework.GameData.Users;
using Billable.Framework.Server;
using Billable.Framework.Server.Accounts;
using Billable.Framework.Services.Rankings;
using Billable.Framework.Services.ServerStatistics;
using Billable.Framework.Services.SignIn;
using Billable.Framework.Ui.StartUp;
using Billable.Playthrough.Tests.Safety;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Boot;

public sealed class BootTests : IInstaller, IDisposable
{
    /// <summary>
    /// Lets a test name a request in Command and see from Flight when its answer is on the way
    /// back.
    /// </summary>
    private readonly SlowLine _slowLine = new();
    private readonly SimulatedGame _game;
    private string _profile = "";
    /// <summary>
    /// While this is null the game keeps its local sign-in.
    /// </summary>
    private IAuthenticationSystem? _platform;

    /// <summary>
    /// The game is built here but not started, so a test can still set the fields or cut the wire
    /// first.
    /// </summary>
    public BootTests() => _game = new SimulatedGame(adjust: setup => setup with { Overrides = [_slowLine, this] });

    private SplashScreen Splash => _game.Get<SplashScreen>();

    private int Sessions => _game.Get<IStatisticsProvider>().GetProgressValue("NUM_SESSIONS");

    /// <summary>
    /// The errors are read before the game goes and asserted after it, so a failure still leaves
    /// the game disposed.
    /// </summary>
    public void Dispose()
    {
        var errors = _game.Log.TakeErrors();
        _game.Dispose();
        Assert.Empty(errors);
    }

    /// <summary>
    /// Both lambdas read the fields when the service is resolved, so a value set during a run takes
    /// effect at the next resolution.
    /// </summary>
    void IInstaller.Install(ContainerBuilder builder)
    {
        builder.Register(_ => new SignInSettings { LocalProfileId = _profile });
        builder.RegisterDecorator<IAuthenticationSystem>((_, _, local) => _platform ?? local);
    }

    /// <summary>
    /// The season id is kept in the preferences, where the next boot reads it. An id without art
    /// falls back to the scales icon.
    /// </summary>
    [Theory]
    [InlineData("SEASON_04", "season_banner_02")]
    [InlineData("A_SEASON_WITHOUT_ART", "icon_scales")]
    public void TheNextStartShowsTheSplashOfTheRunningSeason(string season, string emblem)
    {
        _game.Start();
        ReachTheGame();
        _game.Get<Preferences>().ActiveSplashID = season;

        _game.Restart();
        // Short enough to catch the splash while the boot is still going on.
        _game.Wait(0.3);

        Assert.Equal(emblem, Splash.Node.Find(Pieces.EmblemName)!.Require<Image>().Sprite?.Name);
    }

    /// <summary>
    /// The wire counts run on over both starts, so one registration, one login and one download
    /// mean that the second start neither registered nor downloaded again.
    /// </summary>
    [Fact]
    public void AFirstStartRegistersAndDownloadsAndASecondLogsInFromTheCache()
    {
        _game.Start();
        Assert.True(Splash.Node.IsActiveInTree);
        ReachTheGame();
        var user = _game.Get<UserModel>().IdUser;
        var sessions = Sessions;

        _game.Restart();
        ReachTheGame();

        Assert.Equal(1, _game.Wire.Count("User/Register"));
        Assert.Equal(1, _game.Wire.Count("User/Login"));
        Assert.Equal(1, _game.Wire.Count("/storage/gamedata"));
        // The splash shows the first eight characters of the user's id.
        Assert.Equal(user[..8], Splash.UserIdLabel.Text);
        Assert.Equal(sessions + 1, Sessions);
        Assert.Empty(_game.Get<Localizer>().Misses);
    }

    [Fact]
    public void ADeadServerEndsInTheErrorPopupOverASplashWhoseTipsGoOn()
    {
        _game.Wire.IsCut = true;
        _game.Start();

        Assert.True(_game.WaitUntil(() => _game.Stage.Root.Find<LoginErrorPopup>() is { IsVisible: true }));
        Assert.True(_game.Shows("The server does not answer"));
        var tips = new HashSet<string>();
        // The 200 rounds of 20 frames give the splash time to show each of its tips; the set drops
        // repeats, so its size can be compared with TipsCount.
        for (var i = 0; i < 200; i++)
        {
            _game.Tick(20, 0.25f);
            tips.Add(Splash.TipLabel.Text);
        }

        Assert.Equal(Splash.TipsCount, tips.Count);
        Assert.Empty(_game.Get<Localizer>().Misses);
        // With no server the bar must have moved, yet stay near its first third.
        Assert.InRange(Splash.Progress, 0.01f, 0.34f);
        // The cut line has logged errors that belong to this test, and Dispose would fail on them.
        _game.Log.TakeErrors();

        _game.Wire.IsCut = false;
        _game.Get<RestartManager>().Restart();
        ReachTheGame();
        Assert.Null(_game.Stage.Root.Find<LoginErrorPopup>());
    }

    /// <summary>
    /// An outdated client gets the version popup, a connection error the general one, and the code
    /// None opens neither.
    /// </summary>
    [Theory]
    [InlineData(ErrorCodes.ClientVersionRequireUpdate, true, false)]
    [InlineData(ErrorCodes.None, false, false)]
    [InlineData(ErrorCodes.ConnectionError, false, true)]
    public void AnErrorRaisedInTheGameSceneStillOpensItsPopup(int code, bool newVersion, bool error)
    {
        _game.Start();
        ReachTheGame();

        _game.Get<IMessageBus>().Notify(new LoginErrorEvent(0, code));
        _game.Wait(1);

        var root = _game.Stage.Root;
        Assert.Equal(newVersion, root.Find<NewVersionPopup>() is not null);
        Assert.Equal(error, root.Find<LoginErrorPopup>() is not null);
    }

    [Fact]
    public void AnIdlePlayerStaysInTheGameAndALongAbsenceBootsItAgain()
    {
        _game.Start();
        ReachTheGame();
        var scene = _game.Get<SceneLoader>().Main;

        // The 600 frames at 0.25 and the absence of 30 must leave the very same scene object in
        // place, while an absence of 3600 must replace it.
        _game.Tick(600, 0.25f);
        _game.Away(30);
        _game.Wait(1);
        Assert.Same(scene, _game.Get<SceneLoader>().Main);

        _game.Away(3600);
        Assert.True(Splash.Node.IsActiveInTree);
        ReachTheGame();
        Assert.NotSame(scene, _game.Get<SceneLoader>().Main);
        // The first boot registered, so the one login belongs to the boot after the long absence.
        Assert.Equal(1, _game.Wire.Count("User/Login"));
    }

    [Fact]
    public void ARestartAtAnyMomentOfTheBootStillEndsInTheGame()
    {
        _game.Start();
        // Goes through 0 to 29 frames one by one and then 30 to 120 in tens, which makes 40
        // moments. The restart that ends a round begins the boot that the next round interrupts.
        for (var frames = 0; frames < 130; frames += frames < 30 ? 1 : 10)
        {
            _game.Tick(frames);
            _game.Get<RestartManager>().Restart();
            // One frame passes before ReachTheGame looks up the kernel, which it does just once.
            _game.Tick();
            ReachTheGame();
            _game.Get<RestartManager>().Restart();
        }
    }

    /// <summary>
    /// The restart comes while an answer is on its way back to the old boot. If that answer still
    /// moved the old boot on, a second login would be counted.
    /// </summary>
    [Theory]
    [InlineData("geoip")]
    [InlineData(".json")]
    public void AnAnswerThatARestartedBootWasWaitingForLogsNobodyIn(string request)
    {
        var logins = 0;
        _slowLine.Command = request;
        _game.Start();
        // Subscribed before the restart, and it goes on counting after it.
        _game.Get<IMessageBus>().Subscribe<LoginOkEvent>(_ => logins++);
        Assert.True(_game.WaitUntil(() => _slowLine.Flight == Flight.Returning));

        _game.Get<RestartManager>().Restart();
        ReachTheGame();

        Assert.Equal(1, logins);
    }

    [Fact]
    public void ALocalProfileIsLinkedOnce()
    {
        _game.Start();
        ReachTheGame();
        // The profile appears after the first boot, so linking falls to the two restarts. The
        // first checks and links, and the second finds the user linked and sends neither request.
        _profile = "profile-7";
        _game.Get<Preferences>().SetInt(IAuthenticationSystem.HasBeenAuthenticatedKey, 1);

        for (var run = 0; run < 2; run++)
        {
            _game.Restart();
            ReachTheGame();
        }

        Assert.True(_game.Get<UserModel>().IsUserModelLinked);
        Assert.Equal(1, _game.Wire.Count("CheckLink"));
        Assert.Equal(1, _game.Wire.Count("UpdateLink"));
    }

    [Fact]
    public void ASilentPlatformDelaysOnlyTheFirstBootAndOnlyBriefly()
    {
        _platform = new SilentPlatform();
        _game.Start();
        // The boot waits for the platform before it sends anything, so the wire is still empty at
        // 4.9 seconds. After that it must give up by itself, and the next boot must log in within
        // one second.
        _game.Wait(4.9);
        Assert.Empty(_game.Wire.Urls);
        ReachTheGame();

        _game.Restart();
        _game.Wait(1);
        Assert.Equal(1, _game.Wire.Count("User/Login"));
    }

    /// <summary>
    /// The second answer names just "fees", so "wins" keeps its position of 9. The 1800 seconds
    /// skipped between the two leave "wins" expired and "fees" fresh, and a ranking that was never
    /// received counts as expired too.
    /// </summary>
    [Fact]
    public void ARefreshReplacesOnlyTheRankingsItNames()
    {
        _game.Start();
        ReachTheGame();
        var rankings = _game.Get<IRankingController>();

        Refresh("""{ "fees": { "position": 4, "ranking": [{ "nick": "a" }] }, "wins": { "position": 9 } }""");
        _game.Stage.Clock.Skip(1800);
        Refresh("""{ "fees": { "position": 2, "ranking": [{ "nick": "b" }] } }""");

        Assert.Equal("b", rankings.GetRanking("fees")!.GetRankingItem(0).Nick);
        Assert.Equal(9, rankings.GetRanking("wins")!.Position);
        string[] names = ["fees", "wins", "unknown"];
        Assert.Equal([false, true, true], names.Select(rankings.IsRankingExpired));

        void Refresh(string json)
        {
            var done = false;
            // Answers the refresh request alone and returns null for other addresses.
            _game.Wire.Answer = url =>
                url.EndsWith("RefreshRanking", StringComparison.Ordinal)
                    ? new(200, $$"""{ "result": 1, "rankingData": { "rankings": {{json}} } }""")
                    : null;
            rankings.RefreshRanking("fees", () => done = true, null);
            Assert.True(_game.WaitUntil(() => done));
        }
    }

    [Fact]
    public void AServerStatisticOnlyRisesAndMustExist()
    {
        _game.Start();
        ReachTheGame();
        var statistics = _game.Get<IStatisticsProvider>();
        var before = Sessions;

        // The negative amount is ignored, so the two calls together add 2. Reading an unknown
        // statistic gives the caller's default, but adding to one throws.
        statistics.AddProgress("NUM_SESSIONS", -5);
        statistics.AddProgress("NUM_SESSIONS", 2);

        Assert.Equal(before + 2, Sessions);
        Assert.Equal(7, statistics.GetProgressValue("UNKNOWN", 7));
        Assert.Throws<ArgumentException>(() => statistics.AddProgress("UNKNOWN", 1));
    }

    /// <summary>
    /// Waits until the game scene is current with no change under way, and until the restart tasks
    /// have completed or their first task has no task manager. The splash then has two more seconds
    /// to go away.
    /// </summary>
    private void ReachTheGame()
    {
        var kernel = _game.Get<Kernel>();
        var restart = _game.Get<RestartManager>().RestartTasks;
        Assert.True(
            _game.WaitUntil(() =>
                kernel is { CurrentScene.SceneName: GameScene.SceneName, ChangingMainScene: false }
                && (restart.BootCompleted || restart.Tasks[0].TaskManager is null)
            )
        );
        Assert.True(_game.WaitUntil(() => !Splash.Node.IsActiveInTree, limitSeconds: 2));
    }

    /// <summary>
    /// Claims to be on offer but calls neither callback, so whoever waits for it has to give up on
    /// its own.
    /// </summary>
    private sealed class SilentPlatform : IAuthenticationSystem
    {
        public bool IsOffered => true;

        public string SocialNetworkName => "Silent";

        public void Authenticate(Action<string>? onSucceed, Action<string>? onError) { }

        public bool IsAuthenticated() => false;

        public string? GetUserId() => null;

        public void SignOff() { }
    }
}
