/*
 * Finds the tier at office_tier in the room's improvement_tiers, takes the amount and resource at
 * prize_index, records the claim and returns the player's state. The lookup runs first, so a prize
 * that the design lacks is refused before anything is recorded. The claims stay in the account's
 * private data.
 */
using Billable.LocalServer.Protocol;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Rooms;

/// <summary>Gives each prize of a room's tier once. Money lives in the save, so only gems and tokens are credited here.</summary>
internal sealed class ClaimTierPrize : ICommand
{
    private const string ClaimedKey = "tierPrizes";
    private const string Money = "money";

    public string Name => "OfficeRoom/ClaimPrize";

    public JObject Run(Request request)
    {
        var room = request.Parameters.Text("office_name");
        var tierIndex = request.Parameters.Number("office_tier");
        var prizeIndex = request.Parameters.Number("prize_index");
        var tierId = (string?)request.Design.Find("zones", room)?["improvement_tiers"]?.ElementAtOrDefault(tierIndex);
        var tier = tierId is null ? null : request.Design.Find("improvementTiers", tierId);
        if (
            (int?)tier?["prize"]?.ElementAtOrDefault(prizeIndex) is not { } amount
            || (string?)tier["prizeResource"]?.ElementAtOrDefault(prizeIndex) is not { } resource
        )
            throw new Refusal(ReplyCode.PrizeNotFound);

        var claimed = (JObject)(request.Account.Private[ClaimedKey] ??= new JObject());
        // The key joins room, tier and prize: tier 2, prize 0 of "lobby" gives "lobby/2/0". A key
        // already present makes TryAdd false, so a repeat never reaches the grant.
        if (!claimed.TryAdd(FormattableString.Invariant($"{room}/{tierIndex}/{prizeIndex}"), request.Now))
            throw new Refusal(ReplyCode.ClaimNotPossible);
        if (resource != Money)
            request.Account.Grant(resource, amount);
        return request.PlayerState();
    }
}
