using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Framework.Server;

namespace Billable.Framework.Ui.StartUp;

/// <summary>Says that logging in failed, and with which code.</summary>
public class LoginErrorPopup : StartUpPopup
{
    [Inject]
    private readonly Localizer _texts = null!;

    public Label ErrorCodeLabel { get; set; } = null!;

    public Label ErrorMessageLabel { get; set; } = null!;

    public void SetData(int errorCode)
    {
        ErrorMessageLabel.Text = _texts.Get(MessageFor(errorCode), TextSheets.Ui);
        ErrorCodeLabel.Text = _texts.Format("UI_LOGIN_ERROR_FORMAT", TextSheets.Ui, errorCode);
    }

    private static string MessageFor(int errorCode) =>
        errorCode switch
        {
            ErrorCodes.ProxyError => "UI_PROXY_ERROR",
            ErrorCodes.UnableToLoadUser => "UI_LOGIN_UNKNOWN_ACCOUNT",
            _ => "UI_LOGIN_ERROR_MESSAGE",
        };
}
