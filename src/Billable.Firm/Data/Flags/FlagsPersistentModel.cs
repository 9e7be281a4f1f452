using Newtonsoft.Json;

namespace Billable.Firm.Data.Flags;

/// <summary>The saved flags, by context and then by id.</summary>
public sealed class FlagsPersistentModel
{
    [JsonProperty("flags")]
    public OrderedDictionary<string, OrderedDictionary<string, bool>> Flags { get; init; } = [];
}
