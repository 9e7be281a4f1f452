/*
 * Adds to slots the point where a person should walk and a check of the integer type against the
 * enum.
 */
using System.Numerics;
using Billable.Firm.Rooms;
using Billable.Modules.Zones;

namespace Billable.Firm.People.InRooms;

/// <summary>What people ask of slots.</summary>
public static class SlotPlaces
{
    /// <summary>
    /// A remote slot without a remote point falls back to its own position.
    /// </summary>
    public static Vector3 WalkTarget(this ISlotView slot) =>
        slot is BaseSlotView { IsRemote: true, RemotePoint: { } point } ? point.Transform.Position : slot.Position;

    public static bool Is(this SlotController slot, eSlotType type) => slot.Type == (int)type;
}
