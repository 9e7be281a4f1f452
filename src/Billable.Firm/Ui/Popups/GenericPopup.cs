/*
 * Shows a message with a single button, whose press goes to the listening controller. SetData must
 * run before each showing, because the popup is reused and keeps what the last caller set.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Popups;

/// <summary>A message with one button.</summary>
public sealed class GenericPopup : MessagePopup
{
    [Inject]
    private readonly IGenericPopupEventsListener _listener = null!;

    public void SetData(string title, string message, string confirm, bool showCloseButton, bool showIcon, Sprite? iconSprite)
    {
        SetMessage(title, message, confirm, showIcon, iconSprite);
        // Skipped when the popup has no such button.
        CloseButtonAlt?.Node.Active = showCloseButton;
        // Beside an icon the text starts next to it; without one it has the row to itself and is
        // centred.
        MessageLabel.Align = showIcon ? Align.Start : Align.Center;
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Wire(ConfirmButton, _listener.OnConfirmButtonClicked);
    }

    protected override void BuildLayout() =>
        Popup(
            this,
            Header(null, TitleLabel = Title()),
            Row(IconImage = Icon("icon_notice", IconSize.Huge), MessageLabel = Body().Flex()).Gap(Space.Wide).Padded(Space.Tight),
            ConfirmButton = Button("GenericPopup_Confirm", Theme.Confirm, ConfirmButtonLabel = ButtonText()).Width(Widths.Button)
        );
}
