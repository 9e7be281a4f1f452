using Billable.Engine.Injection;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Sound;
using Billable.Framework.Services.Audio;

namespace Billable.Firm.Progression.Vips;

/// <summary>Announces a VIP on the HUD, and starts the wait for the next when one leaves.</summary>
public sealed class ZodVipEventsListener
{
    [Inject]
    private readonly ZodVipService _vips = null!;

    [Inject]
    private readonly ISoundService _sounds = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    public void OnVipAvailable(ZodVipController vip)
    {
        _ui.ShowVipButton(vip);
        _sounds.PlaySound(ZodSounds.VIP_ALERT);
    }

    /// <summary>Heard in every frame of that wait.</summary>
    public void OnVipWaitsForRoom(ZodVipController vip) => _ui.VipMenuController.TakeWhenItFits(vip);

    public void OnVipLeft(ZodVipController vip)
    {
        _vips.RemoveVip(vip);
        _vips.CreateDefaultVip();
        _ui.HideVipButton();
    }
}
