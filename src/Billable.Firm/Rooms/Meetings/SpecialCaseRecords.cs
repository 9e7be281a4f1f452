using Billable.Firm.People;
using Newtonsoft.Json;

namespace Billable.Firm.Rooms.Meetings;

/// <summary>Names a saved case's definition.</summary>
public sealed class CasePersistentModel
{
    [JsonProperty("staticId")]
    public string StaticId { get; set; } = "";
}

/// <summary>A saved case with its client.</summary>
public sealed class ZodCasePersistentModel
{
    [JsonProperty("caseData")]
    public CasePersistentModel CaseData { get; set; } = new();

    [JsonProperty("peopleData")]
    public ZodPeoplePersistentModel PeopleData { get; set; } = new();
}

/// <summary>A room's special case, if it has one.</summary>
public sealed class ZoneSpecialCasePersistentModel
{
    [JsonProperty("assignedCase")]
    public ZodCasePersistentModel? AssignedCase { get; set; }
}
