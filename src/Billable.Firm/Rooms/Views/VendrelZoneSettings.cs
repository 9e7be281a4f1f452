using Billable.Engine.Diagnostics;

namespace Billable.Firm.Rooms.Views;

/// <summary>One look of a station's shelves, and how full they must be to have it.</summary>
public sealed record WarehouseVisualLookData(float MinOccupancy, string LookSuffix);

/// <summary>The looks of the shelves that hold one kind of document, from empty to full.</summary>
public sealed record WarehouseVisualUpgradeData(string ResourceId, IReadOnlyList<WarehouseVisualLookData> VisualLooks);

/// <summary>How a station's shelves look as they fill.</summary>
public sealed class VendrelZoneSettings
{
    private static readonly WarehouseVisualLookData[] UsualLooks =
    [
        new(0, "00"),
        new(0.01f, "01"),
        new(0.4f, "02"),
        new(0.8f, "03"),
    ];

    /// <summary>The kinds of document whose shelves do not fill in the usual steps.</summary>
    public List<WarehouseVisualUpgradeData> VisualUpgrades { get; } = [];

    public string GetWarehouseShelvesLookSufix(string resourceId, float occupancyRatio)
    {
        var looks = VisualUpgrades.Find(entry => entry.ResourceId == resourceId)?.VisualLooks ?? UsualLooks;
        if (looks.LastOrDefault(look => look.MinOccupancy <= occupancyRatio) is { } reached)
            return reached.LookSuffix;
        Log.Error($"Could not found any visual upgrade for occupancy: {occupancyRatio}, will return the first available");
        return looks[0].LookSuffix;
    }
}
