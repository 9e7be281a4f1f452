using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.StateMachines;

namespace Billable.Modules.People;

/// <summary>An action on a person. When the person cannot be found it is logged and skipped.</summary>
public abstract class PeopleStateMachineBaseAction : StateAction
{
    private const int OwnPerson = -1;

    /// <summary>Left out, it is the person whose machine runs the action.</summary>
    public int PeopleId { get; set; } = OwnPerson;

    protected PeopleController Person { get; private set; } = null!;

    [Inject]
    protected IPeopleSystem PeopleSystem { get; } = null!;

    protected sealed override void OnEnter()
    {
        var id = PeopleId == OwnPerson ? OwnerOf(Machine) : PeopleId;
        if (PeopleSystem.Find(id) is not { } person)
        {
            Log.Error($"Unable to find people with id {id}. Action {this} wont execute.");
            return;
        }

        Person = person;
        OnEnterInternal();
    }

    protected abstract void OnEnterInternal();

    // Only the top machine is told the id.
    private static int OwnerOf(StateMachine machine) =>
        machine.Parent is { } parent && machine.Node.Get<IPeopleView>() is null
            ? OwnerOf(parent)
            : machine.FindVariable<int>(PeopleController.PeopleIdVariable)?.Value ?? OwnPerson;
}
