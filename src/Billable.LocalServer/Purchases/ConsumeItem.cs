using Billable.LocalServer.Protocol;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Purchases;

/// <summary>Uses up some of an item. An emptied record stays, since the client only ever merges this table.</summary>
internal sealed class ConsumeItem : ICommand
{
    public string Name => "Item/Consume";

    public JObject Run(Request request)
    {
        var amount = request.Parameters.Number("amount", min: 1);
        var item = request.Account.Table("items")[request.Parameters.Text("item_id")];
        var held = (int?)item?["quantity"] ?? 0;
        if (item is null || held < amount)
            throw new Refusal(ReplyCode.NotEnoughResources);

        item["quantity"] = held - amount;
        return request.PlayerState();
    }
}
