using System.Numerics;

namespace Billable.Modules.People;

/// <summary>Lets a game supply its own models.</summary>
public interface IPeopleModelFactory
{
    PeopleModel? CreateModel(int id, string templateId);
}

/// <summary>Lets a game supply its own controllers, already injected.</summary>
public interface IPeopleControllerFactory
{
    PeopleController? CreateController(PeopleModel model);
}

/// <summary>Finds templates in the game's design data.</summary>
public interface IPeopleStaticModelsService
{
    PeopleStaticModel? FindPeopleStaticModel(string id);
}

/// <summary>Hands out and takes back the views of people.</summary>
public interface IPeopleViewsPoolService
{
    void Initialize();

    void Dispose();

    IPeopleView? Spawn(string peopleType);

    void Despawn(IPeopleView view);
}

/// <summary>Follows one person's walks and turns.</summary>
public interface IPeopleNavigationEventsListener
{
    void OnTargetPointReached(PeopleController person);

    void OnPathNodeReached(PeopleController person, Vector3 directionNextNode);

    void OnLookDirectionReached(PeopleController person);

    void OnNavigationError(string errorMessage);
}

/// <summary>Waits for the end of a person's animation.</summary>
public interface IPeopleAnimationEventsListener
{
    void OnAnimationFinished();
}
