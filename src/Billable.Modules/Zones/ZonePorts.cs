using Billable.Modules.TimedJobs;

namespace Billable.Modules.Zones;

/// <summary>Makes the model of a new zone, or refuses the zone with null.</summary>
public interface IZoneModelFactory
{
    ZoneModel? Create(string id, string templateId);
}

/// <summary>Makes an injected controller of the game's class for a model, or refuses the zone with null.</summary>
public interface IZoneControllerFactory
{
    ZoneController? Create(ZoneModel model);
}

/// <summary>The game's zone templates.</summary>
public interface IZoneStaticModelsService
{
    ZoneStaticModel? FindZoneStaticModel(string id);
}

/// <summary>The zone views of the loaded scenes, in the order their zones are to be created.</summary>
public interface IZonesInSceneService
{
    List<IZoneView> FindZoneViewsInScene();
}

/// <summary>Tunables of building.</summary>
public interface IZoneSettings
{
    /// <summary>The factor of each speed level; every build starts at the first.</summary>
    IReadOnlyList<float> BuildSpeedFactors { get; }
}

/// <summary>The game's reactions to its zones. Clicks are reported by the game's own tap handling.</summary>
public interface IZonesEventsListenerProxy
{
    void OnZoneClicked(ZoneController zone);

    void OnZoneBuildStarted(ZoneController zone);

    void OnZoneBuildFinished(ZoneController zone);
}

/// <summary>The progress display of a zone under construction.</summary>
public interface IZoneBuildJobView
{
    ZoneController? Zone { get; }

    void Initialize();

    void Dispose();

    void BindTo(ZoneController zone);

    void ShowSpeed(int speed);

    void ShowProgress(float progress);

    void ShowRemainingTime(float remainingTime);

    void Show();

    void Hide();
}

/// <summary>Hands out and takes back build progress displays.</summary>
public interface IZoneBuildJobViewsPool
{
    IZoneBuildJobView Spawn();

    void Despawn(IZoneBuildJobView view);
}

/// <summary>How many seconds a type of work takes in a zone.</summary>
public interface ITimedJobDurationProvider
{
    float GetJobDuration(ZoneController zone, int type);
}

/// <summary>Makes the effects of each new job in a zone.</summary>
public interface IZoneTimedJobEffectsService
{
    ITimedJobEffect[] CreateEffects(ZoneController zone);
}
