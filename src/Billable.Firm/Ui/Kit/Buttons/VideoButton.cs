using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Reporting;
using Billable.Framework.Services.Analytics;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Kit.Buttons;

/// <summary>
/// Offers a video for a reward that its host pays. The host refreshes it every frame, since a video may become ready.
/// </summary>
public sealed class VideoButton : VideoButtonBase
{
    [Inject]
    private readonly IAnalyticsProvider _analytics = null!;

    private Image _watchedIcon = null!;
    private Label? _videoCaption;

    /// <summary>Whether one video closes the offer, until <see cref="SetVideoAsNoWatchedYet"/>.</summary>
    public bool HasVideoWatchedState { get; set; }

    public bool VideoWatched { get; private set; }

    /// <summary>A caption stands over the label. Without one, whoever has to watch a video is told so there.</summary>
    public static VideoButton Build(string name, string context, Label label, Label? caption = null, bool mustBeMeant = false)
    {
        var button = new VideoButton
        {
            Context = context,
            MustBeMeant = mustBeMeant,
            _watchedIcon = Icon("glyph_check", IconSize.Tiny).Hidden(),
        };
        caption ??= button._videoCaption = Caption("UI_VIDEO_WATCH");
        var offer = Row([.. button.BuildIcons(), button._watchedIcon, label]).Gap(Space.Tight).Justified(Align.Center);
        return Button(button, name, Theme.Premium, Lines(caption.Centered(), offer));
    }

    public void SetVideoAsNoWatchedYet() => VideoWatched = false;

    public override void Refresh()
    {
        _watchedIcon.Node.Active = HasVideoWatchedState && VideoWatched;
        _videoCaption?.Node.Active = !_watchedIcon.Node.Active && !VideoService.HasNoAds;
        ShowOffer(!_watchedIcon.Node.Active);
    }

    public override void OnVideoFinished()
    {
        VideoWatched = true;
        base.OnVideoFinished();
        _analytics.SendEvent(
            new ShowAdEvent(Context, VideoService.HasNoAds ? ShowAdEvent.eWatchedState.NO_ADS : ShowAdEvent.eWatchedState.VIDEO)
        );
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        VideoWatched = false;
    }
}
