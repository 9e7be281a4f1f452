/*
 * Adds one level's worth of an improvement to its bonus counter, then picks by stat name the room
 * that must react at once. The counter is raised first, before any room is refreshed. Stats
 * outside the chain change only the counter.
 */
using Billable.Engine.Diagnostics;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Rooms;
using Billable.Firm.World.Buildings;
using Billable.Modules.Zones;

namespace Billable.Firm.Progression.Improvements;

/// <summary>Raises an improvement's counter, and refreshes the room for the few improvements that show at once.</summary>
public sealed class ZodImprovementApplicatorService(BonusesSystem bonuses, IZonesSystem zones, IVendrelDependantDataProvider ids)
{
    public void ApplyImprovement(ImprovementModel improvement, string localId)
    {
        var stat = improvement.StatToImprove;
        var reach = improvement.Type == eImprovementType.GLOBAL ? eBonusesType.GLOBAL : eBonusesType.LOCAL;
        // Adds the factor of a single level, so it must run once per level bought: three levels at
        // 0.1 add 0.3.
        bonuses.AddToBonus(BonusesSystem.GetBonusName(stat, reach, localId), improvement.StatImproveFactor);

        // Reception and ICU stats refresh the room with that fixed id, wherever the improvement
        // was bought; the lawyer office and storage stats refresh the room that owns it.
        if (stat == ids.GetIdByCurrentVendrel(ZodBonusesConstants.UPGRADE_QUEUE_RECEPTION))
            Room(ids.GetIdByCurrentVendrel(ZodZonesConstants.RECEPTION_ID))?.UpdateChairs();
        else if (stat == ZodBonusesConstants.UPGRADE_QUEUE_LAWYER_OFFICE)
            Room(localId)?.UpdateChairs();
        else if (stat == ids.GetIdByCurrentVendrel(ZodBonusesConstants.ICU_BEDS_COUNT))
            Room(ids.GetIdByCurrentVendrel(ZodZonesConstants.ICU_ID))?.UpdateChairs();
        else if (stat == ZodBonusesConstants.STORAGE_CAPACITY)
            Room(localId)?.RefreshZoneLogic();
        else if (stat == ZodBonusesConstants.BUILD_ZONE)
            BuildZone(improvement.StaticModel.ExtraData);
    }

    /// <summary>
    /// A missing room, or one that cannot level up, is only logged: the counter raised before stays
    /// raised.
    /// </summary>
    private void BuildZone(string zoneId)
    {
        if (Room(zoneId) is not { } room)
            Log.Warning($"#Improvement# Improvement BUILD_ZONE zoneToBuild with id {zoneId} not found");
        else if (room.CanLevelUp)
            room.Build.LevelUpInstantly();
        else
            Log.Warning($"#Improvement# Improvement BUILD_ZONE zone {zoneId} cant level up");
    }

    /// <summary>
    /// Null when no room has the id or it is of another type; the refreshes above then do nothing.
    /// </summary>
    private ZodZoneController? Room(string id) => zones.Find(id) as ZodZoneController;
}
