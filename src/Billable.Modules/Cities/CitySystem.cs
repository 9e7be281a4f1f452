using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Routines;

namespace Billable.Modules.Cities;

/// <summary>The game's cities by number, of which one at a time is loaded. Await each load or disposal before the next.</summary>
public interface ICitySystem
{
    /// <summary>Set from the moment its scene starts loading.</summary>
    CityController? CurrentLoadedCity { get; }

    /// <summary>The destination of a journey. It outlives <see cref="Dispose"/>, which a journey passes through.</summary>
    CityController? CityToLoad { get; }

    IReadOnlyDictionary<int, CityController> Cities { get; }

    void Initialize();

    Future Dispose();

    void Tick(float deltaTime);

    /// <summary>Unloads the current city first, even when it is the one asked for. An unknown number changes nothing.</summary>
    Future<CityController?> LoadCity(int cityLevel);

    void SetCityToLoad(int cityLevel);

    CityController? FindCity(int cityLevel);

    bool CanUnlockCity(int cityLevel);

    bool IsCityUnlocked(int cityLevel);

    bool IsCurrentCity(int cityLevel);
}

/// <inheritdoc cref="ICitySystem"/>
public class CitySystem : ICitySystem
{
    [Inject]
    private readonly ICityPathfindingSystem _pathfinding = null!;

    [Inject]
    private readonly ICityProgressService _progress = null!;

    [Inject]
    private readonly CitiesDictionary _dictionary = null!;

    private readonly OrderedDictionary<int, CityController> _cities = [];

    public CityController? CurrentLoadedCity { get; private set; }

    public CityController? CityToLoad { get; private set; }

    public IReadOnlyDictionary<int, CityController> Cities => _cities;

    public void Initialize()
    {
        _cities.Clear();
        foreach (var city in _dictionary.CreateCities())
            _cities.Add(city.Model.Level, city);
    }

    public async Future Dispose()
    {
        await DisposeSceneCurrentCity();
        _cities.Clear();
    }

    public void Tick(float deltaTime) => CurrentLoadedCity?.Tick(deltaTime);

    public async Future<CityController?> LoadCity(int cityLevel)
    {
        if (FindCity(cityLevel) is not { } city)
        {
            Log.Error($"No CityController for city {cityLevel}. Ignoring LoadCity.");
            return null;
        }

        await DisposeSceneCurrentCity();
        CurrentLoadedCity = city;
        await city.InitializeScene();
        _pathfinding.Rebuild();
        return city;
    }

    public void SetCityToLoad(int cityLevel)
    {
        if (FindCity(cityLevel) is { } city)
            CityToLoad = city;
        else
            Log.Error($"No city level {cityLevel} found.");
    }

    public CityController? FindCity(int cityLevel) => _cities.GetValueOrDefault(cityLevel);

    public bool CanUnlockCity(int cityLevel) => _progress.CanUnlockCity(cityLevel);

    public bool IsCityUnlocked(int cityLevel) => _progress.IsCityUnlocked(cityLevel);

    public bool IsCurrentCity(int cityLevel) => CurrentLoadedCity?.Model.Level == cityLevel;

    private async Future DisposeSceneCurrentCity()
    {
        if (CurrentLoadedCity is not { } city)
            return;
        await city.DisposeScene();
        CurrentLoadedCity = null;
    }
}
