using Billable.Engine.Storage;
using Billable.Framework.Services.Analytics;

namespace Billable.Framework.Services.SignIn;

/// <summary>Stands in for a platform's sign-in: it succeeds, at once, when the settings name a local profile.</summary>
public sealed class LocalAuthenticationSystem(SignInSettings settings, Preferences preferences, IAnalyticsProvider analytics)
    : IAuthenticationSystem
{
    private bool _authenticated;

    public string SocialNetworkName => "Local";

    public void Authenticate(Action<string>? onSucceed, Action<string>? onError)
    {
        SetAuthenticated(settings.LocalProfileId.Length > 0);
        var outcome = _authenticated ? "Success" : "Fail";
        analytics.SendEvent(new DesignEvent(outcome, categories: ["Social", "Local Profile", "Authentication"]));
        if (_authenticated)
            onSucceed?.Invoke(settings.LocalProfileId);
        else
            onError?.Invoke("No local profile is set.");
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
