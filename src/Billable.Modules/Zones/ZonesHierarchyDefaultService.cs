/*
 * Walks the registered zones, adds each to the zone whose view encloses its own, and shows its
 * current level unless its template is loaded manually. Views must be bound beforehand, since
 * parents are matched by BaseView.
 */
namespace Billable.Modules.Zones;

/// <summary>Nests the registered zones as their views are nested in the scene.</summary>
public interface IZonesHierarchyService
{
    void ResolveHierarchy();
}

/// <inheritdoc cref="IZonesHierarchyService"/>
public sealed class ZonesHierarchyDefaultService(IZonesSystem zones) : IZonesHierarchyService
{
    public void ResolveHierarchy()
    {
        foreach (var zone in zones.Find(_ => true))
        {
            FindParentZoneInScene(zone)?.Hierarchy.Add(zone);
            if (!zone.Model.Template.ManualLoad)
                zone.ShowViewCurrentLevel();
        }
    }

    private ZoneController? FindParentZoneInScene(ZoneController zone) =>
        zone.BaseView?.ParentZoneView is { } parentView ? zones.FindFirst(other => other.BaseView == parentView) : null;
}
