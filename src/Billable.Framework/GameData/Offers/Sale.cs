using Billable.Framework.Core.Views;
using Newtonsoft.Json;

namespace Billable.Framework.GameData.Offers;

/// <summary>A pack that the server offers this player for a limited time.</summary>
public class SaleDynamicModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("in_app")]
    public string? InApp { get; set; }

    [JsonProperty("start_time")]
    public int StartTime { get; set; }

    [JsonProperty("end_time")]
    public int EndTime { get; set; }

    [JsonProperty("sale_description")]
    public string? SaleDescription { get; set; }
}

/// <summary>A sale's record joined with its pack. It needs <see cref="AssociateWith"/> before any other use.</summary>
public interface ISale : IModel
{
    SaleDynamicModel Data { get; }

    string? InAppId { get; }

    /// <summary>Set when the sales warehouse resolves the sale.</summary>
    InAppStaticModel? InApp { get; set; }

    int StartTime { get; }

    int EndTime { get; }

    float Price { get; }

    void AssociateWith(SaleDynamicModel data);

    bool IsWarehouseFilled(string resourceName);
}

/// <inheritdoc/>
public class Sale : ISale
{
    public SaleDynamicModel Data { get; private set; } = null!;

    public string Id
    {
        get => Data.Id;
        set => Data.Id = value;
    }

    public string? InAppId => Data.InApp;

    public InAppStaticModel? InApp { get; set; }

    public int StartTime => Data.StartTime;

    public int EndTime => Data.EndTime;

    public float Price => Pack.Pseudoprice;

    private InAppStaticModel Pack => InApp ?? throw new InvalidOperationException($"The sale {Id} has no pack yet.");

    public void AssociateWith(SaleDynamicModel data) => Data = data;

    public bool IsWarehouseFilled(string resourceName) => Pack.IsWarehouseFilled(resourceName);
}
