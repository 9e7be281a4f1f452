/*
 * Lays out the login error by filling the parts that the base class works with: labels for the
 * message and the error code, the retry button, and the popup's window as the content area.
 */
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui.StartUp;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Popups;

/// <summary>The login error in the firm's look.</summary>
public sealed class ZodLoginErrorPopup : LoginErrorPopup
{
    protected override void BuildLayout() =>
        ContentArea = BarePopup(
            this,
            Header(null, Title("UI_POPUP_LOGIN_ERROR_TITLE").Centered()),
            Icon("icon_offline", IconSize.Huge),
            ErrorMessageLabel = Body().Centered(),
            Pill(Theme.Sand, ErrorCodeLabel = Tag().Tinted(Theme.Ink)),
            RetryButton = Button("LoginErrorPopup_Retry", Theme.Confirm, ButtonText("UI_LOGIN_RETRY")).Width(Widths.Button)
        )
            .Window.Grouped();
}
