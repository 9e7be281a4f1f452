/*
 * Gives derived actions their searches: zones come from the injected zone system, slots from the
 * zone's own Slots. A failed look-up ends in null, which the caller must turn into its own event
 * or default.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.StateMachines;
using Billable.Engine.Timing;

namespace Billable.Modules.Zones;

/// <summary>The look-ups shared by the actions through which behaviours reach zones and their slots.</summary>
public abstract class ZoneStateMachineBaseAction : StateAction
{
    [Inject]
    private readonly Dice _dice = null!;

    [Inject]
    protected IZonesSystem ZonesSystem { get; } = null!;

    protected ZoneController? FindZoneOfType(string zoneType, bool selectRandom) =>
        Choose(ZonesSystem.Find(zone => zone.Model.Template.ZoneType == zoneType), selectRandom);

    /// <summary>Built children only; null when there is no such parent.</summary>
    protected List<ZoneController>? FindChildZones(string parentZoneId, string childType) =>
        ZonesSystem.Find(parentZoneId)?.Hierarchy.Find(child => child.IsBuilt && child.Model.Template.ZoneType == childType);

    /// <summary>
    /// An unknown zone gives null without a word, while a missing slot in a known zone is logged as
    /// well.
    /// </summary>
    protected SlotController? FindSlot(string zoneId, int slotId)
    {
        if (ZonesSystem.Find(zoneId) is not { } zone)
            return null;
        var slot = zone.Slots.FindSlot(slotId);
        if (slot is null)
            Log.Warning(FormattableString.Invariant($"Unable to find slot {slotId} from zone {zoneId}"));
        return slot;
    }

    /// <summary>
    /// Null also when the slot has no dependency, or when no slot of the zone is bound to the view
    /// it depends on.
    /// </summary>
    protected SlotController? FindLinkedSlot(string zoneId, int slotId) => FindSlot(zoneId, slotId)?.DependencySlot;

    /// <summary>
    /// Accepts null so that the result of FindChildZones can be passed straight in.
    /// </summary>
    protected ZoneController? Choose(List<ZoneController>? zones, bool selectRandom) =>
        zones is not { Count: > 0 } ? null
        : selectRandom ? _dice.Pick(zones)
        : zones[0];
}
