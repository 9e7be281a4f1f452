/*
 * Offers the waiting VIP's money in return for a video, and passes the player's answer to the
 * listener. The amount is read from the listener each time the menu is about to show, since a
 * different VIP may be waiting by then. A finished video and a press on the close button take
 * separate ways out: the first leads to payment, the second dismisses the VIP.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Vips;

/// <summary>A VIP's offer: money for watching a video. Closing the menu sends them away.</summary>
public sealed class VipMenu : ZodMenu
{
    public const string VIDEO_CONTEXT = "VIP";

    [Inject]
    private readonly IVipMenuEventsListener _listener = null!;

    private Label _amount = null!;
    private VideoButton _video = null!;

    public override void Refresh()
    {
        // With no VIP held, the controller's reward is 0, so this still has a number to format.
        _amount.Text = $"+{((double)_listener.MoneyReward).ToShortUnitWithUnits(Texts)}";
        _video.Refresh();
    }

    public override void OnCloseButtonClicked()
    {
        // The VIP is dismissed before the base class handles the close, while the controller still
        // holds them.
        _listener.OnDismissButtonClicked();
        base.OnCloseButtonClicked();
    }

    protected override void BuildLayout()
    {
        // Leaving costs the player the VIP, so a stray click beside the popup must not count as an
        // answer.
        ClosesOnOutsideClick = false;
        ShowHeader = true;
        Popup(
            this,
            Header(Icon("icon_vip"), Title("UI_VIP_TITLE")),
            Showcase(Portrait(Icon("portrait_vip_01"), IconSize.Hero).Tinted(Theme.Premium)),
            Body("UI_VIP_DESC").Centered(),
            Well(Row(Icon("icon_money_big", IconSize.Large), _amount = Display()).Justified(Align.Center)),
            _video = VideoButton.Build("VipMenu_Video", VIDEO_CONTEXT, ButtonText("UI_VIP_WATCH")),
            Caption("UI_VIP_LEAVES").Centered()
        );
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        _video.Initialize();
        _video.VideoFinished += _listener.OnVideoFinished;
    }

    protected override void DisposeInternal()
    {
        // Undoes the subscription made on initialising; a handler left behind could answer one
        // video twice.
        _video.VideoFinished -= _listener.OnVideoFinished;
        _video.Dispose();
        base.DisposeInternal();
    }

    protected override void PreShow()
    {
        base.PreShow();
        Refresh();
    }

    protected override void TickInternal(float deltaTime) => _video.Refresh();
}
