/*
 * Exposes QuestLine to the client and to login. RefreshQuests deals quests for the groups that
 * QuestLine.All yields, and ClaimQuest finds one such group by id and leaves the claim to it.
 */
using Billable.LocalServer.Accounts;
using Billable.LocalServer.Protocol;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Quests;

/// <summary>Brings the player's quests into line with the design, at each login and when asked.</summary>
internal sealed class RefreshQuests : ICommand, ILoginStep
{
    public string Name => "Quests/Refresh";

    public JObject Run(Request request)
    {
        DealAll(request);
        return request.PlayerState();
    }

    /// <summary>
    /// Explicit, because both interfaces declare Run(Request) with different return types.
    /// </summary>
    void ILoginStep.Run(Request request) => DealAll(request);

    private static void DealAll(Request request)
    {
        foreach (var line in QuestLine.All(request))
            line.Deal();
    }
}

internal sealed class ClaimQuest : ICommand
{
    public string Name => "Quests/Claim";

    public JObject Run(Request request)
    {
        var groupId = request.Parameters.Text("quest_group");
        var line =
            QuestLine.All(request).FirstOrDefault(line => line.Id == groupId) ?? throw new Refusal(ReplyCode.QuestsNotFound);
        // Claim also deals the next quest. A quest already claimed returns quietly, so a repeat
        // gets the balances and no second payment.
        line.Claim(request.Parameters.Text("quest_id"));
        return request.PlayerState();
    }
}
