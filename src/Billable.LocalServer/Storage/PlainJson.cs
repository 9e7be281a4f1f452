using Newtonsoft.Json;

namespace Billable.LocalServer.Storage;

/// <summary>Reads JSON without guessing: text that looks like a date stays the text that was written.</summary>
internal static class PlainJson
{
    private const int UsualMaxDepth = 64;

    public static T? Read<T>(string text, int maxDepth = UsualMaxDepth)
    {
        var settings = new JsonSerializerSettings { DateParseHandling = DateParseHandling.None, MaxDepth = maxDepth };
        return JsonConvert.DeserializeObject<T>(text, settings);
    }
}
