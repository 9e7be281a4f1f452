using Billable.Engine.Routines;
using Billable.Firm.People.Behaviours;
using Billable.Firm.Rooms.Views;

namespace Billable.Firm.People.IntensiveCare;

/// <summary>An action of an ICU worker.</summary>
public abstract class ICUWorkerStateMachineBaseAction : ICUStateMachineBaseAction
{
    protected ICUWorkerController ICUWorker => (ICUWorkerController)Person;
}

/// <summary>
/// Goes to the claimed patient's bed, waits for them to lie in it, and treats them. The end is told by "JOB_FINISHED";
/// "ERROR" says that the bed cannot be reached or that the patient has left it.
/// </summary>
public sealed class IcuWorkerProcessClient : ICUWorkerStateMachineBaseAction
{
    protected override void OnEnter() => Play(Treat());

    protected override void OnExit()
    {
        base.OnExit();
        ICUWorker.ReleaseClient();
    }

    private IEnumerable<Wait> Treat()
    {
        if (
            ICUWorker.AssignedClient
            is not { Slot.CurrentLockedSlot: { View.SlotDependency: VendrelSlotView bedside } bed } patient
        )
        {
            Send(ErrorEventName);
            yield break;
        }

        yield return Wait.For(GoTo(bedside));
        yield return new WaitSlotDependency(bed).Execute(HasLeft);
        if (HasLeft())
        {
            Send(ErrorEventName);
            yield break;
        }

        Person.Animation.PlayAnimation(bedside.ProcessAnimationName);
        ICUWorker.StartProcess();

        bool HasLeft() => patient.Slot.CurrentLockedSlot != bed;
    }
}
