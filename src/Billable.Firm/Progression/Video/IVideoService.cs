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

/// <summary>Hears how a video ended.</summary>
public interface IVideoEventsListener
{
    /// <summary>The reward is due.</summary>
    void OnVideoFinished();

    void OnVideoCanceled()
    {
    }
}
