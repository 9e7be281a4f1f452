/*
 * Answers how much bonuses add to a room's storage and queue by passing the zone's id and type
 * straight to the bonuses service, and stores nothing, so callers get that service's current
 * answer.
 */
using Billable.Firm.Progression.Bonuses;

namespace Billable.Firm.Rooms;

/// <summary>What bonuses add to a room's storage and to its queue.</summary>
public interface IZoneBonusProvider
{
    int GetStorageBonusAmount(string zoneId, string zoneType);

    int GetUpgradeQueueAmount(string zoneId, string zoneType);
}

/// <inheritdoc/>
public sealed class ZodZoneBonusProvider(ZodBonusesService bonuses) : IZoneBonusProvider
{
    public int GetStorageBonusAmount(string zoneId, string zoneType) =>
        bonuses.GetTotalStorageCapacityBonusAmount(zoneId, zoneType);

    public int GetUpgradeQueueAmount(string zoneId, string zoneType) => bonuses.GetUpgradeQueueBonus(zoneId, zoneType);
}
