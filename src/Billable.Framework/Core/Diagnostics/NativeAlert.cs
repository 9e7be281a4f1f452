using Billable.Engine.Diagnostics;
using Billable.Engine.Localisation;
using Billable.Framework.Ui;

namespace Billable.Framework.Core.Diagnostics;

/// <summary>
/// Holds the place of the operating system's own alerts. The game has popups for all that it says, so an alert is only noted
/// in the log, and its callback never comes. The game does not use it.
/// </summary>
public static class NativeAlert
{
    public static void ShowAlert(string title, string message, string button, Action<string>? callback) =>
        ShowAlert(title, message, button, cancelButton: null, callback);

    /// <summary>The callback would get the text of the button that was pressed.</summary>
    public static void ShowAlert(
        string title,
        string message,
        string acceptButton,
        string? cancelButton,
        Action<string>? callback
    ) => Log.Warning("ShowAlert");

    public static void ShowDisconnectionAlert(Localizer texts, Action<string>? callback) =>
        ShowAlert(
            texts.Get("UI_DISCONNECTION_ALERT_TITLE", TextSheets.Ui),
            texts.Get("UI_DISCONNECTION_ALERT_MESSAGE", TextSheets.Ui),
            texts.Get("UI_DISCONNECTION_ALERT_RETRY_BUTTON", TextSheets.Ui),
            callback
        );

    public static void ShowQuitAlert(Localizer texts, Action<string>? callback) =>
        ShowAlert(
            texts.Get("UI_QUIT_ALERT_TITLE", TextSheets.Ui),
            texts.Get("UI_QUIT_ALERT_MESSAGE", TextSheets.Ui),
            texts.Get("UI_QUIT_ALERT_POSITIVE_BUTTON", TextSheets.Ui),
            texts.Get("UI_QUIT_ALERT_NEGATIVE_BUTTON", TextSheets.Ui),
            callback
        );

    /// <summary>No alert keeps its callback, so there is none to clear.</summary>
    public static void ClearAlertCallback(Action<string>? callback) { }
}
