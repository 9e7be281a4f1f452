using Billable.Framework.Core.Utilities;
using Billable.Modules.Behaviours;

namespace Billable.Firm.People.Behaviours;

/// <summary>The machine of one of the firm's people. It tells its actions whose they are.</summary>
public class PeopleFsm : AsyncLoadedFsm
{
    public ZodPeopleController? PeopleController => Controller as ZodPeopleController;

    public override void SetReferences(object? controller)
    {
        base.SetReferences(controller);
        if (PeopleController is not { } person)
            return;

        foreach (var action in Machine.Actions.OfType<ZodPeopleStateMachineBaseAction>())
            action.Person = person;
    }
}

/// <summary>A person's machine whose sub-machines are named by the members of <typeparamref name="TState"/>.</summary>
public abstract class PeopleFsm<TState> : PeopleFsm
    where TState : struct, Enum
{
    /// <summary>The innermost sub-machine that runs; the first member while none does.</summary>
    public TState State => ((AsyncLoadedFsm)Running).SubFsmName.ToEnum(default(TState));
}
