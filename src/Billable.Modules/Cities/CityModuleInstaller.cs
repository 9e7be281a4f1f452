using Autofac;
using Billable.Engine.Injection;

namespace Billable.Modules.Cities;

/// <summary>
/// Binds the city system, or the game's own class of it, and the default zones port. The other ports are the game's.
/// </summary>
public sealed class CityModuleInstaller<TSystem> : IInstaller
    where TSystem : CitySystem
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<TSystem>();
        builder.Single<CitiesDictionary>();
        builder.Single<CityZonesDefaultService>();
    }
}
