using Billable.Engine.Injection;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Json;
using Billable.Framework.GameData.Social;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using static Newtonsoft.Json.ObjectCreationHandling;

namespace Billable.Templates.Clans;

/// <summary>A clan, as the server sends it.</summary>
public class ClanDynamicModel
{
    [JsonProperty("id")] public string Id { get; set; } = "";
    [JsonProperty("name")] public string? Name { get; set; }
    [JsonProperty("description")] public string? Description { get; set; }
    [JsonProperty("leaderId")] public string? LeaderId { get; set; }
    [JsonProperty("members", ObjectCreationHandling = Replace)] public OrderedDictionary<string, IClanMember> Members { get; set; } = [];
    [JsonProperty("visuals")] public OrderedDictionary<string, string> Visuals { get; } = [];
    [JsonProperty("score")] public int Score { get; set; }
    [JsonProperty("maxMembers")] public int MaxMembers { get; set; }
    [JsonProperty("countryCode")] public string? CountryCode { get; set; }
    [JsonProperty("membersCount")] public int MembersCount { get; set; }
}

/// <summary>Server state that carries clans.</summary>
public interface IClansContainer
{
    IEnumerable<string> Clans { get; }

    ClanDynamicModel? GetClan(string id);
}

/// <summary>The player's server state with every clan that replies have brought, under "clans".</summary>
public class ClansGameDynamicModel : GameDynamicModel, IClansContainer
{
    public IEnumerable<string> Clans => ClanMap.Keys;

    [JsonProperty("clans")] private JObject ClansReceived { set => Receive(value); }

    private OrderedDictionary<string, ClanDynamicModel> ClanMap { get; } = [];

    [Inject] private IJsonSystem Json { get; } = null!;

    public ClanDynamicModel? GetClan(string id) => ClanMap.GetValueOrDefault(id);

    public override void Clear()
    {
        base.Clear();
        ClanMap.Clear();
    }

    // In place, because a live clan stays bound to its first record.
    private void Receive(JObject clans)
    {
        foreach (var clan in clans.Properties())
        {
            ClanMap.TryAdd(clan.Name, new ClanDynamicModel());
            Json.PopulateObject(clan.Value.ToString(), ClanMap[clan.Name]);
        }
    }
}
