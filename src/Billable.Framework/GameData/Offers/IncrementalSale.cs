/*
 * Holds an offer's record as read from JSON, and a live object that reads through to it. An
 * IncrementalSale is created empty, AssociateWith hands it a record, and from then on its values
 * come straight from that record, so a change to the record shows at once. No price is worked out
 * here: base price, multiplier and purchase count are passed on as they came.
 */
using Billable.Framework.Core.Views;
using Newtonsoft.Json;

namespace Billable.Framework.GameData.Offers;

/// <summary>An offer whose price grows with each purchase.</summary>
public class IncrementalSaleDynamicModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("prize")]
    public string? Prize { get; set; }

    [JsonProperty("type")]
    public string? Type { get; set; }

    [JsonProperty("amount")]
    public int Amount { get; set; }

    [JsonProperty("limit")]
    public int Limit { get; set; }

    [JsonProperty("resource")]
    public string? Resource { get; set; }

    [JsonProperty("base_price")]
    public int BasePrice { get; set; }

    [JsonProperty("by_purchase_multiplier")]
    public int ByPurchaseMultiplier { get; set; }

    [JsonProperty("times_purchased")]
    public int TimesPurchased { get; set; }

    [JsonProperty("end_time")]
    public int EndTime { get; set; }
}

/// <summary>The live view of an incremental sale. It needs <see cref="AssociateWith"/> before any other use.</summary>
public interface IIncrementalSale : IModel
{
    IncrementalSaleDynamicModel Data { get; }

    /// <summary>
    /// This member and those like it below are defaults of the interface: a variable of type
    /// IncrementalSale does not have them, so read them through IIncrementalSale.
    /// </summary>
    string? Prize => Data.Prize;

    string? Type => Data.Type;

    int Amount => Data.Amount;

    int Limit => Data.Limit;

    string? Resource => Data.Resource;

    int BasePrice => Data.BasePrice;

    int Multiplier => Data.ByPurchaseMultiplier;

    int TimesPurchased => Data.TimesPurchased;

    int EndTime => Data.EndTime;

    void AssociateWith(IncrementalSaleDynamicModel data);
}

/// <inheritdoc/>
public class IncrementalSale : IIncrementalSale
{
    public IncrementalSaleDynamicModel Data { get; private set; } = null!;

    public string Id
    {
        get => Data.Id;
        set => Data.Id = value;
    }

    public void AssociateWith(IncrementalSaleDynamicModel data) => Data = data;
}
