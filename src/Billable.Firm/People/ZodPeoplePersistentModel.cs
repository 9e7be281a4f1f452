/*
 * Holds the common saved state that ZodPeopleController writes and reads back; gender is left out
 * because loading finds it from the look.
 */
using Newtonsoft.Json;

namespace Billable.Firm.People;

/// <summary>What is saved of every person.</summary>
public class ZodPeoplePersistentModel
{
    [JsonProperty("staticId")]
    public string StaticId { get; set; } = "";

    /// <summary>
    /// LoadPersistentData turns null into an empty string.
    /// </summary>
    [JsonProperty("associatedZoneId")]
    public string? AssociatedZoneId { get; set; }

    [JsonProperty("visualId")]
    public int VisualId { get; set; }

    [JsonProperty("nameId")]
    public int NameId { get; set; }
}
