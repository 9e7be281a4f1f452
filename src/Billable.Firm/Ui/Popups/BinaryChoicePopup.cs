using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Popups;

/// <summary>A question with two answers.</summary>
public sealed class BinaryChoicePopup : MessagePopup
{
    [Inject]
    private readonly IBinaryChoicePopupEventsListener _listener = null!;

    public ButtonBase RejectButton { get; set; } = null!;

    public Label RejectButtonLabel { get; set; } = null!;

    public void SetData(
        string title,
        string message,
        string reject,
        string confirm,
        bool showIcon,
        Sprite? iconSprite,
        bool isDestructive
    )
    {
        SetMessage(title, message, confirm, showIcon, iconSprite);
        RejectButtonLabel.Text = reject;
        ConfirmButton.EnabledColor = isDestructive ? Theme.Alert : Theme.Confirm;
        ConfirmButton.Interactable = true;
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Wire(RejectButton, _listener.OnRejectButtonClicked);
        Wire(ConfirmButton, _listener.OnConfirmButtonClicked);
    }

    protected override void BuildLayout() =>
        Popup(
            this,
            Header(null, TitleLabel = Title()),
            Row(IconImage = Icon("icon_question", IconSize.Huge), MessageLabel = Body().Flex())
                .Gap(Space.Wide)
                .Padded(Space.Tight),
            Split(
                RejectButton = Button("BinaryChoicePopup_Reject", Theme.Slate, RejectButtonLabel = ButtonText()),
                ConfirmButton = Button("BinaryChoicePopup_Confirm", Theme.Confirm, ConfirmButtonLabel = ButtonText())
            )
        );
}
