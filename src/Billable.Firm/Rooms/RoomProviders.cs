/*
 * Adapts design data, currencies and bonuses to the small interfaces through which rooms ask for
 * templates, money, extra capacity and job lengths; each class only forwards the call and stores
 * no result, so an answer is as fresh as the service behind it.
 */
using Billable.Engine.Injection;
using Billable.Firm.Core.Currencies;
using Billable.Firm.Core.GameData;
using Billable.Firm.Progression.Bonuses;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms;

/// <summary>Finds room templates in the design data.</summary>
public sealed class ZodZoneStaticModelsService(RuvAdevOzorudOvezo design) : IZoneStaticModelsService
{
    public ZoneStaticModel? FindZoneStaticModel(string id) => design.GetZone(id);
}

/// <inheritdoc/>
public sealed class ZodZoneCurrencyProvider : IZoneCurrencyProvider
{
    [Inject] private readonly ICurrencyService _currencies = null!;

    public double GetMoney() => _currencies.MoneyController.GetAmount();
}

/// <inheritdoc/>
public sealed class ZodZoneBonusProvider : IZoneBonusProvider
{
    [Inject] private readonly ZodBonusesService _bonuses = null!;

    public int GetStorageBonusAmount(string zoneId, string zoneType) =>
        _bonuses.GetTotalStorageCapacityBonusAmount(zoneId, zoneType);

    public int GetUpgradeQueueAmount(string zoneId, string zoneType) => _bonuses.GetUpgradeQueueBonus(zoneId, zoneType);
}

/// <summary>Leaves the length of a job to its room.</summary>
public sealed class ZodZonesTimedJobDurationProvider : ITimedJobDurationProvider
{
    /// <summary>
    /// The job type is ignored. A zone that does not implement IZodJobDurationZone gets 0 seconds.
    /// For a reception booth this call can spend a skill, so it is more than a query.
    /// </summary>
    public float GetJobDuration(ZoneController zone, int type) => (zone as IZodJobDurationZone)?.GetJobDuration() ?? 0;
}
