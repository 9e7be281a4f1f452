using Billable.Engine.StateMachines;
using Billable.Engine.Timing;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Views;
using Billable.Modules.People;
using Billable.Modules.Zones;

namespace Billable.Firm.People.Behaviours;

/// <summary>Starts an animation and finishes at once; the animation's end can be sent as an event later.</summary>
public abstract class PeoplePlayAnimationBase : ZodPeopleStateMachineBaseAction, IPeopleAnimationEventsListener
{
    public bool WaitUntilFinish { get; set; }

    public MachineEvent FinishEvent { get; set; }

    public void OnAnimationFinished()
    {
        if (WaitUntilFinish)
            Send(FinishEvent);
    }

    /// <summary>Null when there is nothing to play.</summary>
    protected abstract string? ChooseAnimation();

    protected override void OnEnter()
    {
        if (ChooseAnimation() is { } name)
            Person.Animation.PlayAnimation(name, this);
    }
}

/// <summary>Plays an animation by name.</summary>
public sealed class PeoplePlayAnimation : PeoplePlayAnimationBase
{
    public required string AnimationName { get; set; }

    protected override string ChooseAnimation() => AnimationName;
}

/// <summary>Plays one of several animations.</summary>
public sealed class PeoplePlayRandomAnimation(Dice dice) : PeoplePlayAnimationBase
{
    public required List<string> AnimationNames { get; set; }

    protected override string ChooseAnimation() => dice.Pick(AnimationNames);
}

/// <summary>Settles the person on the held slot and plays what is done there, if the slot says.</summary>
public sealed class PeoplePlayCurrentSlotAnimation : PeoplePlayAnimationBase
{
    protected override string? ChooseAnimation()
    {
        if (HeldSlot?.View is not BaseSlotView { HasAnimationAssociated: true } slot)
            return null;

        Person.PlaceOn(slot);
        return slot.AnimationName;
    }
}

/// <summary>Plays what is done on the held slot during a job.</summary>
public class VendrelPlayProcessAnimation : ZodPeopleStateMachineBaseAction
{
    protected virtual ZodPeopleController? Performer => Person;

    protected override void OnEnter()
    {
        if (Performer is { Slot.CurrentLockedSlot.View: VendrelSlotView { HasAnimationAssociated: true } slot } performer)
            performer.Animation.PlayAnimation(slot.ProcessAnimationName);
    }
}

/// <summary>
/// Has the client of the person's office play what is done on their slot during a job. The game does not use it.
/// </summary>
public sealed class VendrelForceClientPlayProcessAnimation : VendrelPlayProcessAnimation
{
    protected override ZodPeopleController? Performer => (OwnRoom as OfficeRoomController)?.Client;
}

/// <summary>Plays a state on those of the room's own animators that have it.</summary>
public sealed class VendrelPlayLinkedPointAnimations : ZodPeopleStateMachineBaseAction
{
    public required string AnimationName { get; set; }

    internal static void PlayIn(ZoneController? room, string animationName)
    {
        foreach (var animator in (room?.BaseView as ZodZoneView)?.LinkedAnimators ?? [])
        {
            if (animator.HasState(animationName))
                animator.Play(animationName);
        }
    }

    protected override void OnEnter() => PlayIn(OwnRoom, AnimationName);
}

/// <summary>Shows or hides the person's figure.</summary>
public sealed class SetViewVisibility : ZodPeopleStateMachineBaseAction
{
    public bool Value { get; set; }

    protected override void OnEnter() => Person.View?.VisualHolder.Active = Value;
}
