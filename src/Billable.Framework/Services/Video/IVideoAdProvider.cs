namespace Billable.Framework.Services.Video;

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
