/*
 * Defines the calls for quests, level progress and character evolution. Each class fixes its route
 * and takes its parameters through write-only properties. As they build on CallPlayerState, a
 * reply may update the account and server state along with the fields declared here.
 */
using Billable.Framework.GameData.Gacha;
using Newtonsoft.Json;

namespace Billable.Framework.Server.Calls;

public class CallQuestsRefresh() : CallPlayerState("/Quests/Refresh");

public class CallQuestsClaim() : CallPlayerState("/Quests/Claim")
{
    public string QuestGroup
    {
        set => AddParameter("quest_group", value);
    }
    public string QuestId
    {
        set => AddParameter("quest_id", value);
    }
    public string? Variant
    {
        set => AddParameter("variant", value);
    }

    /// <summary>
    /// Null when the reply brings no such reward, so check it before reading Gacha, which itself
    /// starts as an empty list.
    /// </summary>
    [JsonProperty("questGachaReward")]
    public QuestClaimCallData? QuestGachaReward { get; private set; }
}

/// <summary>The prizes drawn for a claimed quest.</summary>
public sealed class QuestClaimCallData
{
    [JsonProperty("gacha")]
    public List<GachaPrizesModel> Gacha { get; } = [];
}

public class CallProgressSet() : CallPlayerState("Progress/Set")
{
    public string Chapter
    {
        set => AddParameter("chapter", value);
    }
    public int CurrentLevel
    {
        set => AddParameter("current_level", value);
    }
}

public class CallCharacterEvolve() : CallPlayerState("/CharacterService/EvolveCharacter")
{
    public int Time
    {
        set => AddParameterAsText("time", value);
    }
    public string Id
    {
        set => AddParameter("id", value);
    }

    [JsonProperty("message")]
    public string? Message { get; private set; }

    /// <summary>
    /// Id can only be written, so the id in the reply needs this separate member.
    /// </summary>
    [JsonProperty("id")]
    public string? EvolvedId { get; private set; }
}
