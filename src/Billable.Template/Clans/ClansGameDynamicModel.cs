using Billable.Engine.Injection;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Json;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Billable.Templates.Clans;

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

    [JsonProperty("clans")]
    private JObject ClansReceived
    {
        set => Receive(value);
    }

    private OrderedDictionary<string, ClanDynamicModel> ClanMap { get; } = [];

    [Inject]
    private IJsonSystem Json { get; } = null!;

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
