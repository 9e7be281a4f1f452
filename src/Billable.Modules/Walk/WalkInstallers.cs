using Autofac;
using Billable.Engine.Injection;

namespace Billable.Modules.Walk;

/// <summary>Binds the walk system, which the game ticks.</summary>
public sealed class UnitWalkModuleInstaller : IInstaller
{
    public void Install(ContainerBuilder builder) => builder.Single<UnitWalkSystem>();
}

/// <summary>Binds the handle on floor scans.</summary>
public sealed class PathFindingModuleInstaller : IInstaller
{
    public void Install(ContainerBuilder builder) => builder.Single<PathfindingSystem>();
}
