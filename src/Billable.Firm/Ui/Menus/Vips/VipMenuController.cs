using System.Numerics;
using Billable.Engine.Tweens;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Progression.Vips;
using Billable.Firm.Ui.Hud.FlyingResources;
using Billable.Firm.Ui.Menus.Management;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Services.Audio;

namespace Billable.Firm.Ui.Menus.Vips;

/// <summary>Knows what a VIP offers, and hears how that was answered.</summary>
public interface IVipMenuEventsListener
{
    float MoneyReward { get; }

    void OnVideoFinished();

    void OnDismissButtonClicked();
}

/// <summary>Holds the waiting VIP, and pays or dismisses them.</summary>
public sealed class VipMenuController(
    IResourcesEffectsService effects,
    ISoundService sounds,
    FullVaultQuestion vault,
    OwedMoney owed
) : MenuController<VipMenu>, IVipMenuEventsListener
{
    private ZodVipController? _vipController;

    public float MoneyReward => _vipController?.GetRewardAmount() ?? 0;

    public void SetData(ZodVipController vipController) => _vipController = vipController;

    public Sequence ShowMenu(ZodVipController vipController)
    {
        SetData(vipController);
        return ShowMenu();
    }

    /// <summary>Closing the menu sends the VIP away, so a vault without room for the money is spoken of first.</summary>
    public void MeetVip()
    {
        if (_vipController is { Model.Status: ZodVipModel.eStatus.AVAILABLE } vip)
            vault.Ask(vip.GetRewardAmount(), vip.Model.IsRewardEarned ? () => Pay(vip) : () => ShowMenu());
    }

    /// <summary>Whoever has watched the video gets the money as soon as there is room for all of it.</summary>
    public void TakeWhenItFits(ZodVipController vip)
    {
        // Not behind a menu: an improvement's price may just have made the room for the prize that it wins.
        if (UISystem.IsPlayerAtHud && vip.GetRewardAmount() <= owed.GetRoom())
            Pay(vip);
    }

    /// <summary>The vault may have filled up since the VIP was met. They then wait again, and ask for no second video.</summary>
    public void OnVideoFinished()
    {
        _vipController?.Model.IsRewardEarned = true;
        HideMenu();
        MeetVip();
    }

    public void OnDismissButtonClicked() => _vipController?.Dismiss();

    protected override void DisposeInternal() => _vipController = null;

    private void Pay(ZodVipController vip)
    {
        // The answer to a question comes only once its popup has gone, and by then the money may have been taken.
        if (vip.Model.Status != ZodVipModel.eStatus.AVAILABLE)
            return;

        effects.AddCurrencyAnimatedFromUiPoint(eResourceType.MONEY, vip.GetRewardAmount(), Vector2.Zero, "Vip");
        sounds.PlaySound(Sounds.MoneyExplosion);
        vip.Claim();
    }
}
