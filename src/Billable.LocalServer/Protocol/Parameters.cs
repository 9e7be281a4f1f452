using System.Globalization;
using Billable.LocalServer.Storage;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Protocol;

/// <summary>The members of a call's "data". One that is missing, too long or of the wrong kind refuses the call.</summary>
internal sealed class Parameters(JObject data)
{
    private const int ShortText = 256;
    private const int MaxDepth = 8;

    public static Parameters Parse(string text)
    {
        try
        {
            return new Parameters(PlainJson.Read<JToken>(text, MaxDepth) as JObject ?? throw Bad());
        }
        catch (JsonException)
        {
            throw Bad();
        }
    }

    public string Text(string name, int maxLength = ShortText) =>
        OptionalText(name, maxLength) is { Length: > 0 } text ? text : throw Bad();

    public string? OptionalText(string name, int maxLength = ShortText) =>
        data[name] switch
        {
            null or { Type: JTokenType.Null } => null,
            JValue { Value: string text } when text.Length <= maxLength => text,
            _ => throw Bad(),
        };

    /// <summary>A whole number, which some calls send as decimal text.</summary>
    public int Number(string name, int min = 0, int max = int.MaxValue) =>
        data[name] is JValue { Type: JTokenType.Integer or JTokenType.String } value
        && int.TryParse(value.ToString(CultureInfo.InvariantCulture), CultureInfo.InvariantCulture, out var number)
        && number >= min
        && number <= max
            ? number
            : throw Bad();

    public int NumberOr(string name, int fallback, int min, int max) =>
        data.ContainsKey(name) ? Number(name, min, max) : fallback;

    /// <summary>A short name of letters, digits, "_" and "-": one that is safe to put in an address.</summary>
    public string Identifier(string name) =>
        Text(name, maxLength: 64) is var text && text.All(c => char.IsAsciiLetterOrDigit(c) || c is '_' or '-')
            ? text
            : throw Bad();

    private static Refusal Bad() => new(ReplyCode.BadParameters);
}
