/*
 * Runs the game against two kinds of platform: the desktop's own services, and a Vendor object
 * that plays push messaging and consent. The first class goes through reminders, reviews, sign-in
 * and help with nothing replaced. The second adds Vendor to the overrides of the setup, so it is
 * installed in the container together with settings that name a store page and turn the tutorial
 * off. Its tests fetch that same object to issue tokens or set errors, then let time pass and look
 * at preferences, popups or the current scene.
 */
using Autofac;
using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Storage;
using Billable.Engine.Tree;
using Billable.Firm.Boot;
using Billable.Firm.LiveOps.Reminders;
using Billable.Firm.People.Lawyers.Gacha;
using Billable.Firm.Ui.Menus.Help;
using Billable.Framework.Server;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Services.Consent;
using Billable.Framework.Services.HelpDesk;
using Billable.Framework.Services.Notifications;
using Billable.Framework.Services.Push;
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
        Firm.Room("DELIVERYROOM_01").Build.LevelUp();
        var platform = Game.Get<SilentNotificationsPlatform>();

        // Going to the background is what schedules the reminders, and coming back must clear the
        // whole list, not only the kinds counted here.
        Game.Get<Application>().SetBackground(true);
        Assert.Equal(1, Count(ZodLocalNotificationGenerator.BUILD_FINISHED_NOTIFICATION));
        Assert.Equal(0, Count(ZodLocalNotificationGenerator.FREE_GACHA_NOTIFICATION));
        Assert.All(platform.Scheduled, reminder => Assert.DoesNotContain("_TICKER", reminder.Body!));

        Game.Get<Application>().SetBackground(false);
        Assert.Empty(platform.Scheduled);

        // Reads the platform's list anew on each call and matches on the data string, since the
        // body is text meant for the player.
        int Count(string kind) =>
            platform.Scheduled.Count(reminder => reminder.Data == LocalPushNotificationAnalytics.DataFor(kind));
    }

    [Fact]
    public void TheNextFreeSpinIsAnnouncedOnceTheLastHasBeenTaken()
    {
        Get<ZodGachaSpinSystem>().LaunchLawyerFreeSpin(ZodLocalNotificationGenerator.FREE_GACHA_ID, null, null, true);
        // Lets the spin run for a while before leaving. Only a spin already taken gives a next one
        // to announce.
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
        // Stands for the player opening the game from a reminder. The data string has to be that
        // of the reminder's kind, as the reported event carries the kind's name.
        Game.Get<SilentNotificationsPlatform>().Tapped = new GameNotification { Id = 1, Data = data };

        Game.Get<Application>().SetBackground(true);
        Game.Get<Application>().SetBackground(false);
        Firm.Play(1);

        var reports = File.ReadAllLines(Game.Get<DataFolder>().PathOf(AnalyticsFile.Name));
        Assert.Single(reports, line => line.Contains("NOTIFICATION_CLICK:GACHA_AVAILABLE"));
    }

    [Fact]
    public void WithoutAStorePageAWillingReviewerIsToldSo()
    {
        Get<IReviewService>().RequestReview();
        Game.Wait(1);
        // The request alone brings up the question. The notice about the missing store page comes
        // only after the player agrees.
        Game.Tap("BinaryChoicePopup_Confirm");
        Game.Wait(1);

        Assert.True(Shows("UI_NO_STORE_PAGE_MESSAGE"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARefusedSignInGetsTheStandInsNoticeAndNoOther(bool isFromSettings)
    {
        // Makes sure the notice is not on screen beforehand, so that its later appearance is the
        // result of the tap.
        Assert.False(Shows("UI_NO_SIGN_IN_MESSAGE"));
        if (isFromSettings)
        {
            Firm.Ui.SettingsMenuController.ShowMenu();
            Game.Wait(1);
        }

        Game.Tap(isFromSettings ? "SettingsMenu_SignIn" : "Hud_GameServices");
        Game.Wait(2);
        Assert.True(Shows("UI_NO_SIGN_IN_MESSAGE"));

        Game.Tap("GenericPopup_Confirm");
        Game.Wait(1);
        // After one confirmation the stack holds just the settings menu (1) or, when signing in
        // from the main screen, nothing (0). A second notice would raise either number.
        Assert.Equal(isFromSettings ? 1 : 0, Firm.Ui.MenusStack.Count);
    }

    [Fact]
    public void TheHelpDeskIsThePageOfAnswers()
    {
        Get<IHelpSystem>().ShowFAQS();
        Game.Wait(1);

        Assert.IsType<HelpMenu>(Firm.Ui.TopMostMenu);
    }

    private bool Shows(string key) => Game.Shows(Get<Localizer>().Get(key, TextSheets.Ui));
}

/// <summary>The game over services that answer as a phone's would.</summary>
public sealed class VendorPlatformTests() : FirmTest(setup => setup with { Overrides = [.. setup.Overrides, new Vendor()] })
{
    // Used both in the settings that Vendor installs and in the expected result, so the test
    // proves that the configured address is the one requested.
    private const string StorePage = "https://store.example/game";

    [Fact]
    public void TheReviewPopupLeadsToTheStoreAndAsksOnce()
    {
        var opened = new List<string>();
        // Subscribed before the request, so that no address goes unrecorded. The list also shows
        // how many times one was asked for.
        Game.Get<Application>().UrlRequested += url => opened.Add(url.ToString());
        Get<IReviewService>().RequestReview();
        Game.Wait(1);
        Game.Tap("BinaryChoicePopup_Confirm");
        Game.Wait(1);

        // The player has already confirmed once. This second request must neither open the page
        // again nor show the question.
        Get<IReviewService>().RequestReview();
        Game.Wait(1);

        Assert.Equal([StorePage], opened);
        Assert.False(Game.Shows("Your verdict?"));
    }

    [Fact]
    public void ATokenIsSentOnceForEachVersionAndAgainAfterARefusal()
    {
        var preferences = Game.Get<Preferences>();
        Assert.Equal("first", StoredAfter("first"));
        // A token is already stored for this version, so the second one is ignored and the first
        // stays.
        Assert.Equal("first", StoredAfter("second"));

        // Makes the stored version differ from the running one, so the next token is sent again.
        // The 5000 characters are refused and leave the stored token empty, and that lets the
        // third go through without another change of version.
        preferences.SetFloat(PushMessagingController.LAST_TOKEN_VERSION, 0.001f);
        Assert.Equal("", StoredAfter(new string('x', 5000)));
        Assert.Equal("third", StoredAfter("third"));

        // The token is read back from the preferences after a second of simulated time, so the
        // result is what was stored and not what was issued.
        string StoredAfter(string token)
        {
            Get<Vendor>().Issue(token);
            Game.Wait(1);
            return preferences.GetString(PushMessagingController.LAST_TOKEN_KEY);
        }
    }

    [Theory]
    [InlineData(true, "Error on update Consent information: Error code 3 Offline")]
    [InlineData(false, "Error on load and show : Error code 3 Offline")]
    public void AConsentErrorIsShownAndHoldsUpTheStartOnlyBeforeTheForm(bool isBeforeTheForm, string message)
    {
        // The errors must be in place before Game.Start, because the consent calls are answered
        // with whatever the two properties hold at that time.
        var vendor = Game.Get<Vendor>();
        var error = new FormError(3, "Offline");
        (vendor.UpdateError, vendor.FormError) = isBeforeTheForm ? (error, (FormError?)null) : (null, error);
        Game.Start();

        // WaitUntil gives false when the limit runs out. An error before the form must keep the
        // game out of its main scene for the full 15 seconds, while an error from the form lets it
        // in with the message still showing.
        Assert.Equal(!isBeforeTheForm, Game.WaitUntil(IsInGame, limitSeconds: 15));
        Assert.True(Game.Shows(message));
        Game.Tap("ConsentErrorPopup_Close");
        Game.Wait(1);

        // Once the popup is closed the game must be running in both cases, and the message must
        // not come back.
        Assert.True(Game.WaitUntil(IsInGame));
        Assert.False(Game.Shows(message));

        bool IsInGame() => Game.Get<SceneLoader>().Main?.Name == GameScene.SceneName;
    }

    // Answers for push messaging and consent at once, inside the call, and reports success unless
    // a test has set an error. One object fills both roles and also installs itself, so a test can
    // steer it while the game uses it.
    private sealed class Vendor : IInstaller, IPushMessaging, IConsentProvider
    {
        public event Action<string>? TokenReceived;

        /// <summary>
        /// Handlers are accepted and dropped, so no message ever reaches the game from here.
        /// </summary>
        public event Action<PushMessage>? MessageReceived
        {
            add { }
            remove { }
        }

        public ConsentStatus Status => ConsentStatus.Required;

        /// <summary>
        /// Null stands for success, here and in the property below; they answer the update and the
        /// form separately, so a test can make either step fail alone.
        /// </summary>
        public FormError? UpdateError { get; set; }

        public FormError? FormError { get; set; }

        public void Install(ContainerBuilder builder)
        {
            // The same instance is registered under its own type and both interfaces. If the types
            // had separate instances, a token issued by a test would not reach the game's
            // subscriber.
            builder.RegisterInstance(this).AsSelf().As<IPushMessaging, IConsentProvider>();
            builder.Instance(new GameSettings { URL_GOOGLE_PLAY = StorePage, TUTORIAL_DISABLED = true });
        }

        /// <summary>
        /// Does nothing while nobody has subscribed, so a token issued too early is lost and not
        /// kept for later.
        /// </summary>
        public void Issue(string token) => TokenReceived?.Invoke(token);

        public void CheckDependencies(Action<string?> onChecked) => onChecked(null);

        public void InitAnalytics(string deviceId) { }

        public void UpdateConsentInformation(bool isUnderAgeOfConsent, Action<FormError?> onDone) => onDone(UpdateError);

        public void LoadAndShowFormIfRequired(Action<FormError?> onDone) => onDone(FormError);
    }
}
