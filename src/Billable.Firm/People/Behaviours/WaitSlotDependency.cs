using Billable.Engine.Routines;
using Billable.Modules.Zones;

namespace Billable.Firm.People.Behaviours;

/// <summary>A step of a routine: waits until somebody has arrived in a slot.</summary>
public sealed class WaitSlotDependency(SlotController slot)
{
    /// <param name="hasGivenUp">Ends the wait for somebody who is no longer coming.</param>
    public Wait Execute(Func<bool> hasGivenUp) => Wait.Until(() => slot.Model.IsPersonInSlot || hasGivenUp());
}
