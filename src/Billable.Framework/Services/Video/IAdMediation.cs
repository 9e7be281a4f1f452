namespace Billable.Framework.Services.Video;

/// <summary>The service that supplies advertisements.</summary>
public interface IAdMediation
{
    bool IsRewardedVideoAvailable { get; }

    bool IsOfferwallAvailable => false;

    /// <summary>Has rewards reported to the listener, and not only to a server.</summary>
    void EnableClientSideCallbacks() { }

    /// <summary>Has the service log what its networks do, and check how it was set up.</summary>
    void EnableDiagnostics() { }

    void Start(string appKey, string userId, IAdMediationListener listener);

    /// <summary>Has videos reported as unavailable while the machine is offline.</summary>
    void TrackNetworkState() { }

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
