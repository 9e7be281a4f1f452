using Billable.Firm.Progression.Improvements;
using Billable.Modules.Zones;
using Newtonsoft.Json;

namespace Billable.Firm.Rooms.Saves;

/// <summary>What every room saves. Kinds of room derive their own records from it.</summary>
public class ZodZonePersistentModel : ZoneSaveModel
{
    [JsonProperty("storage")]
    public ZoneStoragePersistentModel Storage { get; set; } = new();
}

/// <summary>The record of a room with improvements.</summary>
public class ImprovementZonePersistentModel : ZodZonePersistentModel
{
    [JsonProperty("improvements")]
    public ImprovementTierPersistentModel Improvements { get; set; } = new();
}

/// <summary>A room's documents by kind.</summary>
public sealed class ZoneStoragePersistentModel
{
    [JsonProperty("storedElements")]
    public OrderedDictionary<string, int> StoredElements { get; set; } = [];
}
