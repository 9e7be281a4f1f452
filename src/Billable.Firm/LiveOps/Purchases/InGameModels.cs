using Billable.Framework.GameData.Offers;
using Newtonsoft.Json;

namespace Billable.Firm.LiveOps.Purchases;

/// <summary>An offer that puts an item into the inventory.</summary>
public sealed class VendrelInGameStaticModel : InGameStaticModel
{
    [JsonProperty("item")]
    public string? Item { get; init; }

    [JsonProperty("item_amount")]
    public int ItemAmount { get; init; }
}

/// <summary>Which offer to buy, and where it was bought.</summary>
public sealed record InGameData(string Id, string Context);

/// <summary>How a purchase stands.</summary>
public enum PURCHASE_RESULT
{
    ERROR,
    IN_PROCESS,
    SUCCESS,
    CANCEL,
    PURCHASING_UNAVAILABLE,
}
