using Billable.Engine.Injection;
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

    /// <summary>Whether one video closes the offer, until <see cref="SetVideoAsNoWatchedYet"/>.</summary>
    public bool HasVideoWatchedState { get; set; }

    public bool VideoWatched { get; private set; }

    public static VideoButton Build(string name, string context, Label label)
    {
        var button = new VideoButton { Context = context, _watchedIcon = Icon("glyph_check", IconSize.Tiny).Hidden() };
        return Button(button, name, Theme.Premium, [.. button.BuildIcons(), button._watchedIcon, label]);
    }

    public void SetVideoAsNoWatchedYet() => VideoWatched = false;

    public override void Refresh()
    {
        _watchedIcon.Node.Active = HasVideoWatchedState && VideoWatched;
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
