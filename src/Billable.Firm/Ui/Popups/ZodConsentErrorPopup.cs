/*
 * Lays out the consent error by filling the parts that the base class works with: the message,
 * limited to eight lines, the dismiss button, and the popup's window as the content area.
 */
using Billable.Firm.Ui.Kit;
using Billable.Framework.Services.Consent;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Popups;

/// <summary>The consent service's failure in the firm's look.</summary>
public sealed class ZodConsentErrorPopup : ConsentErrorPopup
{
    protected override void BuildLayout() =>
        ContentArea = BarePopup(
            this,
            Header(null, Title("UI_CONSENT_ERROR_TITLE").Centered()),
            Showcase(Icon("icon_warning", IconSize.Huge)),
            Message = Body().Centered().MaxLines(8),
            DismissButton = Button("ConsentErrorPopup_Close", Theme.Confirm, ButtonText("UI_CONTINUE")).Width(Widths.Button)
        )
            .Window.Grouped();
}
