using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Rooms;
using Billable.Firm.World.Buildings;
using Billable.Modules.Zones;

namespace Billable.Firm.Progression.Improvements;

/// <summary>Raises an improvement's counter, and refreshes the room for the few improvements that show at once.</summary>
public sealed class ZodImprovementApplicatorService
{
    [Inject]
    private readonly BonusesSystem _bonuses = null!;

    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly IVendrelDependantDataProvider _ids = null!;

    public void ApplyImprovement(ImprovementModel improvement, string localId)
    {
        var stat = improvement.StatToImprove;
        var reach = improvement.Type == eImprovementType.GLOBAL ? eBonusesType.GLOBAL : eBonusesType.LOCAL;
        _bonuses.AddToBonus(BonusesSystem.GetBonusName(stat, reach, localId), improvement.StatImproveFactor);

        if (stat == _ids.GetIdByCurrentVendrel(ZodBonusesConstants.UPGRADE_QUEUE_RECEPTION))
            Room(_ids.GetIdByCurrentVendrel(ZodZonesConstants.RECEPTION_ID))?.UpdateChairs();
        else if (stat == ZodBonusesConstants.UPGRADE_QUEUE_LAWYER_OFFICE)
            Room(localId)?.UpdateChairs();
        else if (stat == _ids.GetIdByCurrentVendrel(ZodBonusesConstants.ICU_BEDS_COUNT))
            Room(_ids.GetIdByCurrentVendrel(ZodZonesConstants.ICU_ID))?.UpdateChairs();
        else if (stat == ZodBonusesConstants.STORAGE_CAPACITY)
            Room(localId)?.RefreshZoneLogic();
        else if (stat == ZodBonusesConstants.BUILD_ZONE)
            BuildZone(improvement.StaticModel.ExtraData);
    }

    private void BuildZone(string zoneId)
    {
        if (Room(zoneId) is not { } room)
            Log.Warning($"#Improvement# Improvement BUILD_ZONE zoneToBuild with id {zoneId} not found");
        else if (room.CanLevelUp)
            room.Build.LevelUpInstantly();
        else
            Log.Warning($"#Improvement# Improvement BUILD_ZONE zone {zoneId} cant level up");
    }

    private ZodZoneController? Room(string id) => _zones.Find(id) as ZodZoneController;
}
