using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Popups;

/// <summary>Shows notices and errors. The callback runs once the popup has gone, and only if it was confirmed.</summary>
public sealed class GenericPopupController : MenuController<GenericPopup>, IGenericPopupEventsListener
{
    private Action? _onConfirmCallback;

    public Sequence ShowMenu(
        string titleText,
        string messageText,
        string confirmButtonText,
        Action? onConfirmCallback = null,
        bool showCloseButton = true,
        bool showIcon = true,
        Sprite? iconSprite = null
    )
    {
        Menu.SetData(titleText, messageText, confirmButtonText, showCloseButton, showIcon, iconSprite);
        _onConfirmCallback = onConfirmCallback;
        return ShowMenu();
    }

    public void OnConfirmButtonClicked()
    {
        // Taken now: a notice asked for while the popup leaves must not count as confirmed.
        var callback = _onConfirmCallback;
        HideMenu().OnComplete(() => callback?.Invoke());
    }
}
