using Billable.Engine.Injection;

namespace Billable.Modules.Zones;

/// <summary>Nests the registered zones as their views are nested in the scene.</summary>
public interface IZonesHierarchyService
{
    void ResolveHierarchy();
}

/// <inheritdoc cref="IZonesHierarchyService"/>
public sealed class ZonesHierarchyDefaultService : IZonesHierarchyService
{
    [Inject]
    private readonly IZonesSystem _zones = null!;

    public void ResolveHierarchy()
    {
        foreach (var zone in _zones.Find(_ => true))
        {
            FindParentZoneInScene(zone)?.Hierarchy.Add(zone);
            if (!zone.Model.Template.ManualLoad)
                zone.ShowViewCurrentLevel();
        }
    }

    private ZoneController? FindParentZoneInScene(ZoneController zone) =>
        zone.BaseView?.ParentZoneView is { } parentView ? _zones.FindFirst(other => other.BaseView == parentView) : null;
}
