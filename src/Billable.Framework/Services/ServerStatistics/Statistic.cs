using Billable.Framework.Core.Views;
using Billable.Framework.GameData.Players;
using Billable.Framework.GameData.Warehouses;

namespace Billable.Framework.Services.ServerStatistics;

/// <summary>The live model of one of the server's counters.</summary>
public sealed class Statistic(StatisticsDynamicModel data) : IModel
{
    public string Id { get; set; } = data.Id;

    public StatisticsDynamicModel Data { get; set; } = data;
}

/// <summary>The live statistics by id.</summary>
public sealed class StatisticsWarehouse : DataWarehouse<Statistic>;
