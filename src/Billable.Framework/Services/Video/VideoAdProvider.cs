namespace Billable.Framework.Services.Video;

/// <summary>The sources of videos, by the names that the configuration and analytics use.</summary>
public enum EProvider
{
    None = -1,
    AdMediation = 5,

    /// <summary>Stands for a name that matches no provider.</summary>
    MaxServiceId,
}

/// <summary>What a provider reports, at any time and on the main thread.</summary>
public interface IVideoAdReports
{
    void OnVideoReceived();

    void OnVideoNotReceived();

    void OnVideoFinishes(string adProviderId, bool videoWasRewarded);

    void OnVideoCanceled();

    void OnVideoFailed();

    void OnOfferwallOpened();

    void OnOfferwallClosed();
}

/// <summary>One source of rewarded videos.</summary>
public interface IVideoAdProvider
{
    EProvider AdProvider { get; }

    bool IsVideoAvailable { get; }

    /// <summary>May be called again without a <see cref="Dispose"/> in between.</summary>
    void Initialize(string userId, IVideoAdReports reports);

    void Dispose();

    void PreloadVideo();

    /// <summary>Whether a video has started. A provider that cannot show one reports the failure before it answers.</summary>
    bool ShowVideo();

    bool ShowOfferWall();

    bool IsOfferwallAvailable();
}
