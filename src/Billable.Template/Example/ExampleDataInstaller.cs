using Autofac;
using Billable.Engine.Injection;
using Billable.Framework.GameData;
using Billable.Framework.Server;
using Billable.Templates.Clans;

namespace Billable.Templates.Example;

/// <summary>Gives the example a player, design data and a server of its own, so that it never touches a real account.</summary>
public sealed class ExampleDataInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Install(new DICoreServerInstaller());
        builder.Single<GameStaticModel>();
        builder.Single<ClansGameDynamicModel>();
        builder.Single<ExampleServer>();
    }
}
