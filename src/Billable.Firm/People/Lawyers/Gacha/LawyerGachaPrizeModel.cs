/*
 * Adds an exchange id to a gacha prize and exposes its inherited Json text as a draft prefix,
 * empty when null.
 */
using Billable.Framework.GameData.Gacha;
using Newtonsoft.Json;

namespace Billable.Firm.People.Lawyers.Gacha;

/// <summary>A lawyer won from a spin.</summary>
public sealed class LawyerGachaPrizeModel : GachaPrizesModel
{
    [JsonProperty("exchangeId")]
    public string? ExchangeId { get; set; }

    [JsonIgnore]
    public string DraftPrefix => Json ?? "";
}
