/*
 * Owns the zones from creation to disposal and drives them each tick. Create asks one factory for
 * a model and the other for its controller, and registers the zone only when both succeed. The
 * ordered dictionary is the registry that the lookups read, while a second list holds the snapshot
 * that Tick walks.
 */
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

    List<T> Find<T>(Func<T, bool> filter)
        where T : ZoneController;

    T? FindFirst<T>(Func<T, bool> filter)
        where T : ZoneController;
}

/// <inheritdoc cref="IZonesSystem"/>
public sealed class ZonesSystem(IZoneModelFactory modelFactory, IZoneControllerFactory controllerFactory) : IZonesSystem
{
    private readonly OrderedDictionary<string, ZoneController> _zonesInScene = [];
    private readonly List<ZoneController> _ticking = [];

    public void Initialize() { }

    public void Dispose()
    {
        // Walks a copy, so that a zone which removes itself or others while being disposed doesn't
        // break the loop.
        foreach (var zone in _zonesInScene.Values.ToArray())
            zone.Dispose();
        _zonesInScene.Clear();
        _ticking.Clear();
    }

    public void Tick(float deltaTime)
    {
        // A finished build reaches listeners that may create or remove zones.
        _ticking.Clear();
        _ticking.AddRange(_zonesInScene.Values);
        // The count is read again at each step, so a Dispose during the tick, which empties this
        // list, ends the loop. Zones created meanwhile wait for the next tick.
        for (var i = 0; i < _ticking.Count; i++)
        {
            // A zone removed earlier in this tick is still in the snapshot, so it is checked here.
            if (!_ticking[i].IsDisposed)
                _ticking[i].Tick(deltaTime);
        }
    }

    public ZoneController? Create(string? id, string templateId)
    {
        if (string.IsNullOrEmpty(id))
            return null;
        if (Find(id) is { } registered)
            return registered;
        if (modelFactory.Create(id, templateId) is not { } model || controllerFactory.Create(model) is not { } zone)
            return null;
        // The zone joins the registry only after Initialize, so a search by its id during that
        // call doesn't find it.
        zone.Initialize();
        _zonesInScene.Add(id, zone);
        return zone;
    }

    public void Remove(string id)
    {
        // The zone can still be found while it is disposed. An unknown id does nothing.
        Find(id)?.Dispose();
        _zonesInScene.Remove(id);
    }

    /// <summary>
    /// Null is answered here because the dictionary throws on a null key.
    /// </summary>
    public ZoneController? Find(string? id) => id is null ? null : _zonesInScene.GetValueOrDefault(id);

    public List<ZoneController> Find(Func<ZoneController, bool> filter) => Find<ZoneController>(filter);

    public ZoneController? FindFirst(Func<ZoneController, bool> filter) => FindFirst<ZoneController>(filter);

    /// <summary>
    /// Returns a new list, so the caller may create or remove zones while walking it. The filter
    /// itself must not, as it runs during the walk of the registry.
    /// </summary>
    public List<T> Find<T>(Func<T, bool> filter)
        where T : ZoneController
    {
        var found = new List<T>();
        foreach (var zone in _zonesInScene.Values)
        {
            if (zone is T match && filter(match))
                found.Add(match);
        }

        return found;
    }

    public T? FindFirst<T>(Func<T, bool> filter)
        where T : ZoneController
    {
        foreach (var zone in _zonesInScene.Values)
        {
            if (zone is T typed && filter(typed))
                return typed;
        }

        return null;
    }
}
