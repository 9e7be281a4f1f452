using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Firm.Core.GameData;
using Billable.Modules.Cities;
using Billable.Modules.Walk;

namespace Billable.Firm.Core.Cities;

/// <summary>Finds a building's design by its number.</summary>
public sealed class CityStaticModelsService(RuvAdevOzorudOvezo design) : ICityStaticModelsService
{
    public int CitiesCount => design.Cities.Count;

    public static string CityToId(int cityNumber) => $"OFFICE_{cityNumber:00}";

    public CityStaticModel? FindCityStaticModel(int cityNumber) => design.GetCity(CityToId(cityNumber));
}

/// <summary>A building unlocks when it is first entered, which the progress of the one before allows.</summary>
public sealed class CityProgressService : ICityProgressService
{
    [Inject] private readonly VendrelCitySystem _cities = null!;
    [Inject] private readonly RuvAdevOzorudOvezo _design = null!;

    public bool IsCityUnlocked(int cityLevel) => _cities.HasVendrelBeenVisited(CityStaticModelsService.CityToId(cityLevel));

    public bool CanUnlockCity(int cityLevel) =>
        _design.GetCity(CityStaticModelsService.CityToId(cityLevel)) is { } city
        && !IsCityUnlocked(cityLevel)
        && city.ProgressToUnlock <= _cities.MeasureProgress();
}

/// <summary>Keeps one building's scene on top of the game's.</summary>
public sealed class CitySceneService(SceneLoader scenes) : ICitySceneService
{
    private string? _loadedScene;

    public async Future LoadScene(string sceneName)
    {
        await UnloadScene();
        await scenes.LoadAsync(sceneName, SceneLoadMode.Add);
        _loadedScene = sceneName;
    }

    public async Future UnloadScene()
    {
        if (_loadedScene is not null)
            await scenes.UnloadAsync(_loadedScene);
        _loadedScene = null;
    }
}

/// <summary>The firm restores a building from its own save root, so there is nothing to load here.</summary>
public sealed class CityPersistentDataService : ICityPersistentDataService
{
    public bool TryLoadPersistentModel() => true;
}

/// <summary>Has the walkable floor scanned when a building has loaded.</summary>
public sealed class ZodCityParhfindingSystem(IPathfindingSystem pathfinding) : ICityPathfindingSystem
{
    public void Rebuild() => pathfinding.Rebuild();
}
