/*
 * Defines the calls for friends, chat, the inbox and rankings. Answers to friend requests and the
 * inbox calls build on CallPlayerState, so their replies may update the account. Invitations, chat
 * and the ranking refresh build on CallSessionBinded and carry the session without any player
 * state to fill.
 */
using Billable.Engine.Injection;
using Billable.Framework.GameData.Gacha;
using Billable.Framework.Services.Rankings;
using Newtonsoft.Json;

namespace Billable.Framework.Server.Calls;

/// <summary>An answer to the friend request in an inbox message.</summary>
public abstract class CallFriendRequestBase(string command) : CallPlayerState(command)
{
    public string MessageId
    {
        set => AddParameter("message_id", value);
    }
    public string FullNick
    {
        set => AddParameterOnce("nick", value);
    }
}

public class CallAccept() : CallFriendRequestBase("Friends/Accept");

public class CallCancel() : CallFriendRequestBase("Friends/Cancel");

public class CallInvite() : CallSessionBinded("Friends/Invite")
{
    public string FullNick
    {
        set => AddParameterOnce("nick", value);
    }
}

public class CallAddMessage() : CallSessionBinded("/ChatService/AddMessage")
{
    public string Channel
    {
        set => AddParameter("channel", value);
    }
    public string Message
    {
        set => AddParameter("message", value);
    }
}

public class CallGetHistory() : CallSessionBinded("/ChatService/GetHistory")
{
    public string Channel
    {
        set => AddParameter("channel", value);
    }

    [JsonProperty("chat_history")]
    public string[]? ChatHistory { get; private set; }
}

public class CallInBoxRefresh() : CallPlayerState("/InBox/Refresh");

public class CallInBoxClaim() : CallPlayerState("/InBox/Claim")
{
    public string MessageId
    {
        set => AddParameter("message_id", value);
    }

    /// <summary>
    /// Unlike chest prizes, these are not announced on the message bus by the call, so the caller's
    /// callback has to read them. Null when the reply has none.
    /// </summary>
    [JsonProperty("prizes")]
    public List<GachaPrizesModel>? Prizes { get; private set; }
}

public class CallInBoxDelete() : CallPlayerState("/InBox/Delete")
{
    public string MessageId
    {
        set => AddParameter("message_id", value);
    }
}

public class CallRefreshRanking() : CallSessionBinded("/User/RefreshRanking")
{
    /// <summary>
    /// The reply is read into the injected controller itself, so the callback has nothing to copy.
    /// In a game that binds no controller this is null, and there is no object to fill.
    /// </summary>
    [Inject(Optional = true), JsonProperty("rankingData")]
    public IRankingController? RankingData { get; }
}
