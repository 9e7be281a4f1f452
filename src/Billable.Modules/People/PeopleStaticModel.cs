using Newtonsoft.Json;

namespace Billable.Modules.People;

/// <summary>The template that people of one sort are made from.</summary>
public class PeopleStaticModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    /// <summary>Selects the view in the pool.</summary>
    [JsonProperty("type")]
    public string Type { get; set; } = "";
}
