using Newtonsoft.Json;

namespace Billable.Framework.GameData.Saves;

/// <summary>Base of a game's save root.</summary>
public class GamePersistentModelBase
{
    /// <summary>Server time when the model was last built for a save; 0 in a new model.</summary>
    [JsonProperty("timestamp")]
    public int Timestamp { get; set; }
}
