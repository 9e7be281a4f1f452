/*
 * Describes the clan commands sent to the server. Each setter passes its value to AddParameter, so
 * a property left unset adds no parameter. The search calls also carry back the ids of the clans
 * found.
 */
using Billable.Framework.Server;
using Newtonsoft.Json;

namespace Billable.Templates.Clans;

/// <summary>A call about one clan.</summary>
public abstract class CallClanBase(string command) : CallPlayerState(command)
{
    public string ClanId
    {
        set => AddParameter("clanId", value);
    }
}

public class CallCreateClan() : CallClanBase("Clan/CreateClan")
{
    public string ClanName
    {
        set => AddParameter("name", value);
    }

    public string ClanDescription
    {
        set => AddParameter("description", value);
    }

    public IReadOnlyDictionary<string, string> ClanVisuals
    {
        set => AddParameter("visuals", value);
    }
}

public class CallGetClanInfo() : CallClanBase("Clan/GetClanInfo");

public class CallJoinClan() : CallClanBase("Clan/JoinClan");

public class CallLeaveClan() : CallClanBase("Clan/LeaveClan");

public class CallKickPlayerFromClan() : CallClanBase("Clan/KickPlayer")
{
    public string MemberId
    {
        set => AddParameter("memberId", value);
    }
}

/// <summary>
/// Takes no clan id, unlike joining or kicking, since it derives from CallPlayerState directly.
/// Both properties are optional: setting one alone leaves the other parameter out of the call.
/// </summary>
public class CallUpdateClanDetails() : CallPlayerState("Clan/UpdateClanVisuals")
{
    public string Description
    {
        set => AddParameter("description", value);
    }

    public IReadOnlyDictionary<string, string> Visuals
    {
        set => AddParameter("visuals", value);
    }
}

/// <summary>A call that answers with clans, in the server's order.</summary>
public abstract class CallClanSearchBase(string command) : CallPlayerState(command)
{
    /// <summary>
    /// With no setter, Json.NET adds the ids to this list, which stays empty if the reply has none.
    /// </summary>
    [JsonProperty("clanIds")]
    public List<string> ClanIds { get; } = [];
}

public class CallFindClan() : CallClanSearchBase("Clan/FindClan")
{
    public string FuzzyName
    {
        set => AddParameter("fuzzyName", value);
    }
}

public class CallFindClanSuggestions() : CallClanSearchBase("Clan/FindSuggestions");
