/*
 * Carries out the sign-in, help and account linking that the settings menu asks for. Switching
 * sign-in on runs a chain: loading popup, authentication, a check for an existing link, and a call
 * that creates the link if there is none. Each step starts from the callback of the one before,
 * and each way out of the chain hides the loading popup. A new link ends in a save and a restart
 * once the player confirms.
 */
using Billable.Engine.Diagnostics;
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
public sealed class SettingsMenuController(
    IHelpSystem help,
    UserModel user,
    CallFactory calls,
    RestartManager restarts,
    IAuthenticationSystem authentication,
    GameSystem game,
    Localizer texts
) : MenuController<SettingsMenu>, ISettingsMenuEventsListener
{
    public void OnContactButtonClick() => help.ShowFAQS();

    public void OnGameCenterToggleChangeValue(bool isOn)
    {
        if (isOn)
        {
            Log.Info("#SAVEPROGRESS# Authenticating...");
            // Authentication begins only when the popup's opening sequence is complete, so a quick
            // reply can't try to hide a popup that is still opening.
            UISystem
                .LoadingPopupController.ShowMenu()
                .OnComplete(() => authentication.Authenticate(_ => CheckLink(), OnAuthenticationError));
        }
        else
        {
            Log.Info("#SAVEPROGRESS# Loging off...");
            authentication.SignOff();
            RefreshSignIn();
        }
    }

    /// <summary>
    /// The refresh puts the switch back to the stored state, since the player has already moved it
    /// to on.
    /// </summary>
    private void OnAuthenticationError(string message)
    {
        Log.Info($"OnSocialConnectButtonClick Authenticate error: {message}");
        UISystem.LoadingPopupController.HideMenu();
        RefreshSignIn();
    }

    // The loading popup stays up until the last reply, so that no answer arrives over some other screen.
    private void CheckLink()
    {
        // Signing in has succeeded by now, whatever becomes of the link, so the screens show it
        // before the server is asked.
        RefreshSignIn();
        var call = calls.Create<CallCheckLink>();
        call.Id = authentication.GetUserId();
        // A successful check means that the link already exists, so there is nothing to create and
        // the player is only told.
        call.Call(_ => Conclude("UI_SETTINGS_ALREADY_LINKED_MESSAGE"), OnCheckFailed);
    }

    private void OnCheckFailed(CallBase check)
    {
        Log.Info($"CheckLink error: {check.ErrorCode}");
        // A missing link is the one error that lets the chain go on. Any other error says nothing
        // about whether the account is free, so no link is attempted and the popup just closes.
        if (check.ErrorCode != ErrorCodes.SocialNetworkLinkDoesNotExist)
        {
            UISystem.LoadingPopupController.HideMenu();
            return;
        }

        var call = calls.Create<CallUpdateLink>();
        // IdUser is the game's own profile, and Id below is the account at the sign-in service;
        // the call ties the two together.
        call.IdUser = user.IdUser;
        call.Id = authentication.GetUserId();
        call.SocialNetwork = authentication.SocialNetworkName;
        // Only success passes SaveAndRestart, so after a failed link the player confirms the
        // message and plays on.
        call.Call(
            _ => Conclude("UI_SETTINGS_SUCCESS_LINKED_MESSAGE", SaveAndRestart),
            _ => Conclude("UI_SETTINGS_FAIL_LINKED_MESSAGE")
        );
    }

    private void SaveAndRestart()
    {
        // Saved first, because the restart ends the session whose progress is to be kept.
        game.SaveGame(false);
        restarts.Restart();
    }

    /// <summary>
    /// The message waits until the loading popup has finished hiding, so the two don't overlap.
    /// Without onConfirm the button has no further action.
    /// </summary>
    private void Conclude(string messageKey, Action? onConfirm = null) =>
        UISystem
            .LoadingPopupController.HideMenu()
            .OnComplete(() =>
                UISystem.GenericPopupController.ShowMenu(
                    texts.Get("UI_SETTINGS_CONNECTION", TextSheets.Ui),
                    texts.Get(messageKey, TextSheets.Ui),
                    texts.Get("UI_ACCEPT", TextSheets.Ui),
                    onConfirm,
                    showCloseButton: false
                )
            );

    /// <summary>
    /// The sign-in state is shown both here and in the main menu, so both are redrawn together.
    /// </summary>
    private void RefreshSignIn()
    {
        Menu.Refresh();
        UISystem.MainMenu.RefreshSocialStatus();
    }
}
