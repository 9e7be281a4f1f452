/*
 * Checks what the desktop game does about reminders, reviews, sign-in and help where no phone
 * platform is behind it. Leaving and returning are played by switching the application's
 * background flag, and the reminders are then read from the silent notifications platform. The
 * menu tests open or request something, let simulated time pass and look at the buttons, the texts
 * and the menu stack. Texts are looked up by key through Shows.
 */
using System.Numerics;
using Billable.Engine;
using Billable.Engine.Input;
using Billable.Engine.Localisation;
using Billable.Engine.Storage;
using Billable.Firm.LiveOps.Reminders;
using Billable.Firm.People.Lawyers.Gacha;
using Billable.Firm.Ui.Menus.Help;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Services.HelpDesk;
using Billable.Framework.Services.Notifications;
using Billable.Framework.Services.Reviews;
using Billable.Framework.Ui;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Platform;

/// <summary>The game as it ships, on the desktop's stand-ins.</summary>
public sealed class DesktopPlatformTests : FirmTest
{
    [Fact]
    public void RemindersAreMadeOnLeavingAndCancelledOnReturnAlsoAfterARestart()
    {
        Firm.BeAway(120);
        Firm.Collect();
        // Starts the work that the build-finished reminder is about. No free spin has been taken
        // in this test, so no reminder for one is expected.
        Firm.Room("DELIVERYROOM_01").Build.LevelUp();
        var platform = Game.Get<SilentNotificationsPlatform>();

        Game.Get<Application>().SetBackground(true);
        Assert.Equal(1, Count(ZodLocalNotificationGenerator.BUILD_FINISHED_NOTIFICATION));
        Assert.Equal(0, Count(ZodLocalNotificationGenerator.FREE_GACHA_NOTIFICATION));
        Assert.All(platform.Scheduled, reminder => Assert.DoesNotContain("_TICKER", reminder.Body!));

        Game.Get<Application>().SetBackground(false);
        Assert.Empty(platform.Scheduled);

        // Reminders are told apart by their data string, which is built from the kind in the same
        // way here as in the assertion of the next test.
        int Count(string kind) =>
            platform.Scheduled.Count(reminder => reminder.Data == LocalPushNotificationAnalytics.DataFor(kind));
    }

    [Fact]
    public void TheNextFreeSpinIsAnnouncedOnceTheLastHasBeenTaken()
    {
        // The spin has to be taken before the game goes to the background, since the reminders are
        // made at that moment.
        Get<ZodGachaSpinSystem>().LaunchLawyerFreeSpin(ZodLocalNotificationGenerator.FREE_GACHA_ID, null, null, true);
        Firm.Play(2);

        Game.Get<Application>().SetBackground(true);

        var data = LocalPushNotificationAnalytics.DataFor(ZodLocalNotificationGenerator.FREE_GACHA_NOTIFICATION);
        Assert.Single(Game.Get<SilentNotificationsPlatform>().Scheduled, reminder => reminder.Data == data);
    }

    [Fact]
    public void ATappedReminderIsReportedOnce()
    {
        Firm.Play(1);
        var data = LocalPushNotificationAnalytics.DataFor(ZodLocalNotificationGenerator.FREE_GACHA_NOTIFICATION);
        // The tap is set before the game leaves and comes back, so it is there to be found on the
        // return. The check on the analytics file then fails on a missing line as well as on a
        // second one.
        Game.Get<SilentNotificationsPlatform>().Tapped = new GameNotification { Id = 1, Data = data };

        Game.Get<Application>().SetBackground(true);
        Game.Get<Application>().SetBackground(false);
        Firm.Play(1);

        var reports = File.ReadAllLines(Game.Get<DataFolder>().PathOf(AnalyticsFile.Name));
        Assert.Single(reports, line => line.Contains("NOTIFICATION_CLICK:GACHA_AVAILABLE"));
    }

    [Fact]
    public void NobodyIsAskedForAReviewWithoutAStore()
    {
        // This is the ordinary review service, which must open no menu at all. The next test asks
        // the fallback instead, which does put the question.
        Get<IReviewService>().RequestReview();
        Game.Wait(2);

        Assert.Empty(Firm.Ui.MenusStack);
    }

    [Fact]
    public void TheQuestionForAReviewWaitsForAFreeMomentAndNeedsAnAnswer()
    {
        Firm.Ui.SettingsMenuController.ShowMenu();
        Get<IReviewFallback>().RequestReview();
        Game.Wait(1);
        // Only the settings menu may be on the stack: the question is held back until that menu
        // has been closed.
        Assert.Single(Firm.Ui.MenusStack);

        Game.Tap("SettingsMenu_Close");
        Game.Wait(2);
        // A tap that is not on an answer must leave the question standing; only the confirm button
        // ends it.
        Game.Get<InputState>().PushTap(new Vector2(20, 400));
        Game.Wait(1);
        Assert.True(Game.Shows("Your verdict?"));
        Game.Tap("BinaryChoicePopup_Confirm");
        Game.Wait(1);

        Assert.True(Shows("UI_NO_STORE_PAGE_MESSAGE"));
    }

    [Fact]
    public void WithoutAPlatformNobodyIsOfferedASignInAndARefusalGetsOneNotice()
    {
        Assert.Empty(Game.Buttons("Hud_GameServices"));
        Firm.Ui.SettingsMenuController.ShowMenu();
        Game.Wait(1);
        Assert.Empty(Game.Buttons("SettingsMenu_SignIn"));
        Assert.False(Shows("UI_NO_SIGN_IN_MESSAGE"));

        // The handler is called directly because the menu offers no sign-in button to tap.
        Firm.Ui.SettingsMenuController.OnGameCenterToggleChangeValue(isOn: true);
        Game.Wait(2);
        Assert.True(Shows("UI_NO_SIGN_IN_MESSAGE"));

        Game.Tap("GenericPopup_Confirm");
        Game.Wait(1);
        // One confirmation must bring the settings menu back alone; a second notice would still be
        // on the stack.
        Assert.Single(Firm.Ui.MenusStack);
    }

    [Fact]
    public void TheHelpDeskIsThePageOfAnswers()
    {
        Get<IHelpSystem>().ShowFAQS();
        Game.Wait(1);

        Assert.IsType<HelpMenu>(Firm.Ui.TopMostMenu);
    }

    /// <summary>
    /// Translates the key first and then searches the screen for the resulting text, so the tests
    /// do not depend on the wording.
    /// </summary>
    private bool Shows(string key) => Game.Shows(Get<Localizer>().Get(key, TextSheets.Ui));
}
