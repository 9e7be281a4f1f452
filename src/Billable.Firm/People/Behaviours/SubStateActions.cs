using Billable.Modules.Behaviours;

namespace Billable.Firm.People.Behaviours;

/// <summary>Hands the person over to one of their sub-machines, which starts afresh.</summary>
public abstract class PeopleGoToSubStateBase<TState> : ZodPeopleStateMachineBaseAction
    where TState : struct, Enum
{
    public TState SubState { get; set; }

    protected override void OnEnter()
    {
        if (Person.Fsm is not AsyncLoadedFsm top)
            return;

        // An event that was waiting for the top machine can bring it here a second time; two must never run.
        if (top.Running != top)
            top.Running.Disable();

        // Otherwise the end of the old walk could reach the new sub-machine, which would take it for the end of its own.
        Person.Navigation.Stop();
        top.EnableSubFsm(SubState.ToString());
    }
}

/// <summary>Ends the sub-machine that runs it, and tells the machine above why. The game does not use it.</summary>
public sealed class PeopleReturnToParentState : ZodPeopleStateMachineBaseAction
{
    public string EventToSend { get; set; } = "RETURN_TO_PARENT";

    protected override void OnEnter()
    {
        Machine.Node.Require<IFsm>().Disable();
        Person.SendEvent(EventToSend);
    }
}

/// <inheritdoc/>
public sealed class ClientGoToSubState : PeopleGoToSubStateBase<eClientState>;

/// <inheritdoc/>
public sealed class SpecialClientGoToSubState : PeopleGoToSubStateBase<eSpecialClientState>;

/// <inheritdoc/>
public sealed class LawyerGoToSubState : PeopleGoToSubStateBase<eLawyerState>;

/// <inheritdoc/>
public sealed class PartnerGoToSubState : PeopleGoToSubStateBase<ePartnerState>;

/// <inheritdoc/>
public sealed class ManagerGoToSubState : PeopleGoToSubStateBase<eManagerState>;

/// <inheritdoc/>
public sealed class ReceptionistGoToSubState : PeopleGoToSubStateBase<eReceptionistState>;

/// <inheritdoc/>
public sealed class ManufacturerGoToSubState : PeopleGoToSubStateBase<eManufacturerState>;

/// <inheritdoc/>
public sealed class DetectiveGoToSubState : PeopleGoToSubStateBase<eDetectiveState>;

/// <inheritdoc/>
public sealed class InternGoToSubState : PeopleGoToSubStateBase<eInternState>;
