/*
 * Holds one building's part of the save as plain data, which goes to and from JSON under the names
 * in the attributes. The zones, the timestamp and the summary come from the base class. Nulls are
 * skipped in both directions, so a property that is missing or null in the file keeps the empty
 * object it was created with, and readers need not check for null.
 */
using Billable.Firm.People.Clients;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Staff;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.ReputationUpgrades;
using Billable.Firm.Rooms.Saves;
using Billable.Modules.Cities;
using Billable.Modules.Currencies;
using Newtonsoft.Json;

namespace Billable.Firm.Data.Saves;

/// <summary>Everything that is saved of one building.</summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class VendrelCityPersistentModel : CityPersistentModel<ZodZonePersistentModel>
{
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

    /// <summary>Money that the player has earned, but not taken yet.</summary>
    [JsonProperty("rewards")]
    public double Rewards { get; set; }

    /// <summary>
    /// Filled by VendrelSaveConversorService from the older root when such a save is converted.
    /// </summary>
    [JsonProperty("reputationUpgrades")]
    public ReputationUpgradesPersistentModel ReputationUpgrades { get; set; } = new();
}
