using Billable.Framework.GameData.Gacha;
using Newtonsoft.Json;
using R3;

namespace Billable.Framework.GameData.Social;

/// <summary>The messages that the server holds for the player, by id. The game does not use it.</summary>
public class InBoxModel
{
    [JsonProperty("last_refresh")]
    public int LastRefresh { get; set; }

    [JsonProperty("messages")]
    public OrderedDictionary<string, Message> Messages { get; } = [];

    [JsonProperty("message_count")]
    public ReactiveProperty<int> MessageCount { get; private set; } = new();

    /// <summary>Has those who watch the count of the inbox that this one replaces watch this one's.</summary>
    internal void TakeSubscribersOf(InBoxModel replaced)
    {
        var count = MessageCount.Value;
        MessageCount = replaced.MessageCount;
        MessageCount.Value = count;
    }
}

/// <summary>One message of the inbox; <see cref="Type"/> names a <see cref="MessageType"/>. The game does not use it.</summary>
public class Message
{
    public enum MessageType
    {
        NONE,
        MESSAGE,
        REWARDS,
        GACHA,
        FRIEND_REQUEST,
        MESSAGE_FROM,
    }

    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("from")]
    public string? From { get; set; }

    [JsonProperty("type")]
    public string? Type { get; set; }

    [JsonProperty("title")]
    public TextType? Title { get; set; }

    [JsonProperty("expiration")]
    public int Expiration { get; set; }

    [JsonProperty("body")]
    public BodyType? Body { get; set; }

    [JsonProperty("gacha")]
    public string? Gacha { get; set; }
}

/// <summary>What a message says and brings. The game does not use it.</summary>
public class BodyType
{
    [JsonProperty("text")]
    public TextType? Text { get; set; }

    [JsonProperty("loot")]
    public List<GachaPrizesModel>? Loot { get; set; }

    [JsonProperty("extra")]
    public OrderedDictionary<string, string> Extra { get; } = [];
}

/// <summary>A text given as a localisation key, or inline by language code. The game does not use it.</summary>
public class TextType
{
    [JsonProperty("translate")]
    public bool Translate { get; set; }

    [JsonProperty("key")]
    public string? Key { get; set; }

    [JsonProperty("translations")]
    public OrderedDictionary<string, string> Translations { get; } = [];
}
