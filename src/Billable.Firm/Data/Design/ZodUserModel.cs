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

    [JsonProperty("seasonFreePrizeIndex")]
    public string? SeasonFreePrizeList { get; set; } = "";

    [JsonProperty("seasonPremiumPrizeIndex")]
    public string? SeasonPremiumPrizeList { get; set; } = "";

    [JsonIgnore]
    public List<int> SeasonClaimedFreePrizes => ParsePositions(SeasonFreePrizeList);

    [JsonIgnore]
    public List<int> SeasonClaimedPremiumPrizes => ParsePositions(SeasonPremiumPrizeList);

    [JsonIgnore]
    public bool SeasonPremiumPassPurchased { get; set; }

    [JsonIgnore]
    public List<string> LawyerExchangeIds { get; private set; } = [];

    [JsonProperty("free_spins")]
    private string? FreeSpinsText
    {
        set => JsonConvert.PopulateObject(string.IsNullOrEmpty(value) ? "{}" : value, FreeSpins);
    }

    [JsonProperty("seasonPremiumPurchased")]
    private int SeasonPremiumPurchased
    {
        set => SeasonPremiumPassPurchased = value == 1;
    }

    [JsonProperty("teacher_ids")]
    private string? TeacherIds
    {
        set => LawyerExchangeIds = [.. value?.Split(',') ?? []];
    }

    private static List<int> ParsePositions(string? text) => JsonConvert.DeserializeObject<List<int>>(text ?? "") ?? [];
}
