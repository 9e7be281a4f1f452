/*
 * Runs the game with one object, Vendor, answering for push messaging, consent and store reviews,
 * and checks how the game reacts to each answer. The constructor hands Vendor to the setup as an
 * installer, and Install registers that single instance under its own type and its service
 * interfaces, so a test that resolves Vendor holds the very object the game calls. Tests steer it
 * by issuing tokens or setting errors, let simulated time pass, then look at popups, preferences
 * and requested addresses.
 */
using Autofac;
using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.Storage;
using Billable.Engine.Tree;
using Billable.Firm.Boot;
using Billable.Framework.Server;
using Billable.Framework.Services.Consent;
using Billable.Framework.Services.Push;
using Billable.Framework.Services.Reviews;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Platform;

/// <summary>The game over services that answer as a phone's would.</summary>
public sealed class VendorPlatformTests() : FirmTest(setup => setup with { Overrides = [new Vendor()] })
{
    private const string StorePage = "https://store.example/game";

    [Fact]
    public void TheReviewPopupLeadsToTheStoreAndAsksOnce()
    {
        var opened = new List<string>();
        Game.Get<Application>().UrlRequested += url => opened.Add(url.ToString());
        Get<IReviewService>().RequestReview();
        Game.Wait(1);
        Game.Tap("BinaryChoicePopup_Confirm");
        Game.Wait(1);

        // The popup was confirmed above, so this second request must neither show it again nor add
        // an address to the list.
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
        // The token has changed but the game's version has not, so nothing is sent and the stored
        // token stays "first".
        Assert.Equal("first", StoredAfter("second"));

        // Makes the last sent version differ from the running one, so the next token is sent. The
        // 5000 characters are refused, which leaves the stored token empty, and "third" then goes
        // through without another version change.
        preferences.SetFloat(PushMessagingController.LAST_TOKEN_VERSION, 0.001f);
        Assert.Equal("", StoredAfter(new string('x', 5000)));
        Assert.Equal("third", StoredAfter("third"));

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
        var vendor = Game.Get<Vendor>();
        var error = new FormError(3, "Offline");
        vendor.UpdateError = isBeforeTheForm ? error : null;
        vendor.FormError = isBeforeTheForm ? null : error;
        Game.Start();

        // With an update error the scene must not be reached within 15 seconds. With a form error
        // it must be, while the message is still on screen.
        Assert.Equal(!isBeforeTheForm, Game.WaitUntil(IsInGame, limitSeconds: 15));
        Assert.True(Game.Shows(message));
        Game.Tap("ConsentErrorPopup_Close");
        Game.Wait(1);

        Assert.True(Game.WaitUntil(IsInGame));
        Assert.False(Game.Shows(message));

        bool IsInGame() => Game.Get<SceneLoader>().Main?.Name == GameScene.SceneName;
    }

    private sealed class Vendor : IInstaller, IPushMessaging, IConsentProvider, IStoreReview
    {
        public event Action<string>? TokenReceived;

        /// <summary>
        /// The interface demands this event, but Vendor raises no messages, so handlers are
        /// dropped.
        /// </summary>
        public event Action<PushMessage>? MessageReceived
        {
            add { }
            remove { }
        }

        public ConsentStatus Status => ConsentStatus.Required;

        public FormError? UpdateError { get; set; }

        public FormError? FormError { get; set; }

        public void Install(ContainerBuilder builder)
        {
            builder.RegisterInstance(this).AsSelf().As<IPushMessaging, IConsentProvider, IStoreReview>();
            builder.Instance(new GameSettings { URL_GOOGLE_PLAY = StorePage, TUTORIAL_DISABLED = true });
        }

        /// <summary>
        /// Does nothing if the game has not subscribed yet; the token is not kept for later.
        /// </summary>
        public void Issue(string token) => TokenReceived?.Invoke(token);

        // Out of tickets, so the game has to ask for a review by itself.
        public void RequestTicket(Action<string, object?> onCompleted) => onCompleted("QuotaExceeded", null);

        /// <summary>
        /// RequestTicket hands out no ticket, so a call here means the game ignored that answer,
        /// and the exception makes it visible.
        /// </summary>
        public void Launch(object ticket, Action<string> onCompleted) => throw new NotSupportedException();

        public void CheckDependencies(Action<string?> onChecked) => onChecked(null);

        public void InitAnalytics(string deviceId) { }

        public void UpdateConsentInformation(bool isUnderAgeOfConsent, Action<FormError?> onDone) => onDone(UpdateError);

        public void LoadAndShowFormIfRequired(Action<FormError?> onDone) => onDone(FormError);
    }
}
