/*
 * Describes the two session calls that carry a save; their settable properties become request
 * parameters, so set them before making the call.
 */
using Billable.Framework.Server;
using Newtonsoft.Json;

namespace Billable.Framework.GameData.Saves;

/// <summary>Stores a compressed save on the server.</summary>
public sealed class CallSaveData() : CallSessionBinded("/Save/SaveData")
{
    public int DataTime
    {
        set => AddParameterAsText("data_time", value);
    }
    public string DataName
    {
        set => AddParameter("data_name", value);
    }
    public string Body
    {
        set => AddParameter("body", value);
    }
}

/// <summary>Asks the server for a compressed save.</summary>
public sealed class CallLoadData() : CallSessionBinded("/Save/LoadData")
{
    public string DataName
    {
        set => AddParameter("data_name", value);
    }

    /// <summary>
    /// The attribute lets Json.NET use the private setter. The value stays null when no body
    /// arrives, which a reader must allow for.
    /// </summary>
    [JsonProperty("body")]
    public string? Body { get; private set; }
}
