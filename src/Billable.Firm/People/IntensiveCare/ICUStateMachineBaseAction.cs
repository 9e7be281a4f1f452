using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.StateMachines;
using Billable.Firm.People.Behaviours;
using Billable.Firm.People.InRooms;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.IntensiveCare;
using Billable.Firm.Rooms.Views;
using Billable.Firm.World.Buildings;
using Billable.Modules.Zones;

namespace Billable.Firm.People.IntensiveCare;

/// <summary>An action in the loaded building's ICU, of a worker or of a patient. Leaving its state stops its walk.</summary>
public abstract class ICUStateMachineBaseAction : ZodPeopleStateMachineBaseAction
{
    protected const string ErrorEventName = "ERROR";

    [Inject]
    private readonly IVendrelDependantDataProvider _ids = null!;

    protected ICUZoneController? ICUZone =>
        ZonesSystem.Find(_ids.GetIdByCurrentVendrel(ZodZonesConstants.ICU_ID)) as ICUZoneController;

    protected override void OnExit()
    {
        Person.Navigation.RemoveExternalEventsListener();
        Person.Navigation.Stop();
    }

    /// <summary>Swaps the held slot for a random free one of the room. Null, and none held, when there is none.</summary>
    protected SlotController? HoldFreeSlot(ZoneController? room, eSlotType type)
    {
        Person.Slot.FreeCurrentSlot();
        var slot = room?.Slots.GetRandomSlot(slot => slot.IsFree && slot.Is(type));
        if (slot is not null)
            Person.Slot.LockSlot(slot);
        return slot;
    }

    /// <summary>Walks to a place and settles there. If there is no way it sends the event, by default "ERROR", and never ends.</summary>
    protected IEnumerable<Wait> GoTo(ISlotView place, MachineEvent? onNoWay = null)
    {
        var walk = new PersonGoToSlot(Person, place);
        yield return Wait.For(walk.Execute());
        if (!walk.Reached)
        {
            Send(onNoWay ?? new MachineEvent(ErrorEventName));
            yield return Wait.Until(static () => false);
        }

        SettleOn(place);
    }

    protected void SettleOn(ISlotView place)
    {
        Person.PlaceOn(place);
        if (place is VendrelSlotView { AnimationName: var animation })
            Person.Animation.PlayAnimation(animation);
    }
}
