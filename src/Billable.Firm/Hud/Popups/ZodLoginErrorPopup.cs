/*
 * Gives the inherited login error popup its layout, keeping the grouped window as ContentArea and
 * leaving the labels for the message and the code without text here.
 */
using Billable.Firm.Hud.Kit;
using Billable.Framework.Ui.StartUp;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Hud.Popups;

/// <summary>The login error in the firm's look.</summary>
public sealed class ZodLoginErrorPopup : LoginErrorPopup
{
    protected override void BuildLayout() => ContentArea = BarePopup(this,
        Header(null, Title("UI_POPUP_LOGIN_ERROR_TITLE").Centered()),
        Icon("icon_offline", IconSize.Huge),
        ErrorMessageLabel = Body().Centered(),
        Pill(Theme.Sand, ErrorCodeLabel = Tag().Tinted(Theme.Ink))).Window.Grouped();
}
