/*
 * Runs a routine while its state lasts: hold a free lawyer slot, place the manager there, play
 * that slot's animation, then hold another slot and walk to it. The lock moves before the walk
 * begins, so the destination is reserved while the manager is under way. The routine ends when no
 * further slot can be had, or with "ERROR" when a walk fails.
 */
using Billable.Engine.Routines;
using Billable.Engine.Timing;
using Billable.Firm.People.InRooms;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Views;
using Billable.Firm.World.Buildings;
using Billable.Modules.Zones;

namespace Billable.Firm.People.Behaviours;

/// <summary>
/// Goes from one lawyer's place in the meeting room to the next for ever. Finishes when there is none to go to.
/// </summary>
public sealed class Season01ManagerIdle(IVendrelDependantDataProvider ids, Dice dice) : ZodPeopleStateMachineBaseAction
{
    protected override void OnEnter()
    {
        if (ZonesSystem.Find(ids.GetIdByCurrentVendrel(ZodZonesConstants.MEETINGROOM_ID)) is { } room)
            Play(Idle(room));
    }

    /// <summary>
    /// A walk's step unregisters itself only when the walk ends, so leaving the state halfway would
    /// keep it listening.
    /// </summary>
    protected override void OnExit() => Person.Navigation.RemoveExternalEventsListener();

    private IEnumerable<Wait> Idle(ZoneController room)
    {
        var place = HoldNextSlot(room, last: null);
        while (place is not null)
        {
            Person.PlaceOn(place);
            VendrelPlayLinkedPointAnimations.PlayIn(room, place.AnimationName);
            yield return Wait.For(
                new PersonPlayAnimation(Person, place.AnimationName, dice)
                {
                    MinDelay = place.MinDelay,
                    MaxDelay = place.MaxDelay,
                    WaitForAnimationEnd = place.WaitForAnimationEnd,
                }.Execute()
            );

            place = HoldNextSlot(room, place);
            if (place is null)
                yield break;

            var walk = new PersonGoToSlot(Person, place);
            yield return Wait.For(walk.Execute());
            if (!walk.Reached)
            {
                Send("ERROR");
                yield break;
            }
        }
    }

    private VendrelSlotView? HoldNextSlot(ZoneController room, ISlotView? last)
    {
        // The old slot is freed before the search, so only the comparison with its view keeps it
        // from being picked again. With a single lawyer slot the first call holds it and the
        // second returns null.
        Person.Slot.FreeCurrentSlot();
        if (room.Slots.GetRandomSlot(slot => slot.IsFree && slot.Is(eSlotType.Lawyer) && slot.View != last) is not { } next)
            return null;

        Person.Slot.LockSlot(next);
        return next.View as VendrelSlotView;
    }
}
