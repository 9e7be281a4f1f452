using Billable.Engine.Diagnostics;

namespace Billable.Firm.Rooms.Views;

/// <summary>One look of a station's shelves, and how full they must be to have it.</summary>
public sealed record WarehouseVisualLookData(float MinOccupancy, string LookSuffix);

/// <summary>How a station's shelves look as they fill. Every kind of document fills them alike.</summary>
public sealed class VendrelZoneSettings
{
    /// <summary>From empty to full.</summary>
    public IReadOnlyList<WarehouseVisualLookData> VisualLooks { get; init; } =
    [new(0, "00"), new(0.01f, "01"), new(0.4f, "02"), new(0.8f, "03")];

    public string GetWarehouseShelvesLookSufix(float occupancyRatio)
    {
        if (VisualLooks.LastOrDefault(look => look.MinOccupancy <= occupancyRatio) is { } reached)
            return reached.LookSuffix;
        Log.Error($"Could not found any visual upgrade for occupancy: {occupancyRatio}, will return the first available");
        return VisualLooks[0].LookSuffix;
    }
}
