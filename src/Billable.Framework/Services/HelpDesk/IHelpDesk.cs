namespace Billable.Framework.Services.HelpDesk;

/// <summary>
/// The outside service that answers players. Options are those of <see cref="HelpDeskSettings"/>. One without accounts or
/// push messages need only supply the screens.
/// </summary>
public interface IHelpDesk
{
    /// <summary>The "origin" by which its push messages are known; null when it sends none.</summary>
    string? PushOrigin => null;

    void ShowConversation(IReadOnlyDictionary<string, object> options);

    /// <summary>Shows one section of the answers, or all of them for an empty id.</summary>
    void ShowFAQS(string section, IReadOnlyDictionary<string, object> options);

    void Install(string apiKey, string domainName, string appId, IReadOnlyDictionary<string, object> options) { }

    void LogIn(string identifier, string displayName) { }

    void RegisterDeviceToken(string token) { }

    void HandlePushMessage(IReadOnlyDictionary<string, string> data) { }
}
