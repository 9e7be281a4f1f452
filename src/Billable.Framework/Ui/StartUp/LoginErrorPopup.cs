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
        ErrorMessageLabel.Text = _texts.Get(
            errorCode == ErrorCodes.ProxyError ? "UI_PROXY_ERROR" : "UI_LOGIN_ERROR_MESSAGE",
            TextSheets.Ui
        );
        ErrorCodeLabel.Text = _texts.Format("UI_LOGIN_ERROR_FORMAT", TextSheets.Ui, errorCode);
    }
}
