/*
 * Lays out the update notice with fixed texts, and hands the base class the two parts it works
 * with: the download button and the popup's window as the content area.
 */
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui.StartUp;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Popups;

/// <summary>The demand for an update in the firm's look.</summary>
public sealed class ZodNewVersionPopup : NewVersionPopup
{
    protected override void BuildLayout() =>
        ContentArea = BarePopup(
            this,
            Header(null, Title("UI_POPUP_UPDATE_TITLE").Centered()),
            Showcase(Icon("icon_upgrade", IconSize.Huge), Theme.Confirm),
            Body("UI_POPUP_UPDATE_DESC").Centered(),
            DownloadButton = Button("NewVersionPopup_Download", Theme.Confirm, ButtonText("UI_POPUP_UPDATE")).Width(Widths.Button)
        )
            .Window.Grouped();
}
