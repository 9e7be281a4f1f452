using Billable.Engine.Injection;

namespace Billable.Framework.Services.Tracking;

/// <summary>
/// The player's leave to track advertising, on a platform that must ask for it. The desktop has no advertising id, so
/// nothing is ever pending there.
/// </summary>
public sealed class IdfaSystem
{
    [Inject(Optional = true)]
    private readonly IdfaConfirmationMenu? _menu = null;

    private Action? _callback;

    public bool AdvertisingTrackingEnabled { get; set; } = true;

    /// <summary>Set by a platform whose player has not been asked yet.</summary>
    public bool AdvertisingTrackingPending { get; set; }

    public bool ShouldShowMenu() => AdvertisingTrackingPending;

    /// <param name="showPrevious">Whether the game explains itself before the platform asks.</param>
    /// <param name="callback">Runs when the player has read it, or at once when there is nothing to show.</param>
    public void ShowMenu(bool showPrevious, Action callback)
    {
        if (!showPrevious || !ShouldShowMenu() || _menu is null)
        {
            callback();
            return;
        }

        _callback = callback;
        _menu.SetCallback(OnMenuOk);
        _menu.Show();
    }

    public void OnMenuOk()
    {
        AdvertisingTrackingPending = false;
        _menu?.Hide();
        _callback?.Invoke();
    }
}
