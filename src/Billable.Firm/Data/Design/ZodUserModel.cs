/*
 * Extends the account with free spins, season prizes and lawyer exchanges. Several of these arrive
 * as text or as a number, so private properties with only a setter take the raw value and convert
 * it into the public member, which is itself hidden from the JSON.
 */
using Billable.Framework.GameData.Users;
using Newtonsoft.Json;

namespace Billable.Firm.Data.Design;

/// <summary>The player's account, with the firm's own members.</summary>
public sealed class ZodUserModel : UserModel
{
    /// <summary>By spin id, the server time at which that spin is free again.</summary>
    [JsonIgnore]
    public OrderedDictionary<string, int> FreeSpins { get; } = [];

    [JsonProperty("currentSeasonId")]
    public string? CurrentSeasonId { get; set; }

    /// <summary>The places in the track of <see cref="CurrentSeasonId"/>.</summary>
    [JsonIgnore]
    public List<int> SeasonClaimedFreePrizes { get; private set; } = [];

    /// <inheritdoc cref="SeasonClaimedFreePrizes"/>
    [JsonIgnore]
    public List<int> SeasonClaimedPremiumPrizes { get; private set; } = [];

    [JsonIgnore]
    public bool SeasonPremiumPassPurchased { get; set; }

    [JsonIgnore]
    public List<string> LawyerExchangeIds { get; private set; } = [];

    /// <summary>
    /// The text is itself a JSON object. It is merged into FreeSpins, so spins it doesn't name keep
    /// their time; null or empty text counts as an object without members and changes nothing.
    /// </summary>
    [JsonProperty("free_spins")]
    private string? FreeSpinsText
    {
        set => JsonConvert.PopulateObject(string.IsNullOrEmpty(value) ? "{}" : value, FreeSpins);
    }

    [JsonProperty("seasonFreePrizeIndex")]
    private string? SeasonFreePrizeList
    {
        set => SeasonClaimedFreePrizes = ParsePositions(value);
    }

    [JsonProperty("seasonPremiumPrizeIndex")]
    private string? SeasonPremiumPrizeList
    {
        set => SeasonClaimedPremiumPrizes = ParsePositions(value);
    }

    /// <summary>
    /// Only 1 means purchased; any other number reads as false.
    /// </summary>
    [JsonProperty("seasonPremiumPurchased")]
    private int SeasonPremiumPurchased
    {
        set => SeasonPremiumPassPurchased = value == 1;
    }

    /// <summary>
    /// A comma-separated list: "3,7" gives the ids "3" and "7", and null gives an empty list.
    /// </summary>
    [JsonProperty("teacher_ids")]
    private string? TeacherIds
    {
        set => LawyerExchangeIds = [.. value?.Split(',') ?? []];
    }

    /// <summary>
    /// The text "[0,2]" gives 0 and 2. Null or empty text deserialises to null, which becomes an
    /// empty list.
    /// </summary>
    private static List<int> ParsePositions(string? text) => JsonConvert.DeserializeObject<List<int>>(text ?? "") ?? [];
}
