/*
 * Registers the local sign-in together with its settings; when none are passed, a default
 * SignInSettings is used in their place.
 */
using Autofac;
using Billable.Engine.Injection;

namespace Billable.Framework.Services.SignIn;

/// <summary>Binds this platform's sign-in.</summary>
public sealed class DIAuthenticationSystemInstaller(SignInSettings? settings = null) : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Instance(settings ?? new SignInSettings());
        builder.Single<LocalAuthenticationSystem>();
    }
}
