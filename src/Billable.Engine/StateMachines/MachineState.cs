namespace Billable.Engine.StateMachines;

/// <summary>A state of one machine, with that machine's own copies of its actions.</summary>
public sealed class MachineState
{
    private readonly StateAction[] _actions;
    private int _entered;

    internal MachineState(StateDefinition definition, StateAction[] actions)
    {
        Definition = definition;
        _actions = actions;
    }

    public string Name => Definition.Name;

    public IReadOnlyList<StateAction> Actions => _actions;

    internal StateDefinition Definition { get; }

    internal bool IsFinished => _entered == _actions.Length && !HasRunningAction;

    private bool HasRunningAction => Array.Exists(_actions, static action => action.IsRunning);

    /// <summary>False when every action has been entered, or the next has to wait its turn.</summary>
    internal bool EnterNextAction()
    {
        if (_entered == _actions.Length || (Definition.TakesTurns && HasRunningAction))
            return false;

        var action = _actions[_entered];
        _entered++;
        action.Enter();
        return true;
    }

    internal void Exit()
    {
        var entered = _entered;
        _entered = 0;
        for (var i = 0; i < entered; i++)
            _actions[i].Exit();
    }
}
