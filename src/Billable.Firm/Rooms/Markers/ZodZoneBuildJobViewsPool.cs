/*
 * Offers the pooled build views through the zones module's interface, where a returned view is
 * disposed of first, so that it drops its zone before it waits for reuse.
 */
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms.Markers;

/// <inheritdoc/>
public sealed class ZodZoneBuildJobViewsPool()
    : MarkerPool<ZodZoneBuildJobView>("BuildJobViews", new(ZodZoneBuildJobView.Build), initialSize: 4),
        IZoneBuildJobViewsPool
{
    IZoneBuildJobView IZoneBuildJobViewsPool.Spawn() => Spawn();

    void IZoneBuildJobViewsPool.Despawn(IZoneBuildJobView view)
    {
        view.Dispose();
        Despawn(view as ZodZoneBuildJobView);
    }
}
