using Billable.Framework.GameData.Items;
using Billable.Framework.GameData.Offers;
using Newtonsoft.Json;

namespace Billable.Firm.LiveOps.Shop;

/// <summary>A pack in the shop.</summary>
// TODO: the members that only the shop reads.
public sealed class ZodInAppStaticModel : InAppStaticModel
{
    [JsonProperty("managers")] public string[]? Managers { get; init; }
}

/// <summary>An inventory item; its type is the id of the bonus worker it gives time to.</summary>
public sealed class VendrelItemStaticModel : ItemStaticModel
{
    [JsonProperty("timeAmount")] public int TimeAmount { get; init; }
}

/// <summary>A sale that the server offers this player.</summary>
public sealed class ZodSaleDynamicModel : SaleDynamicModel
{
    public bool IsActive(int currentTime) => StartTime <= currentTime && currentTime < EndTime;
}

/// <summary>How a sale looks.</summary>
// TODO: its look and its texts.
public sealed class ZodSaleInfoStaticModel;
