using System.Globalization;
using Billable.Framework.Core.Views;
using Newtonsoft.Json;

namespace Billable.Framework.GameData.Players;

/// <summary>What a player owns, by id. The game does not use it.</summary>
public class PlayerDynamicModel
{
    [JsonProperty("ownedCharactersId")]
    public string[]? OwnedCharactersId { get; set; }

    [JsonProperty("ownedItemsId")]
    public string[]? OwnedItemsId { get; set; }

    [JsonProperty("ownedBuildingsId")]
    public string[]? OwnedBuildingsId { get; set; }
}

/// <summary>A band of ratings. The game does not use it.</summary>
public class ArenaStaticModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("min_elo")]
    public int MinElo { get; init; }

    [JsonProperty("max_elo")]
    public int MaxElo { get; init; }

    [JsonProperty("gacha_on_win")]
    public string? GachaOnWin { get; init; }
}

/// <summary>How far the player has come in a chapter. The game does not use it.</summary>
public class ProgressDynamicModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("currentLevel")]
    public int CurrentLevel { get; set; }
}

/// <summary>The live view of a progress record. The game does not use it.</summary>
public sealed class Progress(ProgressDynamicModel data) : IModel
{
    public ProgressDynamicModel Data => data;

    public string Id
    {
        get => data.Id;
        set => data.Id = value;
    }
}

/// <summary>A statistic that the server keeps. The game does not use it.</summary>
public class StatisticsDynamicModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("int_value")]
    public int IntValue { get; set; }

    [JsonProperty("string_value")]
    public string? StringValue { get; set; }

    public int GetIntValue() => IntValue;

    public string? GetStringValue() => StringValue == "" ? IntValue.ToString(CultureInfo.InvariantCulture) : StringValue;
}
