using Billable.Engine.StateMachines;

namespace Billable.Firm.People.Behaviours;

/// <summary>An action that answers a question about its person with one of two events.</summary>
public abstract class PeopleQuestion : ZodPeopleStateMachineBaseAction
{
    public MachineEvent YesEvent { get; set; }

    public MachineEvent NoEvent { get; set; }

    /// <summary>Goes on asking for as long as the state lasts. Unlike an event sent once, that cannot be missed.</summary>
    public bool EveryFrame { get; set; }

    protected abstract bool Answer { get; }

    protected sealed override void OnEnter()
    {
        if (EveryFrame)
            KeepRunning();
        OnUpdate(0);
    }

    protected sealed override void OnUpdate(float deltaTime) => Send(Answer ? YesEvent : NoEvent);
}
