using Billable.Engine.Injection;
using Billable.Firm.Progression.Bonuses;

namespace Billable.Firm.Rooms;

/// <summary>What bonuses add to a room's storage and to its queue.</summary>
public interface IZoneBonusProvider
{
    int GetStorageBonusAmount(string zoneId, string zoneType);

    int GetUpgradeQueueAmount(string zoneId, string zoneType);
}

/// <inheritdoc/>
public sealed class ZodZoneBonusProvider : IZoneBonusProvider
{
    [Inject]
    private readonly ZodBonusesService _bonuses = null!;

    public int GetStorageBonusAmount(string zoneId, string zoneType) =>
        _bonuses.GetTotalStorageCapacityBonusAmount(zoneId, zoneType);

    public int GetUpgradeQueueAmount(string zoneId, string zoneType) => _bonuses.GetUpgradeQueueBonus(zoneId, zoneType);
}
