using Billable.Engine.Injection;
using Billable.Engine.Storage;
using Billable.Framework.GameData;
using Billable.Framework.Services.Video;
using Billable.Modules.Schedules;

namespace Billable.Firm.Progression.Video;

/// <summary>How every button that offers a video asks for one.</summary>
public interface IVideoService
{
    /// <summary>Rewarded videos since the game was installed.</summary>
    int TotalVideosWatched { get; }

    bool HasVideo { get; }

    /// <summary>The player gets each reward without its video.</summary>
    bool HasNoAds { get; }

    /// <summary>The player has seen enough videos to be offered a way round them.</summary>
    bool HasNoAdsVisible { get; }

    void Initialize();

    void Dispose();

    /// <summary>The context names the place that offers the video.</summary>
    void WatchVideo(string context, IVideoEventsListener listener);

    void Tick(float deltaTime);
}

/// <summary>
/// Shows a video in silence and counts it, or rewards at once when the player has bought their way out of them.
/// </summary>
public sealed class VideoService : IVideoService
{
    private const int MIN_TIME_FOR_SUCCESS = 15;

    private const string TotalKey = "TOTAL_VIDEOS_WATCHED";

    [Inject]
    private readonly VideoAdSystem _videos = null!;

    [Inject]
    private readonly ITimeService _time = null!;

    [Inject]
    private readonly VideoNoAdsService _noAds = null!;

    [Inject]
    private readonly IVideoProfitsService _profits = null!;

    [Inject]
    private readonly IGameStaticModel _design = null!;

    [Inject]
    private readonly Preferences _preferences = null!;

    [Inject]
    private readonly VideoEventsProxy _proxy = null!;

    private IVideoEventsListener? _listener;
    private int _videoStartTime;
    private bool _isShowing;

    public int TotalVideosWatched => _preferences.GetInt(TotalKey);

    public bool HasVideo => _videos.IsVideoAvailable();

    public bool HasNoAds => _noAds.HasUnlockedNoAds();

    public bool HasNoAdsVisible =>
        _design.GetConfiguration() is ZodConfigurationStaticModel config
        && TotalVideosWatched >= config.NoAdsVisible
        && !HasNoAds;

    public void Initialize() => _videos.Initialize();

    public void Dispose()
    {
        _listener = null;
        _isShowing = false;
        _proxy.OnVideoAbandoned();
    }

    public void Tick(float deltaTime) => _profits.Tick(deltaTime);

    public void WatchVideo(string context, IVideoEventsListener listener)
    {
        if (HasNoAds)
        {
            listener.OnVideoFinished();
        }
        else if (_isShowing)
        {
            listener.OnVideoCanceled();
        }
        else
        {
            _listener = listener;
            _videoStartTime = _time.RealTime;
            _isShowing = true;
            _proxy.OnVideoStarted();
            _videos.ShowVideo(context, OnVideoFinished);
        }
    }

    private void OnVideoFinished(bool success)
    {
        _isShowing = false;
        var isWatched = success || _time.RealTime - _videoStartTime >= MIN_TIME_FOR_SUCCESS;
        if (isWatched)
            _preferences.SetInt(TotalKey, TotalVideosWatched + 1);

        // Before the listener, whose reward makes a sound and may ask for another video.
        _proxy.OnVideoWatched(_videos.WatchedVideos);
        if (isWatched)
            _listener?.OnVideoFinished();
        else
            _listener?.OnVideoCanceled();
    }
}
