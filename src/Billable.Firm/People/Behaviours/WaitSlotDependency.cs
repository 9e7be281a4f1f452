using Billable.Engine.Routines;
using Billable.Modules.Zones;

namespace Billable.Firm.People.Behaviours;

/// <summary>A step of a routine: waits until somebody has arrived in a slot.</summary>
public sealed class WaitSlotDependency(SlotController slot)
{
    public Wait Execute() => Wait.Until(() => slot.Model.IsPersonInSlot);
}
