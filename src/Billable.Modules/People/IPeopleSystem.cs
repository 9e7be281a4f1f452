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
