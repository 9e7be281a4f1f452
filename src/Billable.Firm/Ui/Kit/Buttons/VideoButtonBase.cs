using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Video;
using Billable.Framework.Ui.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Kit.Buttons;

/// <summary>
/// A button that plays a rewarded video and reports how it ended. It hears its own clicks while it is initialised.
/// </summary>
public abstract class VideoButtonBase : ButtonBase, IVideoEventsListener
{
    private Image _videoIcon = null!;
    private Image _noAdsIcon = null!;
    private Image _loadingIcon = null!;

    public event Action? VideoRequested;

    public event Action? VideoFinished;

    public event Action? VideoCanceled;

    public event Action? VideoFailed;

    /// <summary>Where the video was offered, for the ad service and for analytics.</summary>
    public string Context { get; set; } = "";

    [Inject]
    protected IVideoService VideoService { get; } = null!;

    public abstract void Refresh();

    public virtual void OnVideoFinished()
    {
        VideoFinished?.Invoke();
        Refresh();
    }

    public void OnVideoCanceled() => VideoCanceled?.Invoke();

    public void OnVideoError() => VideoFailed?.Invoke();

    /// <summary>The three icons, of which <see cref="ShowOffer"/> shows at most one.</summary>
    protected Component[] BuildIcons() =>
        [
            _videoIcon = Icon("icon_video", IconSize.Small),
            _noAdsIcon = Icon("glyph_next", IconSize.Tiny).Hidden(),
            _loadingIcon = Spinner(IconSize.Small).Hidden(),
        ];

    /// <summary>An open offer can be taken once a video is ready, or at once by a player who is spared them.</summary>
    protected void ShowOffer(bool isOpen)
    {
        _noAdsIcon.Node.Active = isOpen && VideoService.HasNoAds;
        _videoIcon.Node.Active = isOpen && !VideoService.HasNoAds && VideoService.HasVideo;
        var canBeTaken = _noAdsIcon.Node.Active || _videoIcon.Node.Active;
        _loadingIcon.Node.Active = isOpen && !canBeTaken;
        if (Interactable != canBeTaken)
            Interactable = canBeTaken;
    }

    protected override void InitializeInternal()
    {
        OnClick -= Watch;
        OnClick += Watch;
    }

    protected override void DisposeInternal() => OnClick -= Watch;

    private void Watch()
    {
        VideoRequested?.Invoke();
        VideoService.WatchVideo(Context, this);
    }
}
