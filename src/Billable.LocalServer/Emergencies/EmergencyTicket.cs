using Billable.LocalServer.Accounts;
using Billable.LocalServer.Protocol;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Emergencies;

/// <summary>
/// What an account's latest emergency may still pay. The calls name no emergency, so there is one ticket, and its gems and
/// its tokens are each taken once.
/// </summary>
internal readonly struct EmergencyTicket(Account account)
{
    private const string Key = "emergency_ticket";
    private const string Gems = "gems";
    private const string Spin = "spin";

    /// <summary>Whatever was left on the ticket before is lost.</summary>
    public void Issue(int gems) => account.Private[Key] = new JObject { [Gems] = gems, [Spin] = true };

    public int TakeGems() => (int)Take(Gems);

    public void TakeSpin() => Take(Spin);

    private JToken Take(string part)
    {
        var left = (account.Private[Key] as JObject)?.Property(part) ?? throw new Refusal(ReplyCode.ClaimNotPossible);
        left.Remove();
        return left.Value;
    }
}
