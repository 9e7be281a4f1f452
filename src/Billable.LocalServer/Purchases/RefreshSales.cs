using Billable.LocalServer.Protocol;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Purchases;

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
