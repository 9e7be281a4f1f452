/*
 * Turns manager bonuses into figures by asking IManagerService for the sum of one bonus type.
 * Owned adds up the hired managers and Defined every manager in the design, so a maximum is what
 * hiring them all would give. Nothing is cached, so a hire counts from the next call. A multiplier
 * is the bare sum, without 1 added, and is 0 when no manager has the type.
 */
using Billable.Engine.Injection;
using Billable.Framework.Core.Utilities;

namespace Billable.Firm.Progression.Managers;

/// <summary>What managers add, by kind: "total" counts those owned, and "max" all that exist.</summary>
public interface IManagerMultipliersService
{
    float GetTotalClueSpeedMultiplier();

    float GetTotalClueProfitsMultiplier();

    float GetTotalCaseProfitsMultiplier();

    int GetTotalExtraOfflineTime();

    int GetMaxExtraOfflineTime();

    float GetMaxProfitsMultiplier();

    int GetMaxProfitsPercent();

    float GetTotalProfitsMultiplier();

    int GetTotalProfitsPercent();

    float GetTotalCapacityMultiplier();

    float GetTotalSeasonPointsMultiplier();
}

/// <inheritdoc/>
public sealed class ManagerMultipliersService : IManagerMultipliersService
{
    [Inject]
    private readonly IManagerService _managers = null!;

    public float GetTotalClueSpeedMultiplier() => Owned(ManagersService.CLUE_SPEED);

    public float GetTotalClueProfitsMultiplier() => Owned(ManagersService.CLUE_PROFITS);

    public float GetMaxClueProfitsMultiplier() => Defined(ManagersService.CLUE_PROFITS);

    public float GetTotalCaseProfitsMultiplier() => Owned(ManagersService.CASE_PROFITS);

    /// <summary>
    /// The cast applies to the hours before they are multiplied, so part hours are dropped: 2.5
    /// hours become 2, which gives 7200 seconds.
    /// </summary>
    public int GetTotalExtraOfflineTime() => (int)Owned(ManagersService.OFFLINE_TYPE) * TimeUtils.SECONDS_IN_HOUR;

    public int GetMaxExtraOfflineTime() => (int)Defined(ManagersService.OFFLINE_TYPE) * TimeUtils.SECONDS_IN_HOUR;

    public float GetMaxProfitsMultiplier() => Defined(ManagersService.PROFITS_TYPE);

    /// <summary>
    /// Here the cast comes after the multiplication and cuts off the fraction: 0.125 becomes 12.5
    /// and then 12.
    /// </summary>
    public int GetMaxProfitsPercent() => (int)(GetMaxProfitsMultiplier() * 100);

    public float GetTotalProfitsMultiplier() => Owned(ManagersService.PROFITS_TYPE);

    public int GetTotalProfitsPercent() => (int)(GetTotalProfitsMultiplier() * 100);

    public float GetTotalCapacityMultiplier() => Owned(ManagersService.CAPACITY_TYPE);

    public float GetTotalSeasonPointsMultiplier() => Owned(ManagersService.SEASON_POINTS_TYPE);

    private float Owned(string type) => _managers.GetUnlockedManagerBonusByType(type);

    private float Defined(string type) => _managers.GetManagerMaxBonusByType(type);
}
