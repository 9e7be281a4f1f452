using System.Text.RegularExpressions;

namespace Billable.Framework.Core.Utilities;

/// <summary>Conversions of the upper-case names that design data uses.</summary>
public static partial class StringUtils
{
    [GeneratedRegex("([A-Z])([A-Z]+)($|[A-Z])")]
    private static partial Regex CapitalRun { get; }

    /// <summary>"TRAFFIC_ZOD" becomes "trafficZod".</summary>
    public static string ToCamelCase(this string s) => WithFirstLetter(JoinWords(s), char.ToLowerInvariant);

    /// <summary>"TRAFFIC_ZOD" becomes "TrafficZod".</summary>
    public static string ToPascalCase(this string s) => WithFirstLetter(JoinWords(s), char.ToUpperInvariant);

    /// <summary>The member named by the text as it stands, in upper case or in lower case. Numbers name no member.</summary>
    public static T ToEnum<T>(this string? text, T defaultValue)
        where T : struct, Enum
    {
        if (text is null)
            return defaultValue;
        foreach (var name in (ReadOnlySpan<string>)[text, text.ToUpperInvariant(), text.ToLowerInvariant()])
        {
            if (Enum.IsDefined(typeof(T), name))
                return Enum.Parse<T>(name);
        }

        return defaultValue;
    }

    private static string JoinWords(string s) => string.Concat(s.Split('_').Select(word => CapitalRun.Replace(word, Soften)));

    private static string Soften(Match run) => $"{run.Groups[1]}{run.Groups[2].Value.ToLowerInvariant()}{run.Groups[3]}";

    private static string WithFirstLetter(string s, Func<char, char> change) => s.Length == 0 ? s : change(s[0]) + s[1..];
}
