/*
 * Finds a prize by case and position in the design data, records the position in the account and
 * grants the amount.
 */
using Billable.LocalServer.Protocol;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Rooms;

/// <summary>Pays each prize of a special case once.</summary>
internal sealed class ClaimSpecialCasePrize : ICommand
{
    public string Name => "SpecialCase/ClaimPrize";

    public JObject Run(Request request)
    {
        var caseId = request.Parameters.Text("special_case_id");
        // Negative positions are let through to the lookup, where ElementAtOrDefault gives null,
        // so -1 is answered with PrizeNotFound and not BadParameters.
        var position = request.Parameters.Number("position", int.MinValue);
        var definition = request.Design.Find("cases", caseId);
        if (
            (int?)definition?["prize"]?.ElementAtOrDefault(position) is not { } amount
            || (string?)definition["prize_resource"]?.ElementAtOrDefault(position) is not { } resource
        )
            throw new Refusal(ReplyCode.PrizeNotFound);

        var claimed = (JArray)(request.Account.Table("special_cases")[caseId] ??= new JArray());
        // The dispatcher answers this code with the current balances, in case the reply that paid
        // was lost.
        if (claimed.Values<int>().Contains(position))
            throw new Refusal(ReplyCode.ClaimNotPossible);

        claimed.Add(position);
        if (request.Account.Holds(resource))
            request.Account.Grant(resource, amount);
        return request.PlayerState();
    }
}
