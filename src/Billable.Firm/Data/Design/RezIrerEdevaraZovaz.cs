/*
 * Adds the firm's skills and claimed special-case prizes to the player data that the server sends,
 * with lookups over these and over the inherited sales and items.
 */
using Billable.Firm.LiveOps.Shop;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Items;
using Newtonsoft.Json;

namespace Billable.Firm.Data.Design;

/// <summary>What the server keeps about the player's firm.</summary>
public sealed class RezIrerEdevaraZovaz : GameDynamicModel<ZodSaleDynamicModel>
{
    /// <summary>
    /// Replace makes each reply that has this key supply a new dictionary, so skills it leaves out
    /// disappear; this needs the setter.
    /// </summary>
    [JsonProperty(
        "premiumResearches",
        NullValueHandling = NullValueHandling.Ignore,
        ObjectCreationHandling = ObjectCreationHandling.Replace
    )]
    public OrderedDictionary<string, SkillDynamicModel> Skills { get; private set; } = [];

    /// <summary>
    /// Has no setter, so the JSON reader fills this instance.
    /// </summary>
    [JsonProperty("special_cases", NullValueHandling = NullValueHandling.Ignore)]
    private OrderedDictionary<string, List<int>> SpecialCasePrizesClaimed { get; } = [];

    public bool IsSpecialCasePrizeClaimed(string specialCaseId, int prizePosition) =>
        SpecialCasePrizesClaimed.TryGetValue(specialCaseId, out var claimed) && claimed.Contains(prizePosition);

    public ZodSaleDynamicModel? GetZodSale(string saleId) => Sales.Find(saleId) as ZodSaleDynamicModel;

    /// <summary>
    /// Used-up records are passed over, so a later one of the same template can still be found.
    /// </summary>
    public ItemDynamicModel? GetItemByTemplateId(string id) =>
        Items.Records.FirstOrDefault(item => item.TemplateId == id && item.Quantity > 0);
}
