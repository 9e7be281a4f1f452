namespace Billable.Modules.Zones;

/// <summary>The zones of the loaded building by id. Every walk and search follows the order in which they were created.</summary>
public interface IZonesSystem
{
    void Initialize();

    void Dispose();

    void Tick(float deltaTime);

    /// <summary>
    /// The zone already registered under the id, whatever its template; else a new one, or null when it is refused.
    /// </summary>
    ZoneController? Create(string? id, string templateId);

    void Remove(string id);

    ZoneController? Find(string? id);

    List<ZoneController> Find(Func<ZoneController, bool> filter);

    ZoneController? FindFirst(Func<ZoneController, bool> filter);

    List<T> Find<T>(Func<T, bool> filter) where T : ZoneController;

    T? FindFirst<T>(Func<T, bool> filter) where T : ZoneController;
}
