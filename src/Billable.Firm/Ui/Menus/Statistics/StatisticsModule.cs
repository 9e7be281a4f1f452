using Billable.Firm.Rooms.Statistics;

namespace Billable.Firm.Ui.Menus.Statistics;

/// <summary>One card of the statistics tab. Only a storage room's has a capacity and a fill percentage.</summary>
public sealed record StatisticsModule(
    string Label,
    string Icon,
    IReadOnlyList<StatModel> Stats,
    string? CapacityAmount = null,
    string? CapacityPercentage = null
);
