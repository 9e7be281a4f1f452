using Billable.Engine.Storage;
using Billable.Framework.Services.Analytics;

namespace Billable.Framework.Services.SignIn;

/// <summary>The port to a platform's player accounts, through which a game account can be found again.</summary>
public interface IAuthenticationSystem
{
    /// <summary>The preference that is 1 while the last sign-in succeeded and has not been undone.</summary>
    const string HasBeenAuthenticatedKey = "HasBeenAuthenticated";

    /// <summary>Whether there is anything to sign in to. If not, no screen offers it.</summary>
    bool IsOffered { get; }

    /// <summary>The name under which the server stores the link.</summary>
    string SocialNetworkName { get; }

    /// <summary>Calls back with the platform's user id, or with its reason for refusing.</summary>
    void Authenticate(Action<string>? onSucceed, Action<string>? onError);

    bool IsAuthenticated();

    /// <summary>Null while signed out.</summary>
    string? GetUserId();

    void SignOff();
}

/// <summary>Stands in for a platform's sign-in: it succeeds, at once, when the settings name a local profile.</summary>
public sealed class LocalAuthenticationSystem(SignInSettings settings, Preferences preferences, IAnalyticsProvider analytics)
    : IAuthenticationSystem
{
    private bool _authenticated;

    /// <summary>A platform would say why on a screen of its own, and the game's stand-in for that listens here.</summary>
    public event Action? Refused;

    public bool IsOffered => settings.LocalProfileId.Length > 0;

    public string SocialNetworkName => "Local";

    public void Authenticate(Action<string>? onSucceed, Action<string>? onError)
    {
        SetAuthenticated(IsOffered);
        var outcome = _authenticated ? "Success" : "Fail";
        analytics.SendEvent(new DesignEvent(outcome, categories: ["Social", "Local Profile", "Authentication"]));
        if (_authenticated)
        {
            onSucceed?.Invoke(settings.LocalProfileId);
            return;
        }

        onError?.Invoke("No local profile is set.");
        Refused?.Invoke();
    }

    public bool IsAuthenticated() => _authenticated;

    public string? GetUserId() => _authenticated ? settings.LocalProfileId : null;

    public void SignOff() => SetAuthenticated(false);

    private void SetAuthenticated(bool authenticated)
    {
        _authenticated = authenticated;
        preferences.SetInt(IAuthenticationSystem.HasBeenAuthenticatedKey, authenticated ? 1 : 0);
    }
}
