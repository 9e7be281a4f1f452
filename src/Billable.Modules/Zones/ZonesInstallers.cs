using Autofac;
using Billable.Engine.Injection;

namespace Billable.Modules.Zones;

/// <summary>Binds the zone registry. Its ports come from the game or from <see cref="ZonesGameDefaultInstaller"/>.</summary>
public sealed class ZonesModuleInstaller : IInstaller
{
    public void Install(ContainerBuilder builder) => builder.Single<ZonesSystem>();
}

/// <summary>Binds a default to every port but <see cref="IZoneStaticModelsService"/>. A later binding replaces a default.</summary>
public sealed class ZonesGameDefaultInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<ZonesHierarchyDefaultService>();
        builder.Single<ZonesCreationDefaultService>();
        builder.Single<ZoneControllerDefaultFactory>();
        builder.Single<ZoneModelDefaultFactory>();
        builder.Single<ZonesInSceneDefaultService>();
        builder.Single<ZoneDefaultSettings>();
        builder.Single<SlotControllerDefaultFactory>();
        builder.Single<ZoneBuildJobViewsDefaultPool>();
        builder.Single<ZoneTimedJobEffectsDefaultService>();
    }
}
