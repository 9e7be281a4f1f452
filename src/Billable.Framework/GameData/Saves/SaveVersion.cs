using Newtonsoft.Json;

namespace Billable.Framework.GameData.Saves;

/// <summary>
/// Reads a save's "version" without the rest. A newer release's save may hold what this one takes for damage.
/// </summary>
internal static class SaveVersion
{
    /// <summary>Null when the text is no save, or one from before versions were written.</summary>
    public static int? Of(string text)
    {
        try
        {
            using var reader = new JsonTextReader(new StringReader(text));
            while (reader.Read())
            {
                if (reader is { Depth: 1, TokenType: JsonToken.PropertyName, Value: "version" })
                    return reader.ReadAsInt32();
            }
        }
        catch (JsonException)
        {
            // Damaged before its version: the load decides what becomes of it.
        }

        return null;
    }
}
