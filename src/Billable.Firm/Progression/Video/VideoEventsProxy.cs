using Billable.Engine.Injection;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Services.Audio;

namespace Billable.Firm.Progression.Video;

/// <summary>Silences the game for the length of a video, and after every fifth may offer a way round them.</summary>
public sealed class VideoEventsProxy
{
    private const int VideosBetweenOffers = 5;

    [Inject]
    private readonly IVideoService _videos = null!;

    [Inject]
    private readonly IMusicService _music = null!;

    [Inject]
    private readonly ISoundService _sound = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    public void OnVideoStarted() => SetSilence(true);

    public void OnVideoWatched(int videosToday)
    {
        SetSilence(false);
        if (videosToday % VideosBetweenOffers == 0 && _videos.HasNoAdsVisible)
            _ui.MainMenu.RefreshNoAdsButton();
    }

    /// <summary>The audio outlives the game scene, which may end in the middle of a video.</summary>
    public void OnVideoAbandoned() => SetSilence(false);

    private void SetSilence(bool isSilenced)
    {
        _music.IsSilenced = isSilenced;
        _sound.IsSilenced = isSilenced;
    }
}
