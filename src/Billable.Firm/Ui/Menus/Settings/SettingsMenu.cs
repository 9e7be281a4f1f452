/*
 * Lays out the settings popup and ties its controls to what they change. BuildLayout stores the
 * controls in fields while it builds the tree, so it has to run before InitializeInternal, which
 * wires them. Music and sound are muted directly from here, while sign-in and help go to the
 * listener, since they reach beyond this menu. Refresh flows the other way, from the services and
 * the stored preferences to the switches, and runs before each showing.
 */
using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.Storage;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Stack;
using Billable.Framework.GameData.Users;
using Billable.Framework.Services.Audio;
using Billable.Framework.Services.SignIn;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Settings;

/// <summary>Sound, language, sign-in, help, and who and which version is playing.</summary>
public sealed class SettingsMenu : ZodMenu
{
    // The whole id is all that a login needs, so only enough of it to find the account is shown.
    private const int ShownIdLength = 8;

    [Inject]
    private readonly ISettingsMenuEventsListener _listener = null!;

    [Inject]
    private readonly IMusicService _music = null!;

    [Inject]
    private readonly UserModel _user = null!;

    [Inject]
    private readonly IAuthenticationSystem _authentication = null!;

    [Inject]
    private readonly Preferences _preferences = null!;

    [Inject]
    private readonly Application _application = null!;

    private ToggleButton _musicToggle = null!;
    private ToggleButton _soundToggle = null!;
    private Component _signIn = null!;
    private ToggleButton _signInToggle = null!;
    private LanguageSettingsWidget _language = null!;
    private ButtonBase _supportButton = null!;
    private ButtonBase _userIdButton = null!;
    private Label _userIdLabel = null!;
    private Label _versionLabel = null!;

    /// <summary>
    /// Sets the switches from the state that is really in force, so it also puts back a switch that
    /// the player moved but whose action failed. The controller calls it after each change of
    /// sign-in.
    /// </summary>
    public override void Refresh()
    {
        // The switch means sound on and the service holds muted, so the value is turned round here
        // and again in the click handlers.
        _musicToggle.UpdateSwitch(!_music.IsMuted, immediateSwitch: true);
        _soundToggle.UpdateSwitch(!SoundService.IsMuted, immediateSwitch: true);
        // Read from the stored flag, where anything but 0 counts as signed in, and not from the
        // switch or from the authentication system.
        _signInToggle.UpdateSwitch(
            _preferences.GetInt(IAuthenticationSystem.HasBeenAuthenticatedKey) != 0,
            immediateSwitch: true
        );
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        // The language row is a widget with a life of its own, so it is handed to this menu as its
        // owner.
        Own(_language);
        // The handler reads the switch at the time of the click: IsOn true gives IsMuted false.
        Wire(_musicToggle, () => _music.IsMuted = !_musicToggle.IsOn);
        Wire(_soundToggle, () => SoundService.IsMuted = !_soundToggle.IsOn);
        Wire(_signInToggle, () => _listener.OnGameCenterToggleChangeValue(_signInToggle.IsOn));
        Wire(_supportButton, _listener.OnContactButtonClick);
        Wire(_userIdButton, OnUserIDButtonClick);
        // Hides the whole row, name and caption included, where no sign-in is offered.
        _signIn.Node.Active = _authentication.IsOffered;
        // The minimum keeps the range inside the id: one of 5 characters is shown whole, one of 20
        // is cut to 8. Without it a short id would throw.
        _userIdLabel.Text = _user.IdUser[..Math.Min(ShownIdLength, _user.IdUser.Length)];
        _versionLabel.Text = _application.Info.Version;
    }

    protected override void PreShow()
    {
        base.PreShow();
        // The settings may have changed while the menu was hidden, so the switches are brought up
        // to date before it is seen.
        Refresh();
    }

    private void OnUserIDButtonClick()
    {
        // Copies the label's text and not the user's id, so what reaches the clipboard is the same
        // short form that is on screen.
        _application.CopyToClipboard(_userIdLabel.Text);
        UISystem.GenericPopupController.ShowMenu(
            Texts.Get("UI_LABEL_POPUP_TITLE", TextSheets.Ui),
            Texts.Get("UI_PLAYER_ID_COPIED_DESC", TextSheets.Ui),
            Texts.Get("UI_ACCEPT", TextSheets.Ui),
            showCloseButton: false
        );
    }

    /// <summary>
    /// The assignments inside the calls keep hold of the parts that later need wiring or text. A
    /// control left unassigned here would still be null when InitializeInternal reaches it.
    /// </summary>
    protected override void BuildLayout() =>
        Popup(
            this,
            Header(Icon("icon_settings"), Title("UI_SETTINGS_TITLE")),
            Scroll(
                Column(
                    Setting("icon_music", Heading("UI_SETTINGS_MUSIC"), _musicToggle = Switch("SettingsMenu_Music")),
                    Setting("icon_sound", Heading("UI_SETTINGS_SOUND"), _soundToggle = Switch("SettingsMenu_Sound")),
                    Setting("icon_language", Heading("UI_SETTINGS_LANGUAGE"), _language = LanguageSettingsWidget.Build()),
                    _signIn = Setting(
                        "icon_key",
                        Lines(Heading("UI_SETTINGS_SIGN_IN"), Caption("UI_SETTINGS_SIGN_IN_DESC")),
                        _signInToggle = Switch("SettingsMenu_SignIn")
                    ),
                    _supportButton = Button("SettingsMenu_Help", Theme.Action, ButtonText("UI_HELP_TITLE")),
                    Split(
                        _userIdButton = Tappable(
                            "SettingsMenu_UserId",
                            StatTile(null, Caption("UI_SETTINGS_PLAYER_ID"), _userIdLabel = Number())
                        ),
                        StatTile(null, Caption("UI_SETTINGS_VERSION"), _versionLabel = Number())
                    )
                )
            )
        );

    private static Panel Setting(Sprite icon, Component name, Component control) => ListRow(Icon(icon), name, control);
}
