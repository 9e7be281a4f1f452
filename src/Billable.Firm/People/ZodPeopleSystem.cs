using Billable.Firm.People.Requests;
using Billable.Modules.People;

namespace Billable.Firm.People;

/// <summary>Creates the firm's people, and removes them only between ticks.</summary>
public interface IZodPeopleSystem
{
    void Initialize();

    void Dispose();

    void Tick(float deltaTime);

    /// <summary>A new person who is not in the world yet; null for an unknown template.</summary>
    ZodPeopleController? CreateController(string staticId);

    /// <summary>The person is gone after the next tick.</summary>
    void Remove(ZodPeopleController controller);
}

/// <inheritdoc/>
public sealed class ZodPeopleSystem(IPeopleSystem people, PeopleRequestsService requests) : IZodPeopleSystem
{
    private readonly Queue<ZodPeopleController> _leaving = [];

    public void Initialize()
    {
        requests.Initialize();
        people.Initialize();
    }

    public void Dispose()
    {
        people.Dispose();
        requests.CancelAllRequests();
        _leaving.Clear();
    }

    public void Tick(float deltaTime)
    {
        people.Tick(deltaTime);
        while (_leaving.TryDequeue(out var person))
            people.Despawn(person.Model.Id);
    }

    public ZodPeopleController? CreateController(string staticId) =>
        people.Spawn(people.GenerateUniqueId(), staticId) as ZodPeopleController;

    public void Remove(ZodPeopleController controller) => _leaving.Enqueue(controller);
}
