namespace Billable.Modules.Zones;

/// <summary>Lets a game supply its own slot controllers.</summary>
public interface ISlotControllerFactory
{
    SlotController Create(ZoneController ownerZone, SlotModel model);
}

/// <summary>The game's reactions to its slots.</summary>
public interface ISlotEventsListener
{
    void OnSlotAssigned(SlotController slot);

    void OnSlotFreed(SlotController slot);
}
