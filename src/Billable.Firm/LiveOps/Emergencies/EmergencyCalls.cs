using Billable.Framework.Server;
using Newtonsoft.Json;

namespace Billable.Firm.LiveOps.Emergencies;

/// <summary>Has the server draw the gems of the next emergency, and hold them on a ticket.</summary>
public sealed class CallEmergencyReserveGems() : CallSessionBinded("/User/DroneKill")
{
    [JsonProperty("prizeGems")]
    public float PrizeGems { get; private set; }
}

/// <summary>Claims the ticket's gems; the reply brings the new balance.</summary>
public sealed class CallEmergencyClaimGems() : CallPlayerState("/User/DroneClaim");
