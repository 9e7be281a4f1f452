using Billable.Engine.Diagnostics;
using Billable.Engine.Routines;
using Billable.Engine.Timing;
using Billable.Firm.Core.Cities;
using Billable.Firm.Core.GameData;
using Billable.Firm.People.Belonging;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Views;
using Billable.Framework.Core.Utilities;
using Billable.Modules.Zones;

namespace Billable.Firm.People.Behaviours;

/// <summary>Sends "YES" for the manager of a season and "NO" for any other.</summary>
public sealed class ManagerIsSeasonManager(RuvAdevOzorudOvezo design) : ZodPeopleStateMachineBaseAction
{
    protected override void OnEnter()
    {
        var manager = design.GetManager(Person.Model.Template.Id);
        if (manager is null)
            Log.Error($"Could not find manager static model with id {Person.Model.Template.Id}");
        Send(manager is { IsSeasonal: true } ? YesEventName : NoEventName);
    }
}

/// <summary>Walks to a slot of the room that is meant for managers, for this manager, or of an extra type.</summary>
public sealed class ManagerMoveToRandomSlot : PeopleMoveToZoneSlot
{
    public List<eSlotType> ExtraTypes { get; set; } = [];

    internal static bool Suits(ZodPeopleController manager, SlotController slot, List<eSlotType> extraTypes) =>
        slot.Is(eSlotType.Manager)
        || slot.Is(manager.ZodModel.ZodStaticModel.SpecialSlotType.ToEnum(eSlotType.Manager))
        || extraTypes.Exists(slot.Is);

    protected override bool IsOfWantedType(SlotController slot) => Suits(Person, slot, ExtraTypes);
}

/// <summary>Places the manager on a slot of the vault that suits them.</summary>
public sealed class ManagerTeleportToRandomSlot(IVendrelDependantDataProvider ids) : PeopleTeleportToSlotBase
{
    public List<eSlotType> ExtraTypes { get; set; } = [];

    protected override string GetZoneId() => ids.GetIdByCurrentVendrel(ZodZonesConstants.VAULT_ID);

    protected override bool IsOfWantedType(SlotController slot) => ManagerMoveToRandomSlot.Suits(Person, slot, ExtraTypes);
}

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

    protected override void OnExit() => Person.Navigation.RemoveExternalEventsListener();

    private IEnumerable<Wait> Idle(ZoneController room)
    {
        var place = HoldNextSlot(room, last: null);
        while (place is not null)
        {
            Person.PlaceOn(place);
            VendrelPlayLinkedPointAnimations.PlayIn(room, place.AnimationName);
            yield return Wait.For(new PersonPlayAnimation(Person, place.AnimationName, dice)
            {
                MinDelay = place.MinDelay,
                MaxDelay = place.MaxDelay,
                WaitForAnimationEnd = place.WaitForAnimationEnd,
            }.Execute());

            if ((place = HoldNextSlot(room, place)) is null)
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
        Person.Slot.FreeCurrentSlot();
        if (room.Slots.GetRandomSlot(slot => slot.IsFree && slot.Is(eSlotType.Lawyer) && slot.View != last) is not { } next)
            return null;

        Person.Slot.LockSlot(next);
        return next.View as VendrelSlotView;
    }
}
