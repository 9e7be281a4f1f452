using Billable.LocalServer.Protocol;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Accounts;

/// <summary>
/// Ties platform accounts to players. Nothing proves that a caller owns the platform id it names, so a link is never
/// taken from another player and never reveals who holds it.
/// </summary>
internal static class Links
{
    public static bool TryLink(Request request, Account account, string platformId)
    {
        var network = request.Parameters.Identifier("socialNetwork");
        if (request.Database.Links.FindUser(platformId) is { } holder && holder != account.Id)
            return false;
        request.Database.Links.Store(platformId, account.Id);
        // A player has one platform account, as the database has one link for each.
        account.Player["social_network_data"] = new JObject
        {
            [network] = new JObject { ["id"] = platformId, ["social_network"] = network },
        };
        return true;
    }
}

internal sealed class UpdateLink : ICommand
{
    public string Name => "User/UpdateLink";

    public JObject Run(Request request) =>
        Links.TryLink(request, request.Account, request.Parameters.Text("id"))
            ? request.PlayerState()
            : throw new Refusal(ReplyCode.LinkAlreadyExists);
}
