using Billable.Firm.People.Clients;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Staff;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.ReputationUpgrades;
using Billable.Firm.Rooms.Saves;
using Billable.Framework.GameData.Saves;
using Billable.Modules.Currencies;
using Newtonsoft.Json;

namespace Billable.Firm.Data.Saves;

/// <summary>The older save root, from when the firm had one office. It is only read, and converted.</summary>
public sealed class ZodGamePersistentModel : FirmPersistentModelBase
{
    /// <summary>The id under which this format's save service is bound.</summary>
    public const string ServiceId = "old";

    [JsonProperty("zones")]
    public OrderedDictionary<string, ZodZonePersistentModel> Zones { get; set; } = [];

    [JsonProperty("currencies")]
    public OrderedDictionary<string, CurrencySaveModel> Currencies { get; set; } = [];

    [JsonProperty("employees")]
    public EmployeesSystemPersistentModel Employees { get; set; } = new();

    [JsonProperty("clients")]
    public ClientsSystemPersistentModel Clients { get; set; } = new();

    [JsonProperty("investigations")]
    public InvestigationSystemPersistentModel Investigations { get; set; } = new();

    [JsonProperty("lawyers")]
    public LawyersSystemPersistentModel Lawyers { get; set; } = new();

    [JsonProperty("reputationUpgrades")]
    public ReputationUpgradesPersistentModel ReputationUpgrades { get; set; } = new();
}

/// <summary>Gives the older format's save service its empty root.</summary>
public sealed class ZodPersistentModelGeneratorService : IPersistentModelGeneratorService<ZodGamePersistentModel>
{
    public ZodGamePersistentModel CreateNewPersistentModel() => new() { Version = 2, CityLevel = 1 };

    public ZodGamePersistentModel GeneratePersistentModel() =>
        throw new InvalidOperationException("The older format is never written.");
}
