using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Modules.TimedJobs;

namespace Billable.Modules.Zones;

/// <summary>Makes plain models of the templates that the game knows.</summary>
public sealed class ZoneModelDefaultFactory : IZoneModelFactory
{
    [Inject]
    private readonly IZoneStaticModelsService _templates = null!;

    public ZoneModel? Create(string id, string templateId) =>
        _templates.FindZoneStaticModel(templateId) is { } template ? new ZoneModel(id, template) : null;
}

/// <summary>Makes plain controllers.</summary>
public sealed class ZoneControllerDefaultFactory(Injector injector) : IZoneControllerFactory
{
    public ZoneController Create(ZoneModel model) => injector.Inject(new ZoneController(model));
}

/// <summary>Makes plain slots that report to the game's listener, if it has one.</summary>
public sealed class SlotControllerDefaultFactory : ISlotControllerFactory
{
    [Inject(Optional = true)]
    private readonly ISlotEventsListener? _listener = null;

    public SlotController Create(ZoneController ownerZone, SlotModel model) => new(ownerZone, model, _listener);
}

/// <summary>Every active zone view, in scene order.</summary>
public sealed class ZonesInSceneDefaultService(Stage stage) : IZonesInSceneService
{
    public List<IZoneView> FindZoneViewsInScene() => [.. stage.Root.FindAll<IZoneView>()];
}

/// <summary>Builds run at normal speed from the start.</summary>
public sealed class ZoneDefaultSettings : IZoneSettings
{
    public IReadOnlyList<float> BuildSpeedFactors { get; init; } = [1f];
}

/// <summary>Gives jobs no effects.</summary>
public sealed class ZoneTimedJobEffectsDefaultService : IZoneTimedJobEffectsService
{
    public ITimedJobEffect[] CreateEffects(ZoneController zone) => [];
}

/// <summary>For a game that does not show build progress.</summary>
public sealed class ZoneBuildJobViewsDefaultPool : IZoneBuildJobViewsPool
{
    public IZoneBuildJobView Spawn() => new ZoneBuildJobDefaultView();

    public void Despawn(IZoneBuildJobView view) { }
}

/// <summary>Shows nothing.</summary>
public sealed class ZoneBuildJobDefaultView : IZoneBuildJobView
{
    public ZoneController? Zone { get; set; }

    public void Initialize() { }

    public void Dispose() { }

    public void BindTo(ZoneController zone) { }

    public void ShowSpeed(int speed) { }

    public void ShowProgress(float progress) { }

    public void ShowRemainingTime(float remainingTime) { }

    public void Show() { }

    public void Hide() { }
}
