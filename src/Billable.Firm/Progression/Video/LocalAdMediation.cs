using Billable.Firm.Ui.Menus.Video;
using Billable.Framework.Services.Video;

namespace Billable.Firm.Progression.Video;

/// <summary>Stands in for an advertisement service: a panel that says there is no advert, and counts down in its place.</summary>
public sealed class LocalAdMediation(AdvertMenuController panel) : IAdMediation
{
    private IAdMediationListener? _listener;

    public bool IsRewardedVideoAvailable => _listener is not null && !panel.IsVisible;

    public void Start(string appKey, string userId, IAdMediationListener listener)
    {
        _listener = listener;
        listener.OnAvailabilityChanged(true);
    }

    public void Stop() => _listener = null;

    public void ShowRewardedVideo() => panel.ShowMenu(Report);

    private void Report(bool completed)
    {
        if (completed)
        {
            _listener?.OnOpened();
            _listener?.OnStarted();
            _listener?.OnRewarded();
            _listener?.OnEnded();
        }

        _listener?.OnClosed();
    }
}
