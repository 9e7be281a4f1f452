namespace Billable.Framework.Services.SignIn;

/// <summary>The port to a platform's player accounts, through which a game account can be found again.</summary>
public interface IAuthenticationSystem
{
    /// <summary>The preference that is 1 while the last sign-in succeeded and has not been undone.</summary>
    const string HasBeenAuthenticatedKey = "HasBeenAuthenticated";

    /// <summary>The name under which the server stores the link.</summary>
    string SocialNetworkName { get; }

    /// <summary>Calls back with the platform's user id, or with its reason for refusing.</summary>
    void Authenticate(Action<string>? onSucceed, Action<string>? onError);

    bool IsAuthenticated();

    /// <summary>Null while signed out.</summary>
    string? GetUserId();

    void SignOff();
}
