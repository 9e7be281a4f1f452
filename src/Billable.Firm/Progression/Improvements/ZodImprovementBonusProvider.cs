/*
 * Turns the research discount for a room's zone type into a price factor: a discount of 0.2 gives
 * 0.8, and an id without a matching room gives 1.
 */
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Rooms;
using Billable.Modules.Zones;

namespace Billable.Firm.Progression.Improvements;

/// <summary>What research takes off the price of a room's improvements.</summary>
public sealed class ZodImprovementBonusProvider(IZonesSystem zones, ZodBonusesService bonuses)
{
    public float GetImprovementCostMultiplier(string localId) =>
        zones.Find(localId) is ZodZoneController room
            ? 1 - bonuses.GetInvestigationOfficeImprovementDiscount(room.Model.Template.ZoneType)
            : 1;
}
