using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Billable.Firm.Data.Design;

/// <summary>
/// What the server keeps about one skill, as it was sent. The firm's own skills live in the save. The game does not use it.
/// </summary>
public sealed class SkillDynamicModel
{
    [JsonExtensionData]
    public Dictionary<string, JToken> Members { get; } = [];
}
