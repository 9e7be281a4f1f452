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
