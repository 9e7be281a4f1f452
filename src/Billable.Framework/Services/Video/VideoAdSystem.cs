/*
 * Carries a rewarded video request from preload to outcome, over the registered providers.
 * Initialize comes first: it fixes the provider order and hands each provider this object as its
 * listener. An accepted request stores its callback, and the outcome arrives through the
 * IVideoAdReports methods. A finished, cancelled or failed video also asks for the next preload
 * before the caller hears the result. The daily count is kept in the preferences and starts again
 * when the server's date changes.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Storage;
using Billable.Framework.Core.Utilities;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Users;
using Billable.Framework.Server;
using Billable.Framework.Services.Analytics;

namespace Billable.Framework.Services.Video;

/// <summary>Shows one rewarded video at a time, from the first provider that has one, within the configured daily cap.</summary>
public sealed class VideoAdSystem(
    IReadOnlyList<IVideoAdProvider> adProviders,
    UserModel user,
    IGameStaticModel design,
    ServerTimeController serverTime,
    IAnalyticsProvider analytics,
    Preferences preferences
) : IVideoAdReports
{
    public const string KEY_WATCHED_VIDEOS = "VideoAdSystem_watchedVideos";
    public const string KEY_LAST_WATCHED_VIDEOS_RESET_DATE = "VideoAdSystem_lastWatchedVideosResetDate";

    private List<EProvider> _adProvidersOrder = [];
    private Action<bool>? _onVideoReceived;
    private Action<bool>? _onVideoShown;
    private Action? _onOfferwallOpened;
    private Action? _onOfferwallClosed;
    /// <summary>
    /// Replies since the last accepted or capped preload, good and bad together.
    /// </summary>
    private int _adProviderReplies;
    private bool _adProviderTracked;
    private bool _showingVideo;
    private string _context = "";

    /// <summary>Videos closed today, rewarded or not.</summary>
    public int WatchedVideos
    {
        get => preferences.GetInt(KEY_WATCHED_VIDEOS);
        private set => preferences.SetInt(KEY_WATCHED_VIDEOS, value);
    }

    /// <summary>
    /// Read afresh at each use, so a changed cap or switch counts at once. The provider order is
    /// the exception: it is copied in Initialize. Without design data the defaults of the model
    /// apply.
    /// </summary>
    private ConfigurationStaticModel Configuration => design.GetConfiguration() ?? new();

    /// <summary>
    /// An id with no registered provider adds nothing. An empty order gives an empty sequence, so
    /// both offerwall methods then answer false.
    /// </summary>
    private IEnumerable<IVideoAdProvider> OrderedProviders =>
        _adProvidersOrder.SelectMany(id => adProviders.Where(provider => provider.AdProvider == id));

    public void Initialize()
    {
        // A request left open before a repeated Initialize would otherwise make ShowVideo refuse
        // every later one.
        _showingVideo = false;
        ResetCountOnNewDay();
        _adProvidersOrder = Configuration
            .VideoAdProvidersOrder.Select(name => name.ToEnum(EProvider.MaxServiceId))
            .Where(id => id != EProvider.MaxServiceId)
            .ToList();
        foreach (var provider in adProviders)
            provider.Initialize(Secrets.AliasOf(user.IdUser), this);
    }

    public void Dispose()
    {
        Log.Info("#Video# Stopping the providers");
        foreach (var provider in adProviders)
            provider.Dispose();
        Log.Info("#Video# The providers have stopped");
    }

    public bool IsMaxWatchedVideosReached()
    {
        // At every question, since a desktop game may stay open for days.
        ResetCountOnNewDay();
        // With a cap of 5, a count of 4 still allows a video and 5 does not. A cap of 0 allows
        // none.
        return WatchedVideos >= Configuration.MaxDailyVideoAds;
    }

    public bool IsVideoAvailable()
    {
        if (IsMaxWatchedVideosReached())
            return false;

        for (var i = 0; i < adProviders.Count; i++)
        {
            if (adProviders[i].IsVideoAvailable)
                return true;
        }

        return false;
    }

    public void PreloadVideo(Action<bool>? onVideoReceived = null)
    {
        if (!Configuration.VideoAdsEnabled)
        {
            Refuse("Canceling video preload. Video Ads are disabled in the config file.", onVideoReceived);
            return;
        }

        _adProviderReplies = 0;
        _adProviderTracked = false;
        if (IsMaxWatchedVideosReached())
        {
            Refuse("Unable to preload videos. Max videos reached.", onVideoReceived);
            return;
        }

        // Stored before the providers are asked, so that a report made during the loop finds it. A
        // callback still waiting from an earlier preload is replaced and will not be called.
        _onVideoReceived = onVideoReceived;
        foreach (var provider in adProviders)
            provider.PreloadVideo();
    }

    /// <summary>The callback hears whether the reward is due. The context names the place that offered the video.</summary>
    public void ShowVideo(string context, Action<bool>? onVideoShown)
    {
        if (!Configuration.VideoAdsEnabled)
        {
            Refuse("Canceling visualization. Video Ads are disabled in the config file.", onVideoShown);
            return;
        }

        if (IsMaxWatchedVideosReached())
        {
            Track(VIDEO_AD_EVENT_ACTION.MaxVideos, context);
            Refuse("Canceling visualization. Max videos reached as configured in the config file.", onVideoShown);
            return;
        }

        _context = context;
        if (_showingVideo)
        {
            Refuse("Canceling visualization. Already showing a video.", onVideoShown);
            return;
        }

        // Callback and flag are set before any provider is tried, because a provider may report
        // while its ShowVideo is still running.
        _onVideoShown = onVideoShown;
        _showingVideo = true;
        // Any stops at the first provider that starts a video. Without a usable configured order,
        // the providers are tried as registered.
        var started = (_adProvidersOrder.Count > 0 ? OrderedProviders : adProviders).Any(provider => provider.ShowVideo());

        // No provider was there to try, so none will ever answer.
        if (!started && _showingVideo)
            EndRequest(false);
    }

    public bool ShowOfferwall(Action? onOfferwallOpened, Action? onOfferwallClosed)
    {
        _onOfferwallOpened = onOfferwallOpened;
        _onOfferwallClosed = onOfferwallClosed;
        return OrderedProviders.Any(provider => provider.ShowOfferWall());
    }

    public bool IsOfferwallAvailable() => OrderedProviders.Any(provider => provider.IsOfferwallAvailable());

    void IVideoAdReports.OnVideoReceived()
    {
        _showingVideo = false;
        _adProviderReplies++;
        TrackOnceACycle(VIDEO_AD_EVENT_ACTION.Available);
        TakePreloadCallback()?.Invoke(true);
    }

    void IVideoAdReports.OnVideoNotReceived()
    {
        _adProviderReplies++;
        // With two providers, two refusals bring the count to 2 and NoVideos is sent. If one of
        // them had a video, Available has already used up the cycle's single event.
        if (_adProviderReplies == adProviders.Count)
            TrackOnceACycle(VIDEO_AD_EVENT_ACTION.NoVideos);

        var onVideoReceived = TakePreloadCallback();
        // During a show request the report answers that request, and a waiting preload callback is
        // dropped unheard. Otherwise it answers the preload.
        var callback = _showingVideo ? _onVideoShown : onVideoReceived;
        _showingVideo = false;
        callback?.Invoke(false);
    }

    void IVideoAdReports.OnVideoFinishes(string adProviderId, bool videoWasRewarded)
    {
        Log.Info($"#Video# Video has finished. Rewarded: {videoWasRewarded}");
        Track(VIDEO_AD_EVENT_ACTION.Saw, _context, adProviderId);
        // Must precede EndRequest, whose preload checks the cap: after the fifth video of five, no
        // sixth is fetched.
        WatchedVideos++;
        EndRequest(videoWasRewarded);
    }

    void IVideoAdReports.OnVideoCanceled()
    {
        Track(VIDEO_AD_EVENT_ACTION.Cancelled, _context);
        EndRequest(false);
    }

    void IVideoAdReports.OnVideoFailed() => EndRequest(false);

    void IVideoAdReports.OnOfferwallOpened() => ReportOfferwall("OfferwallOpened", _onOfferwallOpened);

    void IVideoAdReports.OnOfferwallClosed() => ReportOfferwall("OfferwallClosed", _onOfferwallClosed);

    private static void Refuse(string reason, Action<bool>? callback)
    {
        Log.Info($"#Video# {reason}");
        callback?.Invoke(false);
    }

    private void ResetCountOnNewDay()
    {
        var now = serverTime.GetServerTime();
        // Compares calendar dates, not elapsed time: a reset at 23:50 is followed by another at
        // 00:10. Any different date resets the count, an earlier one included.
        if (preferences.GetInt(KEY_LAST_WATCHED_VIDEOS_RESET_DATE).ToDateTime().Date == now.Date)
            return;
        preferences.SetInt(KEY_LAST_WATCHED_VIDEOS_RESET_DATE, now.ToTimestamp());
        WatchedVideos = 0;
    }

    private void EndRequest(bool rewarded)
    {
        // Lowered before the preload, so that a provider reporting at once that it has no video
        // does not reach the show callback. It also lets the callback itself request another
        // video.
        _showingVideo = false;
        PreloadVideo();
        _onVideoShown?.Invoke(rewarded);
    }

    /// <summary>
    /// Empties the field before the caller invokes the callback, so only the first reply to a
    /// preload is heard, and a preload started inside the callback keeps its own.
    /// </summary>
    private Action<bool>? TakePreloadCallback()
    {
        var callback = _onVideoReceived;
        _onVideoReceived = null;
        return callback;
    }

    /// <summary>
    /// A cycle runs until PreloadVideo clears the flag.
    /// </summary>
    private void TrackOnceACycle(VIDEO_AD_EVENT_ACTION action)
    {
        if (!_adProviderTracked)
            Track(action);
        _adProviderTracked = true;
    }

    private void Track(VIDEO_AD_EVENT_ACTION action, string zone = "", string provider = "") =>
        analytics.SendEvent(new VideoAdEvent(action, zone, provider));

    /// <summary>
    /// The callbacks stay stored, so a repeated report calls them again until ShowOfferwall
    /// replaces them.
    /// </summary>
    private void ReportOfferwall(string name, Action? callback)
    {
        analytics.SendEvent(new DesignEvent(name, new Dictionary<string, string>(), ["Offerwall"]));
        callback?.Invoke();
    }
}
