/*
 * Handles two profile calls: one checks and stores the nick and replies with the player's state,
 * the other only reads the push token.
 */
using Billable.LocalServer.Protocol;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Accounts;

internal sealed class UpdateNick : ICommand
{
    private const int MaxLength = 24;

    public string Name => "User/UpdateNick";

    public JObject Run(Request request)
    {
        var nick = request.Parameters.OptionalText("nick")?.Trim();
        // The pattern also fails on null, so a missing nick, a blank one trimmed to length 0 or
        // one of 25 characters is refused before the account changes.
        if (nick is not { Length: > 0 and <= MaxLength } || nick.Any(char.IsControl))
            throw new Refusal(ReplyCode.UsedOrInvalidNick);
        request.Account.Player["nick"] = nick;
        return request.PlayerState();
    }
}

/// <summary>Accepts a push token and forgets it: this server pushes nothing.</summary>
internal sealed class UpdateToken : ICommand
{
    private const int MaxLength = 4096;

    public string Name => "User/UpdateToken";

    public JObject Run(Request request)
    {
        request.Parameters.Text("token", MaxLength);
        return [];
    }
}
