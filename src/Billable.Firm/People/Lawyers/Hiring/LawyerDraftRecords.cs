using Newtonsoft.Json;

namespace Billable.Firm.People.Lawyers.Hiring;

/// <summary>The candidates on offer, and the timers that renew them.</summary>
public sealed class LawyerDraftSystemPersistentModel
{
    [JsonProperty("candidates")]
    public List<LawyerDraftCandidatePersistentModel> Candidates { get; set; } = [];

    [JsonProperty("timeLeft")]
    public float TimeLeft { get; set; }

    [JsonProperty("videosLeft")]
    public int VideosLeft { get; set; }

    [JsonProperty("lastTimestamp")]
    public int LastTimestamp { get; set; }
}

/// <summary>One saved candidate, with the offer that they heard.</summary>
public sealed class LawyerDraftCandidatePersistentModel
{
    [JsonProperty("lawyer")]
    public LawyerPersistentModel Lawyer { get; set; } = new();

    [JsonProperty("offerReceived")]
    public bool OfferReceived { get; set; }

    [JsonProperty("hired")]
    public bool Hired { get; set; }

    [JsonProperty("offerReceivedAmount")]
    public double OfferReceivedAmount { get; set; }
}
