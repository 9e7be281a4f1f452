/*
 * Turns the zone views found in the scene into registered zones. Each view is injected and
 * initialized before its zone is made, and is bound last. A refused zone is logged and skipped, so
 * the remaining views still get theirs.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;

namespace Billable.Modules.Zones;

/// <summary>Creates a zone for each zone view of the loaded scenes.</summary>
public interface IZonesCreationService
{
    void Create();
}

/// <inheritdoc cref="IZonesCreationService"/>
public sealed class ZonesCreationDefaultService(Injector injector, IZonesSystem zones, IZonesInSceneService scene)
    : IZonesCreationService
{
    public void Create()
    {
        foreach (var view in scene.FindZoneViewsInScene())
        {
            injector.Inject(view).Initialize();
            if (zones.Create(view.Id, view.TemplateId) is not { } zone)
            {
                Log.Error($"Failed to create controller for zone view {view.Id}");
                continue;
            }

            // Set before binding, so that the view is bound to a zone already at its starting
            // level. An InitialLevel at or below NOT_BUILT_LEVEL leaves the model's level alone.
            if (view.InitialLevel > ZoneModel.NOT_BUILT_LEVEL)
                zone.Model.Level = view.InitialLevel;
            zone.BindView(view);
        }
    }
}
