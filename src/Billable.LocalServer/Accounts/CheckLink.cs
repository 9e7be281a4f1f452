using Billable.LocalServer.Protocol;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Accounts;

internal sealed class CheckLink : ICommand
{
    public string Name => "User/CheckLink";

    public JObject Run(Request request)
    {
        var holder =
            request.Database.Links.FindUser(request.Parameters.Text("id")) ?? throw new Refusal(ReplyCode.LinkDoesNotExist);
        return holder == request.Account.Id ? request.PlayerState() : [];
    }
}
