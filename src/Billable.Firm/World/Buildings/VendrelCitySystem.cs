using Billable.Engine.Injection;
using Billable.Firm.Rooms;
using Billable.Modules.Cities;
using Billable.Modules.Zones;

namespace Billable.Firm.World.Buildings;

/// <summary>The firm's office buildings, and how far each has come.</summary>
public sealed class VendrelCitySystem : CitySystem
{
    [Inject]
    private readonly ICitySystemPersistentService _saved = null!;

    [Inject]
    private readonly IZonesSystem _zones = null!;

    /// <summary>During travel, the destination.</summary>
    public string CurrentCityId => _saved.CurrentVendrelId;

    public bool HasVendrelBeenVisited(string id) => _saved.VisitedVendrels.Contains(id);

    /// <summary>As of that building's last save.</summary>
    public float GetCityProgress(string id) => _saved.GetVendrelProgress(id);

    /// <summary>The mean progress of the loaded building's lasting rooms; null when it has none.</summary>
    public float? MeasureProgress() =>
        _zones.Find<ZodZoneController>(static zone => !zone.IsTemporary).Average(static zone => (float?)zone.ZoneProgress);

    public float GenerateProgressPersistentData(string cityId, bool force) =>
        force || cityId == CurrentCityId ? MeasureProgress() ?? 0 : GetCityProgress(cityId);

    public CitySummaryPersistentModel GenerateSummaryPersistentData(string cityId, bool force) =>
        new() { TotalProgress = GenerateProgressPersistentData(cityId, force) };
}
