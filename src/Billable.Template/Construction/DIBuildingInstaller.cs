using Autofac;
using Billable.Buildings.Construction;
using Billable.Engine.Injection;

namespace Billable.Templates.Construction;

/// <summary>Binds the building system, its model, and the dispatcher, which waits for the game to enable it.</summary>
public sealed class DIBuildingInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Instance(new BuildingsController());
        builder.Single<BuildingSystem>();
        builder.Single<BuildingsEventsDispatcher>();
    }
}
