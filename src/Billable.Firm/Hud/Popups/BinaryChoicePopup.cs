/*
 * Adds a second answer to the message popup and passes the clicks on both answers to the injected
 * listener.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Framework.Ui.Buttons;

namespace Billable.Firm.Hud.Popups;

/// <summary>A question with two answers.</summary>
public sealed partial class BinaryChoicePopup : MessagePopup
{
    [Inject] private readonly IBinaryChoicePopupEventsListener _listener = null!;

    public ButtonBase RejectButton { get; set; } = null!;

    public Label RejectButtonLabel { get; set; } = null!;

    public void SetData(string title, string message, string reject, string confirm, bool showIcon, Sprite? iconSprite)
    {
        // The base takes everything but the reject text, which only this class has a label for.
        SetMessage(title, message, confirm, showIcon, iconSprite);
        RejectButtonLabel.Text = reject;
    }

    protected override void InitializeInternal()
    {
        // Both buttons must have been built by now, since Wire is handed them directly.
        base.InitializeInternal();
        Wire(RejectButton, _listener.OnRejectButtonClicked);
        Wire(ConfirmButton, _listener.OnConfirmButtonClicked);
    }
}
