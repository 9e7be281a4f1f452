using Billable.LocalServer.Protocol;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Accounts;

/// <summary>Refuses a platform id that is linked to no account, and sends the player's state if it is linked to theirs.</summary>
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
