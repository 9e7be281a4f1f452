using Billable.LocalServer.Accounts;
using Billable.LocalServer.Protocol;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Purchases;

/// <summary>Gives a player each sale once, from the first visit at which the account is old enough for it.</summary>
internal static class Sales
{
    private const string Table = "sales";
    private const string Design = "salesInfo";

    /// <returns>Whether any sale is running.</returns>
    public static bool Update(Request request)
    {
        var account = request.Account;
        var running = account.Table(Table);
        foreach (var ended in running.Properties().Where(sale => (int)sale.Value["end_time"]! <= request.Now).ToList())
            ended.Remove();

        // Those begun while the clock ran ahead begin now.
        foreach (var sale in running.PropertyValues().Where(sale => (int)sale["start_time"]! > request.Now))
        {
            sale["end_time"] = request.Now + (int)sale["end_time"]! - (int)sale["start_time"]!;
            sale["start_time"] = request.Now;
        }

        var given = (JObject)(account.Private["sales_given"] ??= new JObject());
        var age = request.Now - ((int?)account.Player["first_session"] ?? request.Now);
        foreach (var sale in request.Design.Rows(Design))
        {
            var id = (string)sale["id"]!;
            if (given.ContainsKey(id) || age < (int)sale["start_after"]!)
                continue;
            given[id] = request.Now;
            running[id] = new JObject
            {
                ["id"] = id,
                ["in_app"] = sale["in_app"],
                ["start_time"] = request.Now,
                ["end_time"] = request.Now + (int)sale["duration"]!,
            };
        }

        return running.HasValues;
    }

    /// <summary>A sale's pack is sold once. It is still honoured if the time ran out while the player was paying.</summary>
    public static void Redeem(Request request, string packId)
    {
        if (!request.Design.Rows(Design).Any(sale => (string?)sale["in_app"] == packId))
            return;
        var held = request.Account.Table(Table).Properties().FirstOrDefault(sale => (string?)sale.Value["in_app"] == packId);
        (held ?? throw new Refusal(ReplyCode.BadParameters)).Remove();
    }
}

/// <summary>Brings the player's sales up to date at each login.</summary>
internal sealed class AssignSales : ILoginStep
{
    public void Run(Request request) => Sales.Update(request);
}
