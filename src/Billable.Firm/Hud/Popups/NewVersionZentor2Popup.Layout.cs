/*
 * Builds the news popup from fixed text keys and an icon, so the continue button is the only piece
 * that has to be kept.
 */
using Billable.Firm.Hud.Kit;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Hud.Popups;

public sealed partial class NewVersionZentor2Popup
{
    protected override void BuildLayout() => Popup(this,
        Header(null, Title("UI_POPUP_NEW_VERSION_TITLE")),
        Showcase(Icon("icon_scales", IconSize.Huge)),
        Body("UI_POPUP_NEW_VERSION_DESC").Centered(),
        ContinueButton = Button("NewVersionZentor2Popup_Continue", Theme.Confirm, ButtonText("UI_POPUP_CONTINUE"))
            .Width(Widths.Button));
}
