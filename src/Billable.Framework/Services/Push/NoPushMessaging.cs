namespace Billable.Framework.Services.Push;

/// <summary>The platform's service for messages that a server pushes to the device.</summary>
public interface IPushMessaging
{
    /// <summary>The device's address, when it is first known and whenever it is renewed.</summary>
    event Action<string>? TokenReceived;

    /// <summary>The sender of a message that came while the game ran.</summary>
    event Action<string>? MessageReceived;

    /// <summary>Answers with what is missing, or with nothing when the service can be used.</summary>
    void CheckDependencies(Action<string?> onChecked);

    /// <summary>Switches on the service's own count of logins, under the device's id.</summary>
    void EnableAnalytics();
}

/// <summary>The desktop's stand-in: the device has no address, so nothing is registered and nothing arrives.</summary>
public sealed class NoPushMessaging : IPushMessaging
{
    public event Action<string>? TokenReceived
    {
        add { }
        remove { }
    }

    public event Action<string>? MessageReceived
    {
        add { }
        remove { }
    }

    public void CheckDependencies(Action<string?> onChecked) => onChecked(null);

    public void EnableAnalytics() { }
}
