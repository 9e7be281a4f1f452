using Autofac;
using Billable.Engine.Injection;
using Billable.Framework.GameData.Json;
using Billable.Framework.GameData.Social;

namespace Billable.Framework.GameData;

/// <summary>Binds the JSON system.</summary>
public sealed class DIJsonInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<ClanMemberJsonCreationConverter>();
        builder.Single<JsonSystem>();
    }
}

/// <summary>Binds the design data and the server state, for a game that adds nothing to either.</summary>
public sealed class DIGameDataInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<GameStaticModel>();
        builder.Single<GameDynamicModel>();
    }
}
