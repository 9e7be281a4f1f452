using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Tree;

namespace Billable.Engine.StateMachines;

/// <summary>
/// Runs a behaviour graph. Enabling it restarts it: the start state is entered by the next tick, and events wait until
/// then. Variables keep their values over a restart, so that an owner can set them first.
/// </summary>
/// <param name="graphName">A file under <c>content/behaviours/</c>, without its extension.</param>
public sealed class StateMachine(string graphName) : Component
{
    private const int MostTransitionsAtOnce = 1000;

    // Sent while the current state was at work: they may cut it short.
    private readonly Queue<string> _fresh = new();

    // Sent before the current state was entered: they wait until the machine has come to rest.
    private readonly Queue<string> _held = new();

    [Inject]
    private readonly BehaviourLibrary _library = null!;
    private MachineState? _target;
    private bool _busy;

    public string GraphName => graphName;

    /// <summary>Whether the owner calls <see cref="Tick"/>; otherwise the engine does.</summary>
    public bool IsManual { get; set; }

    /// <summary>Null while disabled and before the first tick.</summary>
    public MachineState? ActiveState { get; private set; }

    /// <summary>In the graph's order; the first is the start state.</summary>
    public IReadOnlyList<MachineState> States => field ??= [.. Graph.States.Values.Select(state => state.Instantiate(this))];

    public IEnumerable<StateAction> Actions => States.SelectMany(state => state.Actions);

    /// <summary>The nearest machine above this one in the scene tree.</summary>
    public StateMachine? Parent => Node.Parent?.FindAbove<StateMachine>();

    internal Dictionary<string, Variable> Variables => field ??= Graph.CreateVariables(Parent);

    private BehaviourGraph Graph => field ??= _library.Get(graphName);

    public Variable<T>? FindVariable<T>(string name) => Variables.GetValueOrDefault(name) as Variable<T>;

    /// <summary>Puts this machine's own variables back to the graph's values. Those it shares are left to their owner.</summary>
    public void ResetVariables()
    {
        foreach (var name in Graph.Variables.Keys)
            Variables[name].Reset();
    }

    /// <summary>
    /// An idle machine reacts inside the call, a busy one when the running action returns, a disabled one never.
    /// </summary>
    public void SendEvent(string eventName)
    {
        if (!IsActive)
            return;
        (ActiveState is null ? _held : _fresh).Enqueue(eventName);
        Settle();
    }

    /// <summary>
    /// Goes to a state whatever the transitions say. Before the first tick, that state replaces the start state.
    /// </summary>
    public void JumpTo(string stateName)
    {
        var state = Find(stateName);
        if (!IsActive)
            return;
        _target = state;
        Settle();
    }

    public void Tick(float deltaTime)
    {
        if (!IsActive || _busy)
            return;
        if (ActiveState is not { } state)
        {
            ActiveState = _target ?? States[0];
            _target = null;
            Settle();
            return;
        }

        _busy = true;
        for (var i = 0; i < state.Actions.Count && ActiveState == state && !TakeFreshEvent(); i++)
            state.Actions[i].Update(deltaTime);
        _busy = false;
        Settle();
    }

    public override string ToString() => $"{graphName}:{ActiveState?.Name}";

    /// <summary>Enters actions and follows transitions until there is nothing left to do but wait.</summary>
    internal void Settle()
    {
        if (_busy)
            return;
        _busy = true;
        var transitions = 0;
        while (ActiveState is { } state)
        {
            if (TakeFreshEvent())
            {
                transitions++;
                Leave(state, transitions);
            }
            else if (state.EnterNextAction())
            {
                continue;
            }
            else if (state.Definition.Next is { } next && state.IsFinished)
            {
                _target = Find(next);
            }
            else if (_held.TryDequeue(out var eventName))
            {
                _fresh.Enqueue(eventName);
            }
            else
            {
                break;
            }
        }

        _busy = false;
    }

    protected override void OnUpdate(float deltaTime)
    {
        if (!IsManual)
            Tick(deltaTime);
    }

    protected override void OnDisabled()
    {
        var state = ActiveState;
        _target = null;
        ActiveState = null;
        _fresh.Clear();
        _held.Clear();
        StopRoutines();
        state?.Exit();
    }

    /// <summary>Drops events until one has a transition. True when the machine has somewhere to go.</summary>
    private bool TakeFreshEvent()
    {
        while (_target is null && _fresh.TryDequeue(out var eventName))
        {
            if (
                ActiveState!.Definition.Transitions.TryGetValue(eventName, out var name)
                || Graph.AnyState.TryGetValue(eventName, out name)
            )
                _target = Find(name);
        }

        return _target is not null;
    }

    private void Leave(MachineState state, int transitions)
    {
        if (transitions > MostTransitionsAtOnce)
        {
            Log.Error($"The behaviour {this} loops without ever waiting and has been stopped.");
            Enabled = false;
            return;
        }

        state.Exit();
        // An exit hook may have stopped the machine.
        if (ActiveState is null)
            return;
        while (_fresh.TryDequeue(out var eventName))
            _held.Enqueue(eventName);
        ActiveState = _target;
        _target = null;
    }

    private MachineState Find(string name) =>
        Graph.States.IndexOf(name) is >= 0 and var index
            ? States[index]
            : throw new ArgumentException($"{graphName} has no state '{name}'.");
}
