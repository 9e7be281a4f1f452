using Billable.LocalServer.Protocol;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Accounts;

/// <summary>
/// All that the server holds of one player, apart from saves. A feature keeps its state in one of the three documents.
/// </summary>
internal sealed class Account
{
    [JsonProperty("id")]
    public required string Id { get; init; }

    /// <summary>Members that every reply's "player" carries, under the client's names for them.</summary>
    [JsonProperty("player")]
    public JObject Player { get; init; } = [];

    /// <summary>The client's "dynamicData": tables of records by id.</summary>
    [JsonProperty("dynamicData")]
    public JObject DynamicData { get; init; } = [];

    /// <summary>What the client never sees.</summary>
    [JsonProperty("private")]
    public JObject Private { get; init; } = [];

    [JsonProperty("balances")]
    private OrderedDictionary<string, int> Balances { get; } = [];

    public int Balance(string resource) => Balances.GetValueOrDefault(resource);

    public bool Holds(string resource) => Balances.ContainsKey(resource);

    public void Grant(string resource, int amount)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(amount);
        Balances[resource] = int.CreateSaturating((long)Balance(resource) + amount);
    }

    /// <summary>Takes the amount, or refuses the call with <paramref name="whenShort"/>.</summary>
    public void Charge(string resource, int amount, ReplyCode whenShort)
    {
        if (amount < 0 || !Holds(resource))
            throw new Refusal(ReplyCode.BadParameters);
        Balances[resource] = Balance(resource) >= amount ? Balance(resource) - amount : throw new Refusal(whenShort);
    }

    /// <summary>A table of the dynamic data, made when first asked for.</summary>
    public JObject Table(string name) => (JObject)(DynamicData[name] ??= new JObject());

    public void RaiseStatistic(string id, int by = 1)
    {
        var statistics = Table("statistics");
        var value = ((int?)statistics[id]?["int_value"] ?? 0) + by;
        statistics[id] = new JObject
        {
            ["id"] = id,
            ["int_value"] = value,
            ["string_value"] = "",
        };
    }

    public JObject ToPlayer() => new(Player) { ["id_user"] = Id, ["resources"] = JObject.FromObject(Balances) };
}
