/*
 * Charges the account an amount that the client names and replies with the new balances;
 * UsePremium takes gems, while UsePremiumName lets the client choose between two currencies.
 */
using Billable.LocalServer.Protocol;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Purchases;

/// <summary>Spends gems.</summary>
internal sealed class UsePremium : ICommand
{
    public string Name => "User/UsePremium";

    public JObject Run(Request request)
    {
        // Number refuses a negative amount by its default minimum of 0, so a charge cannot be
        // turned into a gain.
        request.Account.Charge("gems", request.Parameters.Number("amount"), ReplyCode.NotEnoughResources);
        return request.PlayerState();
    }
}

/// <summary>Spends gems or lawyer tokens. The account's other resources are workers, not a payment.</summary>
internal sealed class UsePremiumName : ICommand
{
    public string Name => "User/UsePremiumName";

    public JObject Run(Request request)
    {
        var currency = request.Parameters.Text("currency");
        // Checked before the charge, so that no other resource can be spent through this command.
        if (currency is not ("gems" or "teachertoken"))
            throw new Refusal(ReplyCode.NotPremiumResource);

        request.Account.Charge(currency, request.Parameters.Number("amount"), ReplyCode.NotEnoughResources);
        return request.PlayerState();
    }
}
