/*
 * Checks what the help system tells the help desk service when a screen opens, a device token
 * arrives or a push message comes in. One Desk object stands for both the help desk and push
 * messaging: it writes each call it receives to Heard, and a test makes it raise token and message
 * events. Resolving IHelpSystem must come first, since that is what connects the system to the
 * desk, and Heard is cleared afterwards to leave out the start-up calls.
 */
using Billable.Engine.Injection;
using Billable.Engine.Storage;
using Billable.Framework.GameData.Users;
using Billable.Framework.Services.HelpDesk;
using Billable.Framework.Services.Push;
using Billable.Testing;

namespace Billable.Framework.Tests.Services;

public sealed class HelpDeskTests : IDisposable
{
    private const string UserId = "index1234secret";

    private readonly Desk _desk = new();
    private readonly TestStage _game;

    public HelpDeskTests() =>
        _game = new TestStage(builder =>
        {
            builder.Install(new HelpDeskInstaller(new HelpDeskSettings { RequireEmail = HELPDESK_SETTINGS_YES_NO.yes }));
            builder.Instance<IHelpDesk>(_desk);
            builder.Instance<IPushMessaging>(_desk);
            builder.Instance(new UserModel { IdUser = UserId });
        });

    public void Dispose() => _game.Dispose();

    [Fact]
    public void EveryScreenFollowsAFreshLoginThatGivesNoAccountAway()
    {
        var help = _game.Get<IHelpSystem>();
        // Stored before a screen opens, so that each login has a token to register with the desk.
        _game.Get<Preferences>().SetString(PushMessagingController.LAST_TOKEN_KEY, "stored");
        _desk.Heard.Clear();

        help.ShowFAQS();
        help.ShowConversation();

        string[] login = ["install 1", "log in", "token stored"];
        // The whole sequence comes twice because a second screen does not reuse the first one's
        // login.
        Assert.Equal([.. login, "answers after_viewing_faqs", .. login, "conversation yes"], _desk.Heard);
        Assert.DoesNotContain(UserId, _desk.User);
    }

    [Fact]
    public void TheDeskGetsNewTokensAndOnlyItsOwnMessages()
    {
        // Resolved for its effect only: without a listener, Issue and Push would do nothing.
        _game.Get<IHelpSystem>();
        _desk.Heard.Clear();

        _desk.Issue("new");
        // Only a message whose origin is the desk's own counts: this one has another value, and
        // the next has the right value under another key.
        _desk.Push("origin", "shop");
        _desk.Push("text", "desk");
        _desk.Push("origin", "desk");

        Assert.Equal(["token new", "message"], _desk.Heard);
    }

    private sealed class Desk : IHelpDesk, IPushMessaging
    {
        public event Action<string>? TokenReceived;

        public event Action<PushMessage>? MessageReceived;

        public List<string> Heard { get; } = [];

        public string User { get; private set; } = "";

        public string PushOrigin => "desk";

        public void Issue(string token) => TokenReceived?.Invoke(token);

        /// <summary>
        /// Sends a message with a single data entry, so a test controls exactly what the filter
        /// sees.
        /// </summary>
        public void Push(string key, string value) =>
            MessageReceived?.Invoke(new PushMessage("sender", new Dictionary<string, string> { [key] = value }));

        /// <summary>
        /// Reading the option by key makes the test fail if the system leaves it out; the screen
        /// methods below do the same.
        /// </summary>
        public void Install(string apiKey, string domainName, string appId, IReadOnlyDictionary<string, object> options) =>
            Heard.Add($"install {options["screenOrientation"]}");

        public void LogIn(string identifier, string displayName)
        {
            // Both texts are joined, so one check covers the identifier and the display name; only
            // the latest login is kept.
            User = identifier + displayName;
            Heard.Add("log in");
        }

        public void ShowConversation(IReadOnlyDictionary<string, object> options) =>
            Heard.Add($"conversation {options["requireEmail"]}");

        public void ShowFAQS(string section, IReadOnlyDictionary<string, object> options) =>
            Heard.Add($"answers {options["enableContactUs"]}");

        public void RegisterDeviceToken(string token) => Heard.Add($"token {token}");

        public void HandlePushMessage(IReadOnlyDictionary<string, string> data) => Heard.Add("message");

        /// <summary>
        /// Answers within the call, so no tick is needed before the system goes on.
        /// </summary>
        public void CheckDependencies(Action<string?> onChecked) => onChecked(null);

        public void InitAnalytics(string deviceId) { }
    }
}
