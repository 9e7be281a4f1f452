/*
 * ZoneController fills this record in Save and reads it in Load; the JsonProperty names are the
 * saved format, so changing one orphans stored values.
 */
using Billable.Modules.BuildJobs;
using Newtonsoft.Json;

namespace Billable.Modules.Zones;

/// <summary>A zone's saved record. Games derive from it.</summary>
public class ZoneSaveModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("templateId")]
    public string TemplateId { get; set; } = "";

    [JsonProperty("level")]
    public int Level { get; set; }

    [JsonProperty("buildJob")]
    public BuildJobSaveModel? BuildJob { get; set; }
}
