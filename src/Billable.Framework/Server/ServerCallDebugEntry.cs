/*
 * Records one server call for development tools. The caller fills in the plain properties, and
 * assigning Response also parses the reply for its result and error codes. Text that cannot be
 * parsed is logged without its secrets and does not throw.
 */
using Billable.Engine.Diagnostics;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Billable.Framework.Server;

/// <summary>What was sent in one call and what was answered.</summary>
public sealed class ServerCallDebugEntry
{
    /// <summary>
    /// Marks a code that no reply has supplied yet.
    /// </summary>
    private const int NotRead = -99;

    public string Url { get; set; } = "";

    public string Route { get; set; } = "";

    public float Time { get; set; }

    public string Call { get; set; } = "";

    public int ResponseCode { get; set; }

    public int ErrorCode { get; private set; } = NotRead;

    public int ResultCode { get; private set; } = NotRead;

    /// <summary>Setting it also takes the two codes from the text.</summary>
    public string Response
    {
        // The initial empty text goes straight to the backing field, so a new entry parses nothing
        // and logs no warning.
        get;
        set
        {
            field = value;
            ReadCodes(value);
        }
    } = "";

    private void ReadCodes(string text)
    {
        try
        {
            // JSON that is not an object, such as an array, is ignored without a warning.
            if (JToken.Parse(text) is JObject reply)
            {
                // A missing or null member keeps the earlier value: {"result":1} on a new entry
                // gives ResultCode 1 and leaves ErrorCode at -99.
                ResultCode = (int?)reply["result"] ?? ResultCode;
                ErrorCode = (int?)reply["errorCode"] ?? ErrorCode;
            }
        }
        catch (Exception error) when (error is JsonException or FormatException or ArgumentException or OverflowException)
        {
            Log.Warning($"Unable to deserialize server reply:\n{Secrets.Strip(text)}\nException: {error.Message}");
        }
    }
}
