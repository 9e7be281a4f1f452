/*
 * Looks up an offer, charges its price, then grants the result resource, the item or both, and
 * replies with the new balances. The charge comes first, so an account that cannot pay is refused
 * before anything is granted.
 */
using Billable.LocalServer.Accounts;
using Billable.LocalServer.Protocol;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Purchases;

/// <summary>Trades one resource for another, or for an item, on the terms of the design data.</summary>
internal sealed class BuyInGame : ICommand
{
    // This command has its own meanings for the lowest codes.
    private const ReplyCode OfferNotFound = (ReplyCode)2;
    /// <summary>
    /// In the shared table 3 is UnexpectedException, so this code has to be read together with the
    /// command's name.
    /// </summary>
    private const ReplyCode InsufficientResources = (ReplyCode)3;

    public string Name => "Buy/InGame";

    public JObject Run(Request request)
    {
        var offer = request.Design.Find("inGames", request.Parameters.Text("inGame")) ?? throw new Refusal(OfferNotFound);
        var account = request.Account;
        account.Charge((string?)offer["resource"] ?? "", (int?)offer["amount"] ?? 0, InsufficientResources);
        // A resource that the account does not hold is passed over without a refusal.
        if ((string?)offer["result_resource"] is { } resource && account.Holds(resource))
            account.Grant(resource, (int?)offer["amount_result"] ?? 0);
        if ((string?)offer["item"] is { Length: > 0 } item)
            AddToStack(account, item, (int?)offer["item_amount"] ?? 1);
        return request.PlayerState();
    }

    private static void AddToStack(Account account, string item, int amount)
    {
        var items = account.Table("items");
        // Adds to what is there: 2 held and 3 bought make 5, and a missing record counts as 0.
        var quantity = ((int?)items[item]?["quantity"] ?? 0) + amount;
        items[item] = new JObject
        {
            ["id"] = item,
            ["templateId"] = item,
            ["quantity"] = quantity,
        };
    }
}
