/*
 * Taps through the settings menu and checks what outlasts it: the muted music, the copied id and
 * the linked profile. Open shows the menu by its controller and plays a second, so the buttons are
 * ready to tap. Two of the tests go through a restart, after which services have to be fetched
 * anew with Get.
 */
using Billable.Engine;
using Billable.Engine.Storage;
using Billable.Firm.Boot;
using Billable.Framework.GameData.Users;
using Billable.Framework.Services.Audio;
using Billable.Framework.Services.SignIn;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Ui.Menus;

public sealed class SettingsTests() : FirmTest(setup => setup with { LocalProfileId = "profile-1" })
{
    [Fact]
    public void MusicIsSwitchedOffForGoodAndTheShortIdIsCopied()
    {
        var copied = "";
        Open();
        // Listens before the tap, since the text is only handed over in the event.
        Game.Get<Application>().CopyRequested += text => copied = text;

        Game.Tap("SettingsMenu_Music");
        Game.Tap("SettingsMenu_UserId");
        // A mute kept only in memory would be lost here.
        Firm.Restart();

        Assert.True(Get<IMusicService>().IsMuted);
        Assert.False(Get<ISoundService>().IsMuted);
        Assert.Equal(Get<UserModel>().IdUser[..8], copied);
    }

    [Fact]
    public void SigningInAgainFindsTheProfileAlreadyLinked()
    {
        Open();
        Game.Tap("SettingsMenu_SignIn");
        // Signing in does not finish within the tap; the second tap comes after a second of play.
        Assert.False(Get<IAuthenticationSystem>().IsAuthenticated());

        Firm.Play(1);
        Game.Tap("SettingsMenu_SignIn");

        Firm.PlayUntil(() => Game.Shows("already linked"), limitSeconds: 5);
    }

    [Fact]
    public void ANewLinkRestartsTheGameWithNothingLost()
    {
        // As if the sign-in at the first start had been declined.
        Game.Get<Preferences>().SetInt("HasTriedAuthentication", 1);
        // Held so that the restart can be recognised: this instance is no longer alive once the
        // old game has gone.
        var before = Get<GameSystem>();
        Open();
        // An amount set just before the link, so it survives only if the progress made up to then
        // is carried over.
        Firm.SetMoney(321);

        Game.Tap("SettingsMenu_SignIn");
        Game.Tap("GenericPopup_Confirm");
        Firm.PlayUntil(() => !before.IsAlive, limitSeconds: 10);
        Firm.WaitForPlay();

        Assert.Equal(321, Firm.Money);
    }

    private void Open()
    {
        Firm.Ui.SettingsMenuController.ShowMenu();
        Firm.Play(1);
    }
}
