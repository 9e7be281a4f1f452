/*
 * Spawns a manager's character and takes it away again. The held person shows which state applies,
 * so repeating either call changes nothing.
 */
using Billable.Firm.People;

namespace Billable.Firm.Progression.Managers;

/// <summary>Puts a manager's character in the building while the firm owns them.</summary>
public sealed class ManagerView(string id, IZodPeopleSystem people)
{
    private ZodPeopleController? _person;

    public string GetId() => id;

    public void ShowUnlocked()
    {
        if (_person is not null)
            return;
        // When no controller is created the field stays null, and the next call tries again.
        _person = people.CreateController(id);
        _person?.SpawnInWorld();
    }

    public void ShowLocked()
    {
        if (_person is null)
            return;
        _person.DespawnFromWorld();
        people.Remove(_person);
        _person = null;
    }
}
