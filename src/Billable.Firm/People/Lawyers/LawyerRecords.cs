/*
 * Defines the JSON in which a building's lawyers and draft are saved. LawyerController fills and
 * reads the single record, LawyersSystem the whole. Existing saves are read by the names in the
 * attributes, so those must stay when a property is renamed.
 */
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Firm.People.Staff;
using Billable.Modules.TimedJobs;
using Newtonsoft.Json;

namespace Billable.Firm.People.Lawyers;

/// <summary>A saved lawyer, hired or still a candidate.</summary>
public sealed class LawyerPersistentModel : EmployeePersistentModel
{
    [JsonProperty("baseSalary")]
    public float BaseSalary { get; set; }

    /// <summary>
    /// Null when no job was running; the lawyer is then seated as if newly assigned.
    /// </summary>
    [JsonProperty("job")]
    public TimedJobSaveModel? Job { get; set; }

    [JsonProperty("attributes")]
    public List<AttributePersistentModel> Attributes { get; set; } = [];

    [JsonProperty("exchangeId")]
    public string? ExchangeId { get; set; }

    [JsonProperty("season")]
    public string? Season { get; set; }

    /// <summary>
    /// When null, the lawyer keeps the id generated at creation.
    /// </summary>
    [JsonProperty("uniqueId")]
    public string? UniqueId { get; set; }

    [JsonProperty("greedy")]
    public bool Greedy { get; set; }

    [JsonProperty("state")]
    public eLawyerHappinessState State { get; set; }
}

/// <summary>One building's roster and draft.</summary>
public sealed class LawyersSystemPersistentModel
{
    [JsonProperty("hiredLawyers")]
    public List<LawyerPersistentModel> HiredLawyers { get; set; } = [];

    [JsonProperty("lawyerDraft")]
    public LawyerDraftSystemPersistentModel LawyerDraft { get; set; } = new();
}
