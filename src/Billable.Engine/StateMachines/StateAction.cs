using Billable.Engine.Diagnostics;
using Billable.Engine.Routines;

namespace Billable.Engine.StateMachines;

/// <summary>
/// One thing a state does. Graphs name it by its class and fill its public settable properties. It is injected, and it
/// finishes when <see cref="OnEnter"/> returns unless that calls <see cref="KeepRunning"/> or <see cref="Play(Wait)"/>.
/// </summary>
public abstract class StateAction
{
    private bool _finishesOnReturn;
    private Routine? _routine;

    public StateMachine Machine { get; internal set; } = null!;

    /// <summary>Entered and not finished yet.</summary>
    public bool IsRunning { get; private set; }

    internal List<Action> Feeds { get; } = [];

    public override string ToString() => GetType().Name;

    internal void Enter()
    {
        _finishesOnReturn = true;
        IsRunning = true;
        if (!Try(static (action, _) => action.OnEnter(), 0) || _finishesOnReturn)
            IsRunning = false;
    }

    internal void Update(float deltaTime)
    {
        if (IsRunning && !Try(static (action, time) => action.OnUpdate(time), deltaTime))
            IsRunning = false;
    }

    internal void Exit()
    {
        IsRunning = false;
        _routine?.Stop();
        _routine = null;
        Try(static (action, _) => action.OnExit(), 0);
    }

    protected abstract void OnEnter();

    /// <summary>On each tick of the machine while the action is running.</summary>
    protected virtual void OnUpdate(float deltaTime) { }

    /// <summary>When the state is left or the machine stopped, whether or not the action had finished.</summary>
    protected virtual void OnExit() { }

    /// <summary>Stays unfinished after <see cref="OnEnter"/>, until <see cref="Finish"/>.</summary>
    protected void KeepRunning() => _finishesOnReturn = false;

    /// <summary>Safe to call late: once the state has been left it does nothing.</summary>
    protected void Finish()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        Machine.Settle();
    }

    /// <summary>Runs a routine and finishes when it ends. Leaving the state stops it.</summary>
    protected void Play(IEnumerable<Wait> steps) => Play(Wait.For(steps));

    /// <summary>Finishes when the wait is over.</summary>
    protected void Play(Wait wait)
    {
        KeepRunning();
        _routine = Machine.StartRoutine(WaitAndFinish());
        if (!IsRunning)
            _routine.Stop();

        IEnumerable<Wait> WaitAndFinish()
        {
            yield return wait;
            Finish();
        }
    }

    /// <summary>Sends an event to this action's own machine.</summary>
    protected void Send(string eventName) => Machine.SendEvent(eventName);

    /// <inheritdoc cref="Send(string)"/>
    protected void Send(MachineEvent machineEvent)
    {
        if (machineEvent.Name is { } name)
            Send(name);
    }

    private bool Try(Action<StateAction, float> hook, float deltaTime)
    {
        try
        {
            foreach (var feed in Feeds)
                feed();
            hook(this, deltaTime);
            return true;
        }
        catch (Exception error)
        {
            Log.Error($"{this} failed in {Machine}: {error.Message}", error);
            return false;
        }
    }
}
