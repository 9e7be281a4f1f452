using Billable.Engine.Injection;
using Billable.Firm.Audio;
using Billable.Framework.Services.Audio;

namespace Billable.Firm.Progression.Vips;

/// <summary>Announces a VIP on the HUD, and starts the wait for the next when one leaves.</summary>
public sealed class ZodVipEventsListener
{
    [Inject] private readonly ZodVipService _vips = null!;
    [Inject] private readonly ISoundService _sounds = null!;

    public void OnVipAvailable(ZodVipController vip)
    {
        // TODO(ui): hand the VIP to the VIP menu and show the HUD's VIP button, through ZodUISystem.
        _sounds.PlaySound(ZodSounds.VIP_ALERT);
    }

    public void OnVipLeft(ZodVipController vip)
    {
        _vips.RemoveVip(vip);
        _vips.CreateDefaultVip();
        // TODO(ui): hide the HUD's VIP button, through ZodUISystem.
    }
}
