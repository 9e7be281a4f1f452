using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tweens;
using Billable.Firm.Boot;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Core.Restarts;
using Billable.Framework.GameData.Users;
using Billable.Framework.Server;
using Billable.Framework.Server.Accounts;
using Billable.Framework.Services.HelpDesk;
using Billable.Framework.Services.SignIn;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Menus.Settings;

/// <summary>Hears the settings that reach beyond the menu.</summary>
public interface ISettingsMenuEventsListener
{
    void OnGameCenterToggleChangeValue(bool isOn);

    void OnContactButtonClick();
}

/// <summary>Opens the settings, signs the player in, and links that profile to the account.</summary>
public sealed class SettingsMenuController : MenuController<SettingsMenu>, ISettingsMenuEventsListener
{
    [Inject]
    private readonly IHelpSystem _help = null!;

    [Inject]
    private readonly UserModel _user = null!;

    [Inject]
    private readonly CallFactory _calls = null!;

    [Inject]
    private readonly RestartManager _restarts = null!;

    [Inject]
    private readonly IAuthenticationSystem _authentication = null!;

    [Inject]
    private readonly GameSystem _game = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    public void OnContactButtonClick() => _help.ShowFAQS();

    public void OnGameCenterToggleChangeValue(bool isOn)
    {
        if (isOn)
        {
            Log.Info("#SAVEPROGRESS# Authenticating...");
            UISystem
                .LoadingPopupController.ShowMenu()
                .OnComplete(() => _authentication.Authenticate(_ => CheckLink(), OnAuthenticationError));
        }
        else
        {
            Log.Info("#SAVEPROGRESS# Loging off...");
            _authentication.SignOff();
            RefreshSignIn();
        }
    }

    private void OnAuthenticationError(string message)
    {
        Log.Info($"OnSocialConnectButtonClick Authenticate error: {message}");
        UISystem.LoadingPopupController.HideMenu();
        RefreshSignIn();
    }

    // The loading popup stays up until the last reply, so that no answer arrives over some other screen.
    private void CheckLink()
    {
        RefreshSignIn();
        var call = _calls.Create<CallCheckLink>();
        call.Id = _authentication.GetUserId();
        call.Call(_ => Conclude("UI_SETTINGS_ALREADY_LINKED_MESSAGE"), OnCheckFailed);
    }

    private void OnCheckFailed(CallBase check)
    {
        Log.Info($"CheckLink error: {check.ErrorCode}");
        if (check.ErrorCode != ErrorCodes.SocialNetworkLinkDoesNotExist)
        {
            UISystem.LoadingPopupController.HideMenu();
            return;
        }

        var call = _calls.Create<CallUpdateLink>();
        call.IdUser = _user.IdUser;
        call.Id = _authentication.GetUserId();
        call.SocialNetwork = _authentication.SocialNetworkName;
        call.Call(
            _ => Conclude("UI_SETTINGS_SUCCESS_LINKED_MESSAGE", SaveAndRestart),
            _ => Conclude("UI_SETTINGS_FAIL_LINKED_MESSAGE")
        );
    }

    private void SaveAndRestart()
    {
        _game.SaveGame(false);
        _restarts.Restart();
    }

    private void Conclude(string messageKey, Action? onConfirm = null) =>
        UISystem
            .LoadingPopupController.HideMenu()
            .OnComplete(() =>
                UISystem.GenericPopupController.ShowMenu(
                    _texts.Get("UI_SETTINGS_CONNECTION", TextSheets.Ui),
                    _texts.Get(messageKey, TextSheets.Ui),
                    _texts.Get("UI_ACCEPT", TextSheets.Ui),
                    onConfirm,
                    showCloseButton: false
                )
            );

    private void RefreshSignIn()
    {
        Menu.Refresh();
        UISystem.MainMenu.RefreshSocialStatus();
    }
}
