/*
 * Puts a question with a yes and a no, and leaves the meaning of both to the controller that
 * listens. SetData fills the whole popup before it is shown, and Refresh later replaces only the
 * message. The buttons are wired once and hold no callbacks of their own, so one popup serves one
 * question after another.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Framework.Ui.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Popups;

/// <summary>A question with two answers.</summary>
public sealed class BinaryChoicePopup : MessagePopup
{
    [Inject]
    private readonly IBinaryChoicePopupEventsListener _listener = null!;

    private ButtonBase _reject = null!;
    private Label _rejectLabel = null!;
    /// <summary>
    /// Holds a function from the start, so that Refresh can run before the first SetData.
    /// </summary>
    private Func<string> _message = static () => "";

    public void SetData(
        string title,
        Func<string> message,
        string reject,
        string confirm,
        bool showIcon,
        Sprite? iconSprite,
        bool isDestructive
    )
    {
        // The function is kept as well as called: its text may change while the question is open,
        // and Refresh asks for it again.
        _message = message;
        SetMessage(title, message(), confirm, showIcon, iconSprite);
        _rejectLabel.Text = reject;
        // Both colours are set explicitly, as the popup is reused and would otherwise keep the
        // alert colour of an earlier question.
        ConfirmButton.EnabledColor = isDestructive ? Theme.Alert : Theme.Confirm;
        ConfirmButton.Interactable = true;
    }

    public override void Refresh() => MessageLabel.Text = _message();

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Wire(_reject, _listener.OnRejectButtonClicked);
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
                _reject = Button("BinaryChoicePopup_Reject", Theme.Slate, _rejectLabel = ButtonText()),
                ConfirmButton = Button(
                    new ZodButtonBase { MustBeMeant = true },
                    "BinaryChoicePopup_Confirm",
                    Theme.Confirm,
                    ConfirmButtonLabel = ButtonText()
                )
            )
        );
}
