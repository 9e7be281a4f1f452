using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Popups;

/// <summary>Asks yes or no. The answer's callback runs once the popup has gone; closing it any other way runs neither.</summary>
public sealed class BinaryChoicePopupController : MenuController<BinaryChoicePopup>, IBinaryChoicePopupEventsListener
{
    private Action? _onRejectCallback;
    private Action? _onConfirmCallback;

    /// <param name="message">Asked for again while the popup is open, as the firm goes on behind it.</param>
    /// <param name="isDestructive">Whether a yes cannot be taken back, so that it must not look inviting.</param>
    /// <param name="closesOnOutsideClick">Not for a question that comes unasked: the click was meant for something else.</param>
    public Sequence ShowMenu(
        string titleText,
        Func<string> message,
        string rejectButtonText,
        string confirmButtonText,
        Action? onRejectCallback,
        Action? onConfirmCallback,
        bool showIcon = true,
        Sprite? iconSprite = null,
        bool isDestructive = false,
        bool closesOnOutsideClick = true
    )
    {
        Menu.SetData(titleText, message, rejectButtonText, confirmButtonText, showIcon, iconSprite, isDestructive);
        Menu.ClosesOnOutsideClick = closesOnOutsideClick;
        _onRejectCallback = onRejectCallback;
        _onConfirmCallback = onConfirmCallback;
        return ShowMenu();
    }

    /// <summary>Whether the question is open whose yes runs this callback.</summary>
    public bool IsAskingFor(Action confirmCallback) => IsOpen && _onConfirmCallback == confirmCallback;

    public void OnConfirmButtonClicked() => Answer(_onConfirmCallback);

    public void OnRejectButtonClicked() => Answer(_onRejectCallback);

    // The callback is taken now: a question asked while the popup leaves must not inherit this answer.
    private void Answer(Action? callback) => HideMenu().OnComplete(() => callback?.Invoke());
}
