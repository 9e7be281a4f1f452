using Billable.Framework.GameData.Items;
using Billable.Framework.GameData.Offers;
using Newtonsoft.Json;

namespace Billable.Firm.LiveOps.Shop;

/// <summary>A pack in the shop.</summary>
public sealed class ZodInAppStaticModel : InAppStaticModel
{
    /// <summary>The end of the text key of the pack's ribbon; empty for none.</summary>
    [JsonProperty("featured")]
    public string Featured { get; init; } = "";

    [JsonProperty("icon")]
    public string Icon { get; init; } = "";

    [JsonProperty("fakePercentDiscount")]
    public int FakePercentDiscount { get; init; }

    [JsonProperty("managers")]
    public string[]? Managers { get; init; }
}

/// <summary>An inventory item; its type is the id of the bonus worker it gives time to.</summary>
public sealed class VendrelItemStaticModel : ItemStaticModel
{
    [JsonProperty("iconName")]
    public string? IconName { get; init; }

    [JsonProperty("timeAmount")]
    public int TimeAmount { get; init; }
}

/// <summary>A sale that the server offers this player.</summary>
public sealed class ZodSaleDynamicModel : SaleDynamicModel
{
    public bool IsActive(int currentTime) => StartTime <= currentTime && currentTime < EndTime;
}

/// <summary>How a sale looks.</summary>
public sealed class ZodSaleInfoStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    /// <summary>Selects one matching set of colours and sprites.</summary>
    [JsonProperty("visualIndex")]
    public int VisualIndex { get; init; }

    [JsonProperty("joinManagers")]
    public bool JoinManagers { get; init; }

    [JsonProperty("managersTitleKey")]
    public string? ManagersTitleKey { get; init; }

    [JsonProperty("localizationKey")]
    public string LocalizationKey { get; init; } = "";

    /// <summary>For the server: the pack, how many seconds old an account must be to get it, and for how many it runs.</summary>
    [JsonProperty("in_app")]
    public string? InApp { get; init; }

    [JsonProperty("start_after")]
    public int StartAfter { get; init; }

    [JsonProperty("duration")]
    public int Duration { get; init; }
}
