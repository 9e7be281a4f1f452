/*
 * Couples a builder team's state to its crew on screen. A team is busy exactly while WorkingZone
 * is set: GoWork sets it and places the crew on the room's free builder slots, and Rest clears it
 * and hides them.
 */
using Billable.Firm.Rooms;
using Billable.Modules.Zones;

namespace Billable.Firm.Progression.Builders;

/// <summary>One builder team, idle or at work on one room.</summary>
public sealed class BuilderController(BuilderView view)
{
    public BuilderView View => view;

    public ZoneController? WorkingZone { get; private set; }

    public bool IsBusy => WorkingZone is not null;

    public bool GoWork(ZoneController zone)
    {
        if (IsBusy)
            return false;
        WorkingZone = zone;
        zone.Slots.RefreshSlots();
        view.ShowOnSlots(zone.Slots.FindSlots(slot => slot.Type == (int)eSlotType.Builder && slot.IsFree));
        return true;
    }

    public bool Rest()
    {
        // Harmless on an idle team: the crew is hidden again and the result is false.
        view.Hide();
        var wasBusy = IsBusy;
        WorkingZone = null;
        return wasBusy;
    }
}
