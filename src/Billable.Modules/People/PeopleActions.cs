using System.Numerics;
using Billable.Engine.StateMachines;

namespace Billable.Modules.People;

/// <summary>Starts a walk. The graph hears of the arrival as "NAVIGATION_COMPLETED". The game does not use it.</summary>
public sealed class PeopleMoveToPoint : PeopleStateMachineBaseAction
{
    public required Vector3 WorldPoint { get; set; }

    public bool HasToLook { get; set; }

    public Quaternion Rotation { get; set; } = Quaternion.Identity;

    public bool HasToChangeSpeed { get; set; }

    public float Speed { get; set; }

    protected override void OnEnterInternal()
    {
        if (HasToChangeSpeed)
            Person.BaseView?.Speed = Speed;
        Person.Navigation.MoveTo(WorldPoint, HasToLook ? Rotation : null);
    }
}

/// <summary>Starts a turn, which ends with "NAVIGATION_COMPLETED". The game does not use it.</summary>
public sealed class PeopleRotate : PeopleStateMachineBaseAction
{
    public required Quaternion Rotation { get; set; }

    protected override void OnEnterInternal() => Person.Navigation.Look(Rotation);
}

/// <summary>Stops the person where it stands.</summary>
public sealed class PeopleStopMoving : PeopleStateMachineBaseAction
{
    protected override void OnEnterInternal() => Person.Navigation.Stop();
}

/// <summary>Sends an event to the person's deepest enabled machine. The game does not use it.</summary>
public sealed class PeopleSendEvent : PeopleStateMachineBaseAction
{
    public required string EventName { get; set; }

    protected override void OnEnterInternal() => Person.SendEvent(EventName);
}

/// <summary>Sets a string variable of the person's top machine. The game does not use it.</summary>
public sealed class PeopleSendStringData : PeopleStateMachineBaseAction
{
    public required string VariableName { get; set; }

    public required string VariableValue { get; set; }

    protected override void OnEnterInternal() => Person.Fsm?.SetString(VariableName, VariableValue);
}

/// <summary>Removes the person at once.</summary>
public sealed class PeopleDespawn : PeopleStateMachineBaseAction
{
    protected override void OnEnterInternal() => PeopleSystem.Despawn(Person.Model.Id);
}

/// <summary>
/// Starts an animation. Its end is sent as an event to whatever state the machine is in by then. The game does not use it.
/// </summary>
public abstract class PeopleAnimationAction : PeopleStateMachineBaseAction, IPeopleAnimationEventsListener
{
    public MachineEvent OnAnimationFinishedEvent { get; set; }

    public void OnAnimationFinished() => Send(OnAnimationFinishedEvent);
}

/// <summary>Sets a trigger of the person's animator. The game does not use it.</summary>
public sealed class PeopleTriggerAnimation : PeopleAnimationAction
{
    public required string TriggerName { get; set; }

    protected override void OnEnterInternal() => Person.Animation.PlayOneShotAnimation(TriggerName, this);
}

/// <summary>Sets a bool of the person's animator. The game does not use it.</summary>
public sealed class PeopleChangeAnimationState : PeopleAnimationAction
{
    public required string ParameterName { get; set; }

    public bool ParameterValue { get; set; }

    protected override void OnEnterInternal()
    {
        if (ParameterValue)
            Person.Animation.EnableState(ParameterName, this);
        else
            Person.Animation.DisableState(ParameterName, this);
    }
}
