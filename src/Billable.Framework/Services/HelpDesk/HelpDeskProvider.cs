/*
 * Stands between the game and the bound help desk. Construction installs the desk, logs the user
 * in under an alias and subscribes to push events; each screen request repeats that set-up before
 * opening. New device tokens go straight to the desk, while messages are first filtered by origin.
 * Dispose ends the subscriptions.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Storage;
using Billable.Framework.GameData.Users;
using Billable.Framework.Server;
using Billable.Framework.Services.Push;

namespace Billable.Framework.Services.HelpDesk;

/// <summary>Tells the help desk who is asking, opens its screens, and passes it the push messages that are its own.</summary>
public sealed class HelpDeskProvider : IHelpProviderService, IDisposable
{
    private const string OriginKey = "origin";

    private readonly IHelpDesk _desk;
    private readonly HelpDeskSettings _settings;
    private readonly UserModel _userModel;
    private readonly IPushMessaging _push;
    private readonly Preferences _preferences;

    public HelpDeskProvider(
        IHelpDesk desk,
        HelpDeskSettings settings,
        UserModel userModel,
        IPushMessaging push,
        Preferences preferences
    )
    {
        _desk = desk;
        _settings = settings;
        _userModel = userModel;
        _push = push;
        _preferences = preferences;
        // Set up before subscribing, so the desk is installed and logged in before a push event
        // can reach it through these handlers.
        ConfigureUser();
        _push.TokenReceived += OnTokenReceived;
        _push.MessageReceived += OnMessageReceived;
    }

    public void ShowConversation()
    {
        ConfigureUser();
        _desk.ShowConversation(_settings.MapFlowConfig());
    }

    public void ShowFAQS() => ShowFAQS(section: "");

    public void ShowFAQS(string section)
    {
        ConfigureUser();
        _desk.ShowFAQS(section, _settings.MapApiConfig());
    }

    // For a help desk that reports on its sessions. Nothing in the game hangs on them.
    public void HelpDeskSessionBegan(string message) => Log.Info($"#HelpDesk# Session began: {message}");

    public void HelpDeskSessionEnded(string message) => Log.Info($"#HelpDesk# Session ended: {message}");

    public void ConversationEnded() => Log.Info("#HelpDesk# Conversation ended");

    public void DidReceiveUnreadMessagesCount(string count) => Log.Info($"#HelpDesk# Unread messages: {count}");

    public void DidCheckIfConversationActive(string isActive) => Log.Info($"#HelpDesk# Conversation active: {isActive}");

    public void Dispose()
    {
        // Without this the push service would keep a reference to this object and go on calling
        // it.
        _push.TokenReceived -= OnTokenReceived;
        _push.MessageReceived -= OnMessageReceived;
    }

    // Repeated before every screen, because a new login may have changed the account since the last.
    private void ConfigureUser()
    {
        _desk.Install(_settings.ApiKey, _settings.DomainName, _settings.AppIdAndroid, _settings.MapInstallConfig());
        // The alias serves as both identifier and display name, so this call does not pass the
        // user id itself.
        var alias = Secrets.AliasOf(_userModel.IdUser);
        _desk.LogIn(alias, alias);
        // A token saved earlier raises no new event here, so it is registered from the
        // preferences. The pattern turns away both null and empty text.
        if (_preferences.GetString(PushMessagingController.LAST_TOKEN_KEY) is { Length: > 0 } token)
            _desk.RegisterDeviceToken(token);
    }

    private void OnTokenReceived(string token) => _desk.RegisterDeviceToken(token);

    private void OnMessageReceived(PushMessage message)
    {
        // A message without an origin is ignored, and a desk whose PushOrigin is null is given
        // none.
        if (message.Data.TryGetValue(OriginKey, out var origin) && origin == _desk.PushOrigin)
            _desk.HandlePushMessage(message.Data);
    }
}
