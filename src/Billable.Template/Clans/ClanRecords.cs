/*
 * Holds one clan as Json.NET reads it from the server's JSON, with defaults for fields that are
 * absent.
 */
using Billable.Framework.GameData.Social;
using Newtonsoft.Json;
using static Newtonsoft.Json.ObjectCreationHandling;

namespace Billable.Templates.Clans;

/// <summary>A clan, as the server sends it.</summary>
public class ClanDynamicModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("name")]
    public string? Name { get; set; }

    [JsonProperty("description")]
    public string? Description { get; set; }

    [JsonProperty("leaderId")]
    public string? LeaderId { get; set; }

    /// <summary>
    /// Replace makes a new dictionary for each payload; without it, Json.NET would add to the old
    /// one and members who left would remain.
    /// </summary>
    [JsonProperty("members", ObjectCreationHandling = Replace)]
    public OrderedDictionary<string, IClanMember> Members { get; set; } = [];

    /// <summary>
    /// Has no setter, so Json.NET fills this same dictionary.
    /// </summary>
    [JsonProperty("visuals")]
    public OrderedDictionary<string, string> Visuals { get; } = [];

    [JsonProperty("score")]
    public int Score { get; set; }

    [JsonProperty("maxMembers")]
    public int MaxMembers { get; set; }

    [JsonProperty("countryCode")]
    public string? CountryCode { get; set; }

    [JsonProperty("membersCount")]
    public int MembersCount { get; set; }
}
