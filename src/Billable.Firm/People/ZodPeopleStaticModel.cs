using Billable.Modules.People;
using Newtonsoft.Json;

namespace Billable.Firm.People;

/// <summary>The design of one sort of person.</summary>
public sealed class ZodPeopleStaticModel : PeopleStaticModel
{
    /// <summary>Chooses the model and controller classes; empty for the plain ones.</summary>
    [JsonProperty("controller_type")]
    public string ControllerType { get; init; } = "";

    /// <summary>The one look of all such people; empty when each is given a numbered one.</summary>
    [JsonProperty("visual_suffix")]
    public string VisualSuffix { get; init; } = "";

    [JsonProperty("special_slot_type")]
    public string SpecialSlotType { get; init; } = "";

    /// <summary>Money each game hour, before reductions.</summary>
    [JsonProperty("salary")]
    public int Salary { get; init; }

    [JsonProperty("is_employee")]
    public bool IsEmployee { get; init; }

    [JsonProperty("documents_order")]
    public List<string> DocumentsOrder { get; init; } = [];

    [JsonProperty("procedures_order")]
    public List<string> ProceduresOrder { get; init; } = [];

    [JsonProperty("zone_type_icon")]
    public string ZoneTypeIcon { get; init; } = "";

    [JsonProperty("portrait_type_icon")]
    public string PortraitTypeIcon { get; init; } = "";

    [JsonProperty("portrait_icon_prefix")]
    public string PortraitIconPrefix { get; init; } = "";

    [JsonProperty("hire_cost")]
    public float HireCost { get; init; }

    /// <summary>The id of the building that the template belongs to.</summary>
    [JsonProperty("vendrel_related")]
    public string VendrelRelated { get; init; } = "";
}
