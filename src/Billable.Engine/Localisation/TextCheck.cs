/*
 * Compares each language with the English texts in both directions and yields an error for each
 * mismatch, after the library's own repeats. Run is lazy: the comparisons happen only as the
 * caller enumerates.
 */
using System.Text.RegularExpressions;
using Billable.Engine.Content;

namespace Billable.Engine.Localisation;

/// <summary>Finds texts that are defined twice, and translations whose keys or placeholders differ from the English.</summary>
public static partial class TextCheck
{
    /// <summary>
    /// Captures the number alone: "{0:N2}" gives "0", while the escaped "{{0}}" gives nothing.
    /// </summary>
    [GeneratedRegex(@"(?<!\{)\{(\d+)[^{}]*\}")]
    private static partial Regex Placeholder { get; }

    public static IEnumerable<ContentException> Run(TextLibrary library) =>
        library.Repeats.Concat(library.Languages.SelectMany(language => Compare(library, language)));

    private static IEnumerable<ContentException> Compare(TextLibrary library, LanguageCode language)
    {
        var originals = library.EntriesOf(TextLibrary.FallbackLanguage);
        var translations = library.EntriesOf(language);
        foreach (var (key, original) in originals)
        {
            // With no translation to point at, the error carries the English entry's origin.
            if (!translations.ContainsKey(key))
                yield return original.Origin.Error($"{key} has no {language} translation");
        }

        foreach (var (key, translation) in translations)
        {
            if (!originals.TryGetValue(key, out var original))
                yield return translation.Origin.Error($"{key} is not among the English texts");
            else if (!PlaceholdersOf(original.Text).SetEquals(PlaceholdersOf(translation.Text)))
                yield return translation.Origin.Error($"{key} has other placeholders than at {original.Origin}");
        }
    }

    /// <summary>
    /// As a set, order, repeats and format suffixes don't count: "{1} {0} {0:N1}" matches "{0}
    /// {1}".
    /// </summary>
    private static HashSet<string> PlaceholdersOf(string text) => [.. Placeholder.Matches(text).Select(m => m.Groups[1].Value)];
}
