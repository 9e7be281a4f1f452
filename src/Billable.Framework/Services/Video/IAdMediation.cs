namespace Billable.Framework.Services.Video;

/// <summary>The service that supplies advertisements.</summary>
public interface IAdMediation
{
    bool IsRewardedVideoAvailable { get; }

    bool IsOfferwallAvailable => false;

    void Start(string appKey, string userId, IAdMediationListener listener);

    /// <summary>The listener hears nothing more.</summary>
    void Stop();

    void ShowRewardedVideo();

    void ShowOfferwall() { }

    void SetPaused(bool paused) { }
}

/// <summary>What the advertisement service reports. A reward counts only if it comes before the video is closed.</summary>
public interface IAdMediationListener
{
    void OnAvailabilityChanged(bool available);

    void OnOpened();

    void OnStarted();

    void OnRewarded();

    void OnEnded();

    void OnClosed();

    void OnShowFailed(EError error);

    void OnOfferwallOpened();

    void OnOfferwallClosed();

    void OnImpression(double revenue, string precision, string adNetwork, string country);
}

/// <summary>Why a video could not be shown. The service may send other codes too.</summary>
public enum EError
{
    VideoNotLoaded = -1,
    NoInternetConnection = 520,
    ServerResponseFailed = 510,
    DailyCapReached = 526,
    NoAdsToShow = 509,
    PlacementCapReached = 524,
}
