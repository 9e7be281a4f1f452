using Billable.LocalServer.Protocol;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Quests;

/// <summary>
/// One account's way through a quest group. The group's quests are those that it lists or, without a list, those whose
/// ids begin with its <c>manager_parameter</c>. The player holds the first <c>active_quests</c> that are not yet claimed.
/// </summary>
internal sealed class QuestLine(Request request, JObject group)
{
    public string Id { get; } = (string)group["id"]!;

    private JArray Claimed => (JArray)((request.Account.Private["claimedQuests"] ??= new JObject())[Id] ??= new JArray());

    private List<string> Held => request.Account.Table("questGroups")[Id]?["quests"]?.ToObject<List<string>>() ?? [];

    public static IEnumerable<QuestLine> All(Request request) =>
        request
            .Design.Rows("questGroups")
            .Where(group => (bool?)group["active_on_register"] == true)
            .Select(group => new QuestLine(request, group));

    /// <summary>Fills the player's hand. What is still due keeps its place, and a new quest takes the first free one.</summary>
    public void Deal()
    {
        var due = QuestIds().Except(Claimed.Values<string>()).Take((int?)group["active_quests"] ?? 1).OfType<string>().ToList();
        var before = Held;
        var records = request.Account.Table("quests");
        var fresh = new Queue<string>(due.Except(before));
        foreach (var id in before.Except(due))
            records.Remove(id);
        foreach (var id in fresh)
            records[id] = new JObject
            {
                ["id"] = id,
                ["template_id"] = id,
                ["start_time"] = request.Now,
            };

        var kept = before
            .Select(id =>
                due.Contains(id) ? id
                : fresh.TryDequeue(out var next) ? next
                : null
            )
            .OfType<string>()
            .ToList();
        request.Account.Table("questGroups")[Id] = new JObject
        {
            ["id"] = Id,
            ["template_id"] = Id,
            ["quests"] = new JArray(kept.Concat(fresh)),
        };
    }

    /// <summary>Goals are measured on the client, whose word is taken for them. Each quest pays once.</summary>
    public void Claim(string questId)
    {
        // The same claim again means that the reply was lost, and the client has yet to add the money.
        if (Claimed.Values<string>().Contains(questId))
            return;
        if (!Held.Contains(questId) || request.Design.Find("quests", questId) is not { } quest)
            throw new Refusal(ReplyCode.QuestsNotFound);
        if ((bool?)quest["resolved_at_server"] == true)
            throw new Refusal(ReplyCode.QuestsNotComplete);

        foreach (var (resource, amount) in quest["reward_resource"]!.Values<string>().Zip(quest["reward_amount"]!.Values<int>()))
        {
            // Money lives in the save.
            if (request.Account.Holds(resource!))
                request.Account.Grant(resource!, amount);
        }

        Claimed.Add(questId);
        Deal();
    }

    private IEnumerable<string?> QuestIds() =>
        group["quests"]?.Values<string>()
        ?? request
            .Design.Rows("quests")
            .Select(quest => (string)quest["id"]!)
            .Where(id => id.StartsWith((string?)group["manager_parameter"] ?? Id, StringComparison.Ordinal));
}
