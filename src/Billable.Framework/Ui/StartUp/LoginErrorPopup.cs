using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Framework.Server;
using Billable.Framework.Ui.Buttons;

namespace Billable.Framework.Ui.StartUp;

/// <summary>Says that logging in failed, and with which code, and may offer to try again.</summary>
public class LoginErrorPopup : StartUpPopup
{
    [Inject]
    private readonly Localizer _texts = null!;

    private Action? _onRetry;

    public Label ErrorCodeLabel { get; set; } = null!;

    public Label ErrorMessageLabel { get; set; } = null!;

    public ButtonBase RetryButton { get; set; } = null!;

    /// <param name="onRetry">Null when only another start of the game can help.</param>
    public void SetData(int errorCode, Action? onRetry = null)
    {
        _onRetry = onRetry;
        RetryButton.Node.Active = onRetry is not null;
        ErrorMessageLabel.Text = _texts.Get(MessageFor(errorCode, onRetry is not null), TextSheets.Ui);
        ErrorCodeLabel.Text = _texts.Format("UI_LOGIN_ERROR_FORMAT", TextSheets.Ui, errorCode);
    }

    protected override void InitializeInternal() => Wire(RetryButton, Retry);

    private static string MessageFor(int errorCode, bool canRetry) =>
        errorCode switch
        {
            ErrorCodes.ProxyError => "UI_PROXY_ERROR",
            ErrorCodes.UnableToLoadUser => "UI_LOGIN_UNKNOWN_ACCOUNT",
            ErrorCodes.ConnectionError when canRetry => "UI_LOGIN_NO_ANSWER",
            _ => canRetry ? "UI_LOGIN_ERROR_MESSAGE" : "UI_LOGIN_ERROR_START_AGAIN",
        };

    private void Retry()
    {
        LoseFocus();

        // The next error may come before a fade would have ended, and could not be shown.
        HideInstantly();
        _onRetry?.Invoke();
    }
}
