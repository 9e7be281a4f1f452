using Billable.Engine.Injection;
using Billable.Engine.StateMachines;
using Billable.Modules.Zones;

namespace Billable.Firm.People.Behaviours;

/// <summary>An action of the person whose <see cref="PeopleFsm"/> runs it.</summary>
public abstract class ZodPeopleStateMachineBaseAction : StateAction
{
    protected const string YesEventName = "YES";
    protected const string NoEventName = "NO";

    public ZodPeopleController Person { get; internal set; } = null!;

    [Inject]
    protected IZonesSystem ZonesSystem { get; private set; } = null!;

    /// <summary>The room that the person belongs to, while it exists.</summary>
    protected ZoneController? OwnRoom => ZonesSystem.Find(Person.ZodModel.AssociatedZoneId);

    protected SlotController? HeldSlot => Person.Slot.CurrentLockedSlot;
}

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
