using Autofac;
using Billable.Engine.Injection;
using Billable.Engine.Storage;
using Billable.Framework.GameData;
using Billable.Framework.Server;
using Billable.Templates.Clans;

namespace Billable.Templates.Example;

/// <summary>Gives the example a player, design data, a server and preferences of its own, so that it never touches a real account.</summary>
public sealed class ExampleDataInstaller(DataFolder playersFolder) : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Instance(new DataFolder(playersFolder.PathOf("example")));
        builder.Single<Preferences>();
        builder.Install(new DICoreServerInstaller());
        builder.Single<GameStaticModel>();
        builder.Single<ClansGameDynamicModel>();
        builder.Single<ExampleServer>();
    }
}
