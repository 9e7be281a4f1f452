namespace Billable.Framework.Services.Push;

/// <summary>A message that came while the game ran.</summary>
public sealed record PushMessage(string Sender, IReadOnlyDictionary<string, string> Data);

/// <summary>The platform's service for messages that a server pushes to the device.</summary>
public interface IPushMessaging
{
    /// <summary>The device's address, when it is first known and whenever it is renewed.</summary>
    event Action<string>? TokenReceived;

    event Action<PushMessage>? MessageReceived;

    /// <summary>Answers with what is missing, or with nothing when the service can be used.</summary>
    void CheckDependencies(Action<string?> onChecked);

    /// <summary>Switches on the service's own analytics, and counts a login under the device's id.</summary>
    void InitAnalytics(string deviceId);
}

/// <summary>The desktop's stand-in: the device has no address, so nothing is registered and nothing arrives.</summary>
public sealed class NoPushMessaging : IPushMessaging
{
    public event Action<string>? TokenReceived
    {
        add { }
        remove { }
    }

    public event Action<PushMessage>? MessageReceived
    {
        add { }
        remove { }
    }

    public void CheckDependencies(Action<string?> onChecked) => onChecked(null);

    public void InitAnalytics(string deviceId) { }
}
