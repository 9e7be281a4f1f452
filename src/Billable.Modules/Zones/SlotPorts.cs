using System.Numerics;

namespace Billable.Modules.Zones;

/// <summary>A slot's place in the world, its kind, and the slot of the same zone that it depends on.</summary>
public interface ISlotView
{
    int Type { get; }

    Vector3 Position { get; }

    Quaternion Rotation { get; }

    ISlotView? SlotDependency { get; }
}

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
