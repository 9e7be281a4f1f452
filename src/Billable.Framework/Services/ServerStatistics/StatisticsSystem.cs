/*
 * Reads and raises the player's counters by id. Each lookup ends in Find, which prefers the record
 * held by the warehouse and falls back to the dynamic model. When neither has the id, reads answer
 * with the caller's default, while AddProgress throws.
 */
using Billable.Framework.GameData;
using Billable.Framework.GameData.Players;
using Billable.Framework.GameData.Warehouses;

namespace Billable.Framework.Services.ServerStatistics;

/// <summary>Finds a counter among the live statistics, or else in the player's server state.</summary>
public sealed class StatisticsSystem(IWarehouse<Statistic> warehouse, IGameDynamicModel dynamicModel) : IStatisticsProvider
{
    public void AddProgress(string statisticId, int amount)
    {
        var record =
            Find(statisticId)
            ?? throw new ArgumentException(
                $"No statistic found with id {statisticId}. "
                    + "Make sure it's being created by the server and loaded in the game dynamic model during login/register."
            );
        record.IntValue += Math.Max(amount, 0);
    }

    public int GetProgressValue(string statisticId, int defaultValue) => Find(statisticId)?.IntValue ?? defaultValue;

    public string? GetProgressValueAsString(string statisticId, string? defaultValue) =>
        GetProgressMessage(statisticId, defaultValue);

    /// <summary>
    /// The default stands in only for a missing record; a record whose StringValue is null still
    /// yields null.
    /// </summary>
    public string? GetProgressMessage(string statisticId, string? defaultValue) =>
        Find(statisticId) is { } record ? record.StringValue : defaultValue;

    private StatisticsDynamicModel? Find(string id) => warehouse.Find(id)?.Data ?? dynamicModel.GetStatistic(id);
}
