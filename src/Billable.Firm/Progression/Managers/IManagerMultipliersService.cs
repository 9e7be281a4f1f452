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
