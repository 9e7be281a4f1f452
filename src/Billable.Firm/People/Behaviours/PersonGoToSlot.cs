/*
 * Turns a walk into something a routine can wait for. Execute starts the walk, registers this
 * object as the external navigation listener and waits on a flag, which End sets on arrival and on
 * a navigation error alike. The caller reads Reached afterwards to tell the two apart.
 */
using System.Numerics;
using Billable.Engine.Diagnostics;
using Billable.Engine.Routines;
using Billable.Modules.People;
using Billable.Modules.Zones;

namespace Billable.Firm.People.Behaviours;

/// <summary>A step of a routine: walks a person to a slot.</summary>
public sealed class PersonGoToSlot(ZodPeopleController person, ISlotView slot) : IPeopleNavigationEventsListener
{
    private bool _hasEnded;

    /// <summary>
    /// False both while the walk lasts and after an error, so it means something only once Execute
    /// has run out.
    /// </summary>
    public bool Reached { get; private set; }

    /// <summary>Ends on arrival, or when there is no way there.</summary>
    public IEnumerable<Wait> Execute()
    {
        person.Navigation.Stop();
        person.WalkTo(slot);
        person.Navigation.AddExternalEventsListener(this);
        yield return Wait.Until(() => _hasEnded);
    }

    public void OnTargetPointReached(PeopleController person) => End(reached: true);

    public void OnNavigationError(string errorMessage)
    {
        Log.Error($"Could not reach destination: {errorMessage}");
        End(reached: false);
    }

    public void OnPathNodeReached(PeopleController person, Vector3 directionNextNode) { }

    public void OnLookDirectionReached(PeopleController person) { }

    private void End(bool reached)
    {
        person.Navigation.RemoveExternalEventsListener();
        Reached = reached;
        _hasEnded = true;
    }
}
