/*
 * Builds the settings popup as a scrolling column, and stores its controls in fields along the
 * way, so code that wires or fills them has to run after BuildLayout. The settings share one row
 * shape through the Setting helper. Below them, only the player id tile is tappable; the version
 * tile just shows its number.
 */
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Hud.Kit;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Menus.Settings;

public sealed partial class SettingsMenu
{
    protected override void BuildLayout() => Popup(this,
        Header(Icon("icon_settings"), Title("UI_SETTINGS_TITLE")),
        Scroll(Column(
            Setting("icon_music", Heading("UI_SETTINGS_MUSIC"), _musicToggle = Switch("SettingsMenu_Music")),
            Setting("icon_sound", Heading("UI_SETTINGS_SOUND"), _soundToggle = Switch("SettingsMenu_Sound")),
            Setting("icon_language", Heading("UI_SETTINGS_LANGUAGE"), _language = LanguageSettingsWidget.Build()),
            Setting(
                "icon_key",
                Lines(Heading("UI_SETTINGS_SIGN_IN"), Caption("UI_SETTINGS_SIGN_IN_DESC")),
                _signInToggle = Switch("SettingsMenu_SignIn")),
            _supportButton = Button("SettingsMenu_Help", Theme.Info, ButtonText("UI_HELP_TITLE")),
            Split(
                _userIdButton =
                    Tappable("SettingsMenu_UserId", StatTile(null, Caption("UI_SETTINGS_PLAYER_ID"), _userIdLabel = Number())),
                StatTile(null, Caption("UI_SETTINGS_VERSION"), _versionLabel = Number())))));

    /// <summary>
    /// The name is a Component and not a Label, so that the sign-in row can pass a heading and a
    /// caption together. The icon names given as strings convert to Sprite on the way in.
    /// </summary>
    private static Panel Setting(Sprite icon, Component name, Component control) => ListRow(Icon(icon), name, control);
}
