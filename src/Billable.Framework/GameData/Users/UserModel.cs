using Billable.Framework.Core.Views;
using Newtonsoft.Json;
using R3;

namespace Billable.Framework.GameData.Users;

/// <summary>The player's server account. Replies fill it in place, so it is safe to keep and to subscribe to.</summary>
public class UserModel : IModel
{
    [JsonProperty("funnel")]
    public int Funnel { get; set; } = -1;

    [JsonProperty("id_user")]
    public string IdUser { get; set; } = "";

    [JsonProperty("clanId")]
    public string? ClanId { get; set; }

    [JsonProperty("clanName")]
    public string? ClanName { get; set; }

    [JsonProperty("clanVisuals")]
    public OrderedDictionary<string, string>? ClanVisuals { get; set; }

    [JsonProperty("clanLeaveDate")]
    public int ClanLeaveDate { get; set; }

    [JsonProperty("clanExpelDate")]
    public int ClanExpelDate { get; set; }

    [JsonProperty("nick")]
    public ReactiveProperty<string> Nick { get; private set; } = new("");

    [JsonProperty("device")]
    public string Device { get; set; } = "";

    [JsonProperty("data")]
    public string Data { get; set; } = "";

    [JsonProperty("last_attack_recieved")]
    public string LastAttackRecieved { get; private set; } = "";

    [JsonProperty("shield_until")]
    public string ShieldUntil { get; private set; } = "";

    [JsonProperty("elo")]
    public ReactiveProperty<int> Elo { get; private set; } = new();

    [JsonProperty("social_network_data")]
    public OrderedDictionary<string, SocialNetworkData> SocialNetworkData { get; } = [];

    [JsonProperty("isfirstSessionOfDay")]
    public bool IsfirstSessionOfDay { get; set; }

    [JsonProperty("first_session")]
    public int FirstSession { get; set; }

    [JsonProperty("arena_rank")]
    public string ArenaRank { get; set; } = "notRanked";

    /// <summary>Server time of the last remote save; 0 when the server holds none.</summary>
    [JsonProperty("data_save_time")]
    public int DataSaveTime { get; set; }

    /// <summary>Balances by resource id. Assigning merges, so that existing subscriptions go on firing.</summary>
    [JsonProperty(
        "resources",
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        NullValueHandling = NullValueHandling.Ignore
    )]
    public OrderedDictionary<string, ReactiveProperty<int>> Resources
    {
        get;
        set
        {
            foreach (var (id, amount) in value)
            {
                if (!field.TryAdd(id, amount))
                    field[id].Value = amount.Value;
            }
        }
    } = [];

    [JsonIgnore]
    public bool IsTutorialRunning { get; set; }

    [JsonIgnore]
    public string? CurrentTutorialId { get; set; }

    [JsonIgnore]
    public bool IsUserModelLinked => SocialNetworkData.Count > 0;

    /// <summary>The user id. Only the server chooses it, so writing does nothing.</summary>
    [JsonIgnore]
    public string Id
    {
        get => IdUser;
        set { }
    }
}
