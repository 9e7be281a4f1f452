using Billable.LocalServer.Protocol;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Purchases;

/// <summary>Brings the player's sales up to date, and says when none is running.</summary>
internal sealed class RefreshSales : ICommand
{
    public string Name => "Sales/Refresh";

    public JObject Run(Request request)
    {
        var isAnyRunning = Sales.Update(request);
        var reply = request.PlayerState();
        reply["noSales"] = !isAnyRunning;
        return reply;
    }
}
