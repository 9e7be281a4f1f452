using Billable.Engine.Diagnostics;

namespace Billable.Modules.People;

/// <summary>Everybody in the current scene, by id and in the order they were spawned.</summary>
public interface IPeopleSystem
{
    void Initialize();

    /// <summary>Despawns everybody. The system can be initialised again.</summary>
    void Dispose();

    /// <summary>A person spawned during the tick is first ticked by the next one; one despawned is not ticked again.</summary>
    void Tick(float deltaTime);

    /// <summary>An id that nobody has. It is not reserved.</summary>
    int GenerateUniqueId();

    /// <summary>
    /// Registers and initialises a person, or initialises the one of that id again. It does not enter the world yet.
    /// </summary>
    PeopleController? Spawn(int id, string templateId);

    void Despawn(int id);

    PeopleController? Find(int id);

    List<PeopleController> Find(Func<PeopleController, bool> predicate);

    PeopleController? FindFirst(Func<PeopleController, bool> predicate);
}

/// <inheritdoc/>
public sealed class PeopleSystem(
    IPeopleModelFactory modelFactory,
    IPeopleControllerFactory controllerFactory,
    IPeopleViewsPoolService viewsPoolService
) : IPeopleSystem
{
    private readonly OrderedDictionary<int, PeopleController> _peopleInScene = [];
    private readonly List<KeyValuePair<int, PeopleController>> _ticking = [];

    public int LastGeneratedId { get; private set; }

    public void Initialize() => viewsPoolService.Initialize();

    public void Dispose()
    {
        viewsPoolService.Dispose();
        foreach (var id in _peopleInScene.Keys.ToArray())
            Despawn(id);
    }

    public void Tick(float deltaTime)
    {
        _ticking.Clear();
        _ticking.AddRange(_peopleInScene);
        foreach (var (id, person) in _ticking)
        {
            if (Find(id) == person)
                person.Tick(deltaTime);
        }
    }

    public int GenerateUniqueId()
    {
        // A save restores people in any order, so the last id need not be the highest.
        var id = LastGeneratedId + 1;
        while (_peopleInScene.ContainsKey(id))
            id++;
        return id;
    }

    public PeopleController? Spawn(int id, string templateId)
    {
        var person = Find(id) ?? Register(id, templateId);
        person?.Initialize();
        return person;
    }

    public void Despawn(int id)
    {
        Find(id)?.Dispose();
        _peopleInScene.Remove(id);
    }

    public PeopleController? Find(int id) => _peopleInScene.GetValueOrDefault(id);

    public List<PeopleController> Find(Func<PeopleController, bool> predicate) => [.. _peopleInScene.Values.Where(predicate)];

    public PeopleController? FindFirst(Func<PeopleController, bool> predicate) => _peopleInScene.Values.FirstOrDefault(predicate);

    private PeopleController? Register(int id, string templateId)
    {
        if (modelFactory.CreateModel(id, templateId) is not { } model)
            return null;
        if (controllerFactory.CreateController(model) is not { } person)
        {
            Log.Error($"Failed to create controller for people of type {templateId}");
            return null;
        }

        LastGeneratedId = id;
        _peopleInScene[id] = person;
        return person;
    }
}
