using Billable.Framework.Core.Views;
using Billable.Framework.GameData.Json;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Billable.Framework.GameData.Social;

/// <summary>One member of a clan; its id is the member's user id. The game does not use it.</summary>
public interface IClanMember : IModel
{
    string? Nick { get; set; }

    int Elo { get; set; }

    int Level { get; set; }
}

/// <inheritdoc/>
public sealed class ClanMember : IClanMember
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("nick")]
    public string? Nick { get; set; }

    [JsonProperty("elo")]
    public int Elo { get; set; }

    [JsonProperty("level")]
    public int Level { get; set; }
}

/// <summary>Reads every <see cref="IClanMember"/> as a <see cref="ClanMember"/>. The game does not use it.</summary>
public sealed class ClanMemberJsonCreationConverter : JsonCreationConverter<IClanMember>
{
    public override IClanMember Create(Type objectType, JObject jObject) => new ClanMember();
}
