using Billable.Engine.Routines;
using Billable.Modules.Schedules;

namespace Billable.Modules.Cities;

/// <summary>The game's cities, numbered from 1.</summary>
public interface ICityStaticModelsService
{
    int CitiesCount { get; }

    CityStaticModel? FindCityStaticModel(int cityNumber);
}

/// <summary>Loads a city's scene beside the game scene, and unloads the one loaded last.</summary>
public interface ICitySceneService
{
    Future LoadScene(string sceneName);

    Future UnloadScene();
}

/// <summary>Creates the zones of a newly loaded scene and releases them before it is unloaded.</summary>
public interface ICityZonesService
{
    void InitializeScene();

    void DisposeScene();
}

/// <summary>Hears a city's scene come and go.</summary>
public interface ICityEventListener
{
    void BeforeCitySceneLoaded(CityController city);

    void OnCitySceneLoaded(CityController city);

    void OnCitySceneUnloaded(CityController city);

    void BeforeCitySceneUnloaded(CityController city);

    void OnCitySceneTick(float deltaTime);
}

/// <summary>Applies the city's saved data once its scene is set up.</summary>
public interface ICityPersistentDataService
{
    bool TryLoadPersistentModel();
}

/// <summary>The game's rules for opening cities.</summary>
public interface ICityProgressService
{
    bool IsCityUnlocked(int cityLevel);

    bool CanUnlockCity(int cityLevel);
}

/// <summary>Makes paths follow a newly loaded scene.</summary>
public interface ICityPathfindingSystem
{
    void Rebuild();
}

/// <summary>The part of a city's scene that is tagged <see cref="CityController.CITY_TAG"/>.</summary>
public interface ICityView
{
    ITimeScheduled?[] TimeScheduledElements { get; }

    void Initialize();

    void SetupCameraBounds();
}
