/*
 * Shows a message in a start-up popup and, when the player dismisses it, runs the callback given
 * with that message.
 */
using Billable.Engine.Ui;
using Billable.Framework.Ui.Buttons;
using Billable.Framework.Ui.StartUp;

namespace Billable.Framework.Services.Consent;

/// <summary>Says that the consent service failed. The game lays it out.</summary>
public abstract class ConsentErrorPopup : StartUpPopup
{
    /// <summary>
    /// Replaced at each showing, null included, so a dismissal runs only the latest message's
    /// callback.
    /// </summary>
    private Action? _onClosed;

    protected Label Message { get; set; } = null!;

    protected ButtonBase DismissButton { get; set; } = null!;

    public void ShowWithMessage(string message, Action? onClosed)
    {
        Open();
        Message.Text = message;
        _onClosed = onClosed;
    }

    protected override void InitializeInternal() =>
        Wire(
            DismissButton,
            () =>
            {
                Close();
                _onClosed?.Invoke();
            }
        );
}
