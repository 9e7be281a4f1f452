using System.Numerics;
using Billable.Firm.People.InRooms;
using Billable.Modules.People;
using Billable.Modules.Zones;

namespace Billable.Firm.People.Behaviours;

/// <summary>
/// Starts a walk to a slot. The graph hears of the arrival as "NAVIGATION_COMPLETED", and of a failure not at all.
/// </summary>
public abstract class PeopleMoveToSlotBase : PeopleSlotAction
{
    private const float AlreadyThere = 0.1f;

    protected sealed override void GoTo(ISlotView slot)
    {
        if (Person.View is { } view && Vector3.Distance(view.Position, slot.Position) > AlreadyThere)
        {
            Person.WalkTo(slot);
            return;
        }

        Person.Navigation.Teleport(slot.WalkTarget(), slot.Rotation);
        Person.SendEvent(PeopleNavigationSubController.NAVIGATION_COMPLETED_EVENT);
    }
}
