/*
 * Runs the video system inside an online game with a fake mediation that has an offerwall but no
 * rewarded video. The system hands its listener to the fake when it starts, and from then on tests
 * speak to the system through that listener. Results are read from the callbacks and from the
 * analytics events the game collected.
 */
using Billable.Engine.Injection;
using Billable.Framework.Core.Tasks;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Json;
using Billable.Framework.Server.Accounts;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Services.Video;
using Billable.Framework.Tests.Server;

namespace Billable.Framework.Tests.Services;

/// <summary>What the firm leaves unused of the video system: its start-up tasks, the offerwall and impressions.</summary>
public sealed class VideoAdTests : IDisposable
{
    private readonly Mediation _mediation = new();
    private readonly OnlineGame _game;

    public VideoAdTests()
    {
        // The installer brings in the video system and the fake is registered as the mediation it
        // talks to. The settings are filled in afterwards but before any test initializes the
        // system: ads on, three a day, and the fake's provider name in the order list.
        _game = new OnlineGame(builder =>
        {
            builder.Install(new DIVideoAdInstaller());
            builder.Instance<IAdMediation>(_mediation);
        });
        _game
            .Get<IJsonSystem>()
            .PopulateObject(
                """{"config":{"config":{"video_ads_enabled":true,"max_daily_video_ads":3,"video_ad_providers_order":["AdMediation"]}}}""",
                _game.Get<IGameStaticModel>()
            );
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ThePreloadWaitsForTheFirstWordOnSupplyAndTheStopEndsTheService()
    {
        var list = _game.Stage.Root.AddChild("Videos").Add<TaskManager>();
        // Each task names the one before it as its dependency, so they run as initialize, preload,
        // stop. The stop can therefore not take the listener away while the preload still waits
        // for it.
        var preload = list.Add<TaskPreloadVideoAd>(list.Add<TaskInitVideoAds>());
        list.Add<TaskStopVideoAds>(preload);
        list.StartTasks();
        _game.Stage.Tick(5);
        Assert.False(preload.IsCompleted);

        // Even the news that there is no video ends the wait. What the preload needs is an answer,
        // not a supply.
        _mediation.Listener!.OnAvailabilityChanged(false);
        _game.Stage.Tick(5);

        Assert.True(list.BootCompleted);
        Assert.Null(_mediation.Listener);
    }

    [Fact]
    public void AnOfferwallIsAnnouncedToItsCallerAndToAnalytics()
    {
        var heard = new List<string>();
        var videos = _game.Get<VideoAdSystem>();
        videos.Initialize();

        // The fake opens and closes the offerwall within this call, so both callbacks and both
        // events are there when it returns.
        Assert.True(videos.ShowOfferwall(() => heard.Add("opened"), () => heard.Add("closed")));

        Assert.Equal(["opened", "closed"], heard);
        Assert.Equal(
            ["Offerwall:OfferwallOpened", "Offerwall:OfferwallClosed"],
            _game.Analytics.OfType<DesignEvent>().Select(report => report.Id)
        );
    }

    [Fact]
    public void AVideoThatIsNotThereEndsItsRequestUnrewardedAndUncounted()
    {
        var answers = new List<bool>();
        var videos = _game.Get<VideoAdSystem>();
        videos.Initialize();

        // The fake reports no rewarded video, so the request is answered with false, once. The
        // daily count stays at zero and the failure still reaches analytics.
        videos.ShowVideo("Test", answers.Add);

        Assert.Equal([false], answers);
        Assert.Equal(0, videos.WatchedVideos);
        Assert.EndsWith("Failed:VideoNotLoaded", Assert.Single(_game.Analytics.OfType<DesignEvent>()).Id);
    }

    [Fact]
    public void AnImpressionIsReportedWithItsRevenueAndTheInstallation()
    {
        _game.Get<VideoAdSystem>().Initialize();

        // Listener is null until Initialize has led to Start, so that call has to come first.
        _mediation.Listener!.OnImpression(0.25, "exact", "posters", "ES");

        var report = Assert.Single(_game.Analytics.OfType<ImpressionDataAdEvent>());
        Assert.Equal(0.25, report.Value);
        Assert.Equal(_game.Get<DeviceIdentity>().GetIDFV(), report.IDFV);
    }

    private sealed class Mediation : IAdMediation
    {
        public IAdMediationListener? Listener { get; private set; }

        public bool IsRewardedVideoAvailable => false;

        public bool IsOfferwallAvailable => true;

        public void Start(string appKey, string userId, IAdMediationListener listener) => Listener = listener;

        /// <summary>
        /// Clearing the listener lets the start-up test see that the service was stopped.
        /// </summary>
        public void Stop() => Listener = null;

        public void ShowRewardedVideo() { }

        public void ShowOfferwall()
        {
            Listener!.OnOfferwallOpened();
            Listener.OnOfferwallClosed();
        }
    }
}
