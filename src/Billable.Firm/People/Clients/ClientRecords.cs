using Billable.Firm.Rooms.Offices.Procedures;
using Newtonsoft.Json;

namespace Billable.Firm.People.Clients;

/// <summary>What is saved of a client.</summary>
public sealed class ClientPersistentModel : ZodPeoplePersistentModel
{
    /// <summary>Read only from saves that have no <see cref="ProcedureTypeString"/>.</summary>
    [JsonProperty("procedureType")]
    public eProcedureType ProcedureType { get; set; }

    [JsonProperty("procedureTypeString")]
    public string? ProcedureTypeString { get; set; }

    [JsonProperty("beingProcessed")]
    public bool BeingProcessed { get; set; }

    [JsonProperty("isEventClient")]
    public bool IsEventClient { get; set; }

    /// <summary>Saves without it are from the time of the first season.</summary>
    [JsonProperty("seasonId")]
    public string? SeasonId { get; set; } = "SEASON_01";

    [JsonProperty("processState")]
    public eClientProcessState ProcessState { get; set; }
}

/// <summary>What is saved of a building's clients.</summary>
public sealed class ClientsSystemPersistentModel
{
    [JsonProperty("clients")]
    public List<ClientPersistentModel> Clients { get; set; } = [];
}
