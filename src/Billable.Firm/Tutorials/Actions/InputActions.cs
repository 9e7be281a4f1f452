using Billable.Engine.Injection;
using Billable.Engine.StateMachines;
using Billable.Firm.Dialogs.Scripts;
using Billable.Modules.Selection;

namespace Billable.Firm.Tutorials.Actions;

/// <summary>The base of the actions that narrow what can be tapped.</summary>
public abstract class InputAction : StateAction
{
    [Inject]
    protected ISelectService SelectService { get; } = null!;
}

/// <summary>Lets no tap through, until an action, a dialog or a menu that comes or goes says otherwise.</summary>
public sealed class LockInput : InputAction
{
    protected override void OnEnter() => SelectService.Lock(DialogFromFileSystem.NoTaps);
}

/// <summary>Lets only the control or room of one name be tapped. The game does not use it.</summary>
public sealed class LockInputToElement : InputAction
{
    public required string ElementName { get; set; }

    protected override void OnEnter() => SelectService.Lock(ElementName);
}

/// <summary>Lets every tap through again. The game does not use it.</summary>
public sealed class UnlockInput : InputAction
{
    protected override void OnEnter() => SelectService.Unlock();
}
