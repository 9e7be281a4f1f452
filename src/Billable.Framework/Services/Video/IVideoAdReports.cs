namespace Billable.Framework.Services.Video;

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
