/*
 * Defines server calls about friends: each fixes its command, and a write-only property stores its
 * value straight as a request parameter.
 */
using Billable.Framework.Server;

namespace Billable.Templates.Friends;

public class CallRemove() : CallPlayerState("Friends/Delete")
{
    public IReadOnlyList<string> FriendsNicks
    {
        set => AddParameter("nicks", value);
    }
}

public class CallRefresh() : CallPlayerState("Friends/Refresh");

public class CallSendGift() : CallPlayerState("Friends/SendGift")
{
    public string FullNick
    {
        set => AddParameter("nick", value);
    }
}
