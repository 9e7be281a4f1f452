using Autofac;
using Billable.Engine.Injection;

namespace Billable.Templates.Clans;

/// <summary>Binds clans. The game's server state must be an <see cref="IClansContainer"/>.</summary>
public sealed class DiClanSystemInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<ClanWarehouse>();
        builder.Single<ClanSystem>();
    }
}
