using Newtonsoft.Json;

namespace Billable.Firm.People.Lawyers.Events;

/// <summary>How many lawyer events a day has had, and when the next may come.</summary>
public sealed class DoctorEventsPersistentModel
{
    [JsonProperty("day")]
    public int Day { get; set; }

    [JsonProperty("dailyEventsAmount")]
    public int DailyEventsAmount { get; set; }

    /// <summary>Server seconds; -1 when a time is still to be drawn.</summary>
    [JsonProperty("nextEventTimestamp")]
    public int NextEventTimestamp { get; set; } = -1;
}
