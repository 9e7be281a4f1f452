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
    protected IZonesSystem ZonesSystem { get; } = null!;

    /// <summary>The room that the person belongs to, while it exists.</summary>
    protected ZoneController? OwnRoom => ZonesSystem.Find(Person.ZodModel.AssociatedZoneId);

    protected SlotController? HeldSlot => Person.Slot.CurrentLockedSlot;
}
