/*
 * Describes one entry of the design table of spins as a plain JSON record, fixed once it is built
 * and with no checks of its own.
 */
using Newtonsoft.Json;

namespace Billable.Framework.GameData.Gacha;

/// <summary>A draw from <see cref="Gacha"/> that costs <see cref="Amount"/> of <see cref="Resource"/>.</summary>
public class GachaSpinStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("active")]
    public bool Active { get; init; }

    [JsonProperty("show_timer")]
    public bool ShowTimer { get; init; }

    [JsonProperty("store_location")]
    public string? StoreLocation { get; init; }

    [JsonProperty("store_highlighted")]
    public bool StoreHighlighted { get; init; }

    /// <summary>
    /// Both dates fall back to the Unix epoch when the JSON leaves them out, so an entry with no
    /// period has an equal start and end, not nulls.
    /// </summary>
    [JsonProperty("start_date")]
    public DateTime StartDate { get; init; } = DateTime.UnixEpoch;

    [JsonProperty("end_date")]
    public DateTime EndDate { get; init; } = DateTime.UnixEpoch;

    [JsonProperty("free_every_minutes")]
    public int FreeEveryMinutes { get; init; }

    [JsonProperty("gacha")]
    public string? Gacha { get; init; }

    [JsonProperty("resource")]
    public string? Resource { get; init; }

    [JsonProperty("amount")]
    public int Amount { get; init; }
}
