/*
 * Loads every file listed under "texts" in the constructor and afterwards only answers lookups by
 * language and key. The folder in a path picks the language, the file name up to its first dot
 * picks the sheet, and each entry of the file's map becomes one text. A path of the wrong form
 * stops the load, while a repeated key is only noted in Repeats. Find gives null for a missing
 * text and does not try the fallback language itself.
 */
using Billable.Engine.Content;

namespace Billable.Engine.Localisation;

/// <summary>
/// Every text of every language. <c>texts/en/UI.yaml</c> and each <c>texts/en/UI.feature.yaml</c> are maps from key to
/// text that together make the English sheet "UI".
/// </summary>
public sealed class TextLibrary
{
    public const LanguageCode FallbackLanguage = LanguageCode.EN;

    private readonly Dictionary<LanguageCode, OrderedDictionary<TextKey, Entry>> _texts = [];
    private readonly SortedSet<string> _sheets = new(StringComparer.Ordinal);
    private readonly List<ContentException> _repeats = [];

    public TextLibrary(ContentFolder content)
    {
        foreach (var file in content.List("texts"))
            Read(file, content.LoadTree(file));
        // The fallback language is listed even when no file supplies it; Distinct drops it again
        // when one does.
        Languages = [.. _texts.Keys.Append(FallbackLanguage).Distinct().Order()];
    }

    public IReadOnlyList<LanguageCode> Languages { get; }

    public IReadOnlyCollection<string> Sheets => _sheets;

    /// <summary>Keys that a sheet defines in more than one file. The first definition is the one in use.</summary>
    internal IReadOnlyList<ContentException> Repeats => _repeats;

    public static TextLibrary Of(ContentFolder content) => content.Shared(static folder => new TextLibrary(folder));

    public string? Find(LanguageCode language, TextKey key) =>
        _texts.TryGetValue(language, out var texts) && texts.TryGetValue(key, out var entry) ? entry.Text : null;

    internal IReadOnlyDictionary<TextKey, Entry> EntriesOf(LanguageCode language) => _texts.GetValueOrDefault(language) ?? [];

    private void Read(string file, ContentNode tree)
    {
        if (
            file.Split('/') is not [_, var folder, var name]
            || !Enum.TryParse(folder, ignoreCase: true, out LanguageCode language)
        )
            throw new ContentOrigin(file, 1).Error("expected a path such as texts/en/UI.yaml");
        // Cutting at the first dot gives "UI" for both "UI.yaml" and "UI.feature.yaml", which is
        // what joins them into one sheet.
        var sheet = name[..name.IndexOf('.')];
        _sheets.Add(sheet);
        if (!_texts.TryGetValue(language, out var texts))
        {
            texts = [];
            _texts[language] = texts;
        }

        foreach (var (key, value) in tree.Entries)
        {
            var id = new TextKey(sheet, key.Name);
            // TryAdd leaves the earlier entry in place, so the message can still name where that
            // one was defined.
            if (!texts.TryAdd(id, new Entry(value.Text, key.Origin)))
                _repeats.Add(key.Origin.Error($"{id} is already defined at {texts[id].Origin}"));
        }
    }

    internal readonly record struct Entry(string Text, ContentOrigin Origin);
}
