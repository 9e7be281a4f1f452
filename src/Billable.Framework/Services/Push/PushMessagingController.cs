using System.Globalization;
using Billable.Engine;
using Billable.Engine.Diagnostics;
using Billable.Engine.Storage;
using Billable.Framework.Core.Messaging;
using Billable.Framework.Server;
using Billable.Framework.Server.Accounts;

namespace Billable.Framework.Services.Push;

/// <summary>Asks for the push token to be listened for without waiting for a login.</summary>
public readonly record struct EventRequestToken : IMessageBusEvent;

/// <summary>Once the player has logged in, tells the server the device's push token, once for each version of the game.</summary>
public sealed class PushMessagingController(
    IPushMessaging push,
    IMessageBus messageBus,
    CallFactory calls,
    Preferences preferences,
    GameSettings settings,
    Application application,
    DeviceIdentity device
)
{
    public const string LAST_TOKEN_KEY = "last_token";
    public const string LAST_TOKEN_VERSION = "last_token_version";

    private bool _isListening;

    /// <summary>Calls <paramref name="next"/> whether or not the service can be used.</summary>
    public void Initialize(Action? next)
    {
        Dispose();
        messageBus.Subscribe<LoginOkEvent>(InitializePushManager);
        messageBus.Subscribe<EventRequestToken>(InitializePushManager);
        push.CheckDependencies(missing =>
        {
            if (missing is null)
                push.InitAnalytics(device.GetIDFV());
            else
                Log.Error($"Push messages are not available: {missing}");
            next?.Invoke();
        });
    }

    /// <summary>Tokens are still heard afterwards.</summary>
    public void Dispose()
    {
        messageBus.UnSubscribe<LoginOkEvent>(InitializePushManager);
        messageBus.UnSubscribe<EventRequestToken>(InitializePushManager);
    }

    private static void OnMessageReceived(PushMessage message) => Log.Info($"A push message came from {message.Sender}");

    private void InitializePushManager<TEvent>(TEvent trigger)
    {
        if (_isListening)
            return;
        try
        {
            push.TokenReceived += OnTokenReceived;
            push.MessageReceived += OnMessageReceived;
            _isListening = true;
            Log.Info("Push messaging is initialised");
        }
        catch (Exception error)
        {
            // The next login tries again, and must not hear each token twice.
            push.TokenReceived -= OnTokenReceived;
            Log.Warning("Push messaging could not be initialised.", error);
        }
    }

    // The token lets its holder address this device, so it stays out of the log.
    private void OnTokenReceived(string token)
    {
        var hasSentOne = preferences.GetString(LAST_TOKEN_KEY).Length > 0;
        if (!hasSentOne || preferences.GetFloat(LAST_TOKEN_VERSION, -1) != settings.APP_VERSION)
            SendTokenToServer(token);
    }

    private void SendTokenToServer(string token)
    {
        var call = calls.Create<CallUserUpdateToken>();
        call.Language = SystemLanguageName();
        call.Token = token;
        call.Call(_ => Remember(token), _ => preferences.Delete(LAST_TOKEN_KEY));
    }

    private void Remember(string token)
    {
        preferences.SetFloat(LAST_TOKEN_VERSION, settings.APP_VERSION);
        preferences.SetString(LAST_TOKEN_KEY, token);
    }

    private string SystemLanguageName() =>
        CultureInfo
            .GetCultures(CultureTypes.NeutralCultures)
            .FirstOrDefault(culture => culture.Name == application.Info.SystemLanguage)
            ?.EnglishName
        ?? "Unknown";
}
