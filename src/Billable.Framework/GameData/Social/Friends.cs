using Newtonsoft.Json;
using R3;

namespace Billable.Framework.GameData.Social;

/// <summary>Another player, as a friends list shows them. The game does not use it.</summary>
public class Friend
{
    [JsonProperty("Nick")]
    public string? Nick { get; set; }

    [JsonProperty("Avatar")]
    public string? Avatar { get; set; }

    [JsonProperty("Level")]
    public int Level { get; set; }

    [JsonProperty("LastConnection")]
    public int LastConnection { get; set; }

    [JsonProperty("todayGifted")]
    public bool TodayGifted { get; set; }
}

/// <summary>Players that the server suggests, by nick. The game does not use it.</summary>
public class SuggestedFriendsModel
{
    [JsonProperty("friends")]
    public OrderedDictionary<string, Friend> Friends { get; } = [];

    [JsonProperty("last_refresh")]
    public int LastRefresh { get; set; }

    [JsonProperty("friendsCount")]
    public ReactiveProperty<int> FriendsCount { get; private set; } = new();
}

/// <summary>The player's friends, by nick. The game does not use it.</summary>
public class FriendModel : SuggestedFriendsModel
{
    public Friend? GetFriendByNick(string nick) => Friends.GetValueOrDefault(nick);
}
