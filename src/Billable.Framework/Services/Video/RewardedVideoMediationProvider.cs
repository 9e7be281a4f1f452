/*
 * Stands between the advertisement service and the IVideoAdReports given to Initialize, which
 * registers this object as the service's listener. ShowVideo starts a video; the service then
 * calls the On methods, which notify analytics, the bus or the reports as each case needs. Whether
 * the player earned the reward is remembered between those calls, and is handed over when the
 * video closes.
 */
using Billable.Engine;
using Billable.Engine.Diagnostics;
using Billable.Framework.Core.Messaging;
using Billable.Framework.Server.Accounts;
using Billable.Framework.Services.Analytics;

namespace Billable.Framework.Services.Video;

/// <summary>Turns the advertisement service's reports into a provider's, and tells analytics and the bus of each.</summary>
public sealed class RewardedVideoMediationProvider(
    IAdMediation mediation,
    RewardedVideoMediationSettings settings,
    IAnalyticsProvider analytics,
    IMessageBus bus,
    Application application,
    DeviceIdentity device
) : IVideoAdProvider, IAdMediationListener, IDisposable
{
    private const string Kind = "Rewarded Video";

    private static readonly string[] Categories = ["Video", nameof(EProvider.AdMediation), Kind];

    /// <summary>
    /// Also marks whether the provider is initialized; null before Initialize and after Dispose,
    /// when callbacks skip the reports.
    /// </summary>
    private IVideoAdReports? _reports;
    private bool _isVideoAvailable;
    /// <summary>
    /// Belongs to one showing: cleared by ShowVideo, set by OnRewarded and read by OnClosed.
    /// </summary>
    private bool _isVideoRewarded;

    public EProvider AdProvider => EProvider.AdMediation;

    /// <summary>
    /// Either the last reported state or the service's present answer is enough; a video counts as
    /// missing only when both say no.
    /// </summary>
    public bool IsVideoAvailable => _isVideoAvailable || mediation.IsRewardedVideoAvailable;

    public void Initialize(string userId, IVideoAdReports reports)
    {
        // A repeated call keeps the first user and reports, and does not subscribe twice. Changing
        // them takes a Dispose first.
        if (_reports is not null)
        {
            Log.Info("#Video# AdMediation already initialized ignoring...");
            return;
        }

        // Set before Start, so that a callback made during it finds the reports.
        _reports = reports;
        application.BackgroundChanged += OnApplicationPause;
        mediation.EnableClientSideCallbacks();
        if (application.Info.IsDevelopmentBuild)
            mediation.EnableDiagnostics();
        mediation.Start(settings.GameId, userId, this);
        mediation.TrackNetworkState();
    }

    public void Dispose()
    {
        _reports = null;
        application.BackgroundChanged -= OnApplicationPause;
        mediation.Stop();
    }

    // The service loads videos by itself, and says when it has one.
    public void PreloadVideo() => Log.Info("#Video# AdMediation preloads by itself");

    public bool ShowVideo()
    {
        if (!IsVideoAvailable)
        {
            // The caller hears OnVideoFailed before this method returns false.
            OnShowFailed(EError.VideoNotLoaded);
            return false;
        }

        // Without this, a reward from the previous video would count for this one.
        _isVideoRewarded = false;
        mediation.ShowRewardedVideo();
        return true;
    }

    public bool ShowOfferWall()
    {
        mediation.ShowOfferwall();
        return IsOfferwallAvailable();
    }

    public bool IsOfferwallAvailable() => mediation.IsOfferwallAvailable;

    public void OnAvailabilityChanged(bool available)
    {
        _isVideoAvailable = available;
        if (!available)
        {
            _reports?.OnVideoNotReceived();
            return;
        }

        analytics.SendEvent(new DesignEvent("Received", categories: ["Videos", nameof(EProvider.AdMediation), Kind]));
        _reports?.OnVideoReceived();
    }

    /// <summary>
    /// Opening and starting both post StartedVideo, so a subscriber tells them apart by the
    /// argument.
    /// </summary>
    public void OnOpened() => Announce("Opened", new StartedVideo(Kind));

    public void OnStarted() => Announce("Started", new StartedVideo("Video"));

    public void OnEnded() => Announce("Ended", new EndedVideo());

    public void OnRewarded()
    {
        Announce("Rewarded", new RewardedVideo());
        // The reports learn of the reward in OnClosed, not here.
        _isVideoRewarded = true;
    }

    public void OnClosed()
    {
        Announce("Closed", new ClosedVideo(Kind));
        // A video closed after OnRewarded reports "AdMediation" and true; one closed without it
        // reports false.
        _reports?.OnVideoFinishes(AdProvider.ToString(), _isVideoRewarded);
    }

    /// <summary>
    /// Called by the service and by ShowVideo. The code's name becomes the event's: 526 gives
    /// "DailyCapReached", while a code outside the enum, such as 999, gives "999".
    /// </summary>
    public void OnShowFailed(EError error)
    {
        bus.Notify(new FailedVideo());
        analytics.SendEvent(new DesignEvent(error.ToString(), categories: [.. Categories, "Failed"]));
        Log.Info($"#Video# AdMediation Rewarded video failed with error {error}");
        _reports?.OnVideoFailed();
    }

    public void OnOfferwallOpened() => _reports?.OnOfferwallOpened();

    public void OnOfferwallClosed() => _reports?.OnOfferwallClosed();

    public void OnImpression(double revenue, string precision, string adNetwork, string country)
    {
        Log.Info($"#Video# Impression from {adNetwork} in {country}: {revenue} ({precision})");
        analytics.SendEvent(
            new ImpressionDataAdEvent(
                "ad_watch",
                "USD",
                revenue,
                precision,
                adNetwork,
                country,
                device.GetIDFA(),
                device.GetIDFV()
            )
        );
    }

    private void OnApplicationPause(bool paused)
    {
        Log.Info($"#Video# Communicating AdMediation application paused: {paused}");
        mediation.SetPaused(paused);
    }

    /// <summary>
    /// Analytics hears of the step before the bus does.
    /// </summary>
    private void Announce<T>(string name, T busEvent)
        where T : struct, IMessageBusEvent
    {
        analytics.SendEvent(new DesignEvent(name, categories: Categories));
        bus.Notify(busEvent);
    }
}
