using Billable.LocalServer.Protocol;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Purchases;

/// <summary>
/// Credits the resources of a pack, once for each receipt. No store stands behind this server, so the only receipts it
/// honours are those of the game's pretend store, which charges nothing.
/// </summary>
internal sealed class BuyInApp : ICommand
{
    private const string PretendReceipt = "pretend-";
    private const int RewardSlots = 3;
    private const int MaxWorkers = 4;

    public string Name => "Buy/InApp";

    public JObject Run(Request request)
    {
        var packId = request.Parameters.Text("inApp");
        var receipt = request.Parameters.Text("receipt");
        if (
            request.Design.Find("inApps", packId) is not { } pack
            || !receipt.StartsWith(PretendReceipt, StringComparison.Ordinal)
        )
            throw new Refusal(ReplyCode.BadParameters);

        // Kept for good: a store may present an old receipt again.
        var receipts = (JArray)(request.Account.Private["receipts"] ??= new JArray());
        if (receipts.Values<string>().Contains(receipt))
            return request.PlayerState();
        receipts.Add(receipt);

        Sales.Redeem(request, packId);
        for (var slot = 1; slot <= RewardSlots; slot++)
            Credit(request, (string?)pack[$"resource{slot}"] ?? "", (int?)pack[$"amount{slot}"] ?? 0);
        return request.PlayerState();
    }

    private static void Credit(Request request, string resource, int amount)
    {
        var account = request.Account;
        if (!account.Holds(resource))
            return;
        var isWorker = (bool?)request.Design.Find("resources", resource)?["is_worker"] == true;
        account.Grant(resource, isWorker ? Math.Clamp(MaxWorkers - account.Balance(resource), 0, amount) : amount);
    }
}
