/*
 * Builds the message that gems are lacking from fixed text keys, and keeps only its two buttons,
 * one to turn the offer down and one to go for gems.
 */
using Billable.Firm.Hud.Kit;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Hud.Popups;

public sealed partial class NotEnoughGemsPopup
{
    protected override void BuildLayout() => Popup(this,
        Header(null, Title("UI_POPUP_NO_GEMS_TITLE")),
        Showcase(Icon("icon_gems", IconSize.Huge), Theme.Info),
        Body("UI_POPUP_NO_GEMS_DESC").Centered(),
        Split(
            RejectButton = Button("NotEnoughGemsPopup_Reject", Theme.Slate, ButtonText("UI_POPUP_NOT_NOW")),
            ConfirmButton = Button("NotEnoughGemsPopup_Confirm", Theme.Confirm, ButtonText("UI_POPUP_GET_GEMS"))));
}
