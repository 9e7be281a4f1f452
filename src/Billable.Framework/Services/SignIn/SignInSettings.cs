namespace Billable.Framework.Services.SignIn;

/// <summary>Who the player is, in place of a platform account.</summary>
public sealed class SignInSettings
{
    /// <summary>With none, every sign-in fails.</summary>
    public string LocalProfileId { get; init; } = "";
}
