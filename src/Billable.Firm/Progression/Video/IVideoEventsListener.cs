namespace Billable.Firm.Progression.Video;

/// <summary>Hears how a video ended.</summary>
public interface IVideoEventsListener
{
    /// <summary>The reward is due.</summary>
    void OnVideoFinished();

    void OnVideoCanceled() { }

    /// <summary>For a service that tells a failure from a cancellation. The firm's does not.</summary>
    void OnVideoError() { }
}
