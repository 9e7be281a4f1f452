using System.Globalization;
using Billable.Engine.Content;
using Billable.Engine.Diagnostics;
using Billable.Engine.Storage;

namespace Billable.Engine.Localisation;

/// <summary>
/// Texts in the player's language. One that is not translated comes in English; one that is unknown, as its key.
/// </summary>
public sealed class Localizer(ContentFolder content, Preferences preferences)
{
    private const string LastLanguageKey = "last_language";

    private readonly TextLibrary _library = TextLibrary.Of(content);
    private readonly HashSet<TextKey> _misses = [];

    public event Action<LanguageCode>? LanguageChanged;

    public LanguageCode Language { get; private set; } = TextLibrary.FallbackLanguage;

    /// <summary>The languages that have texts.</summary>
    public IReadOnlyList<LanguageCode> Languages => _library.Languages;

    /// <summary>The language last switched to, in this run or an earlier one.</summary>
    public LanguageCode? LastLanguage =>
        preferences.GetString(LastLanguageKey) is var name && Enum.IsDefined(typeof(LanguageCode), name)
            ? Enum.Parse<LanguageCode>(name)
            : null;

    /// <summary>Every unknown text that was asked for.</summary>
    public IReadOnlyCollection<TextKey> Misses => _misses;

    /// <summary>False, with nothing changed, for a language that has no texts.</summary>
    public bool SwitchLanguage(LanguageCode language)
    {
        if (!Languages.Contains(language))
            return false;
        preferences.SetString(LastLanguageKey, language.ToString());
        if (language == Language)
            return true;
        Language = language;
        Log.GuardEach(LanguageChanged, language);
        return true;
    }

    public bool Has(string key, string sheet = "") => Find(key, sheet) is not null;

    /// <summary>The text of a key. With no sheet named, the first sheet that has the key gives it.</summary>
    public string Get(string key, string sheet = "")
    {
        if (Find(key, sheet) is { } text)
            return text;
        var missing = new TextKey(sheet, key);
        if (_misses.Add(missing))
            Log.Warning($"There is no text for {missing}.");
        return key;
    }

    /// <summary>The text with its placeholders {0}, {1} and so on filled in.</summary>
    public string Format(string key, string sheet, params ReadOnlySpan<object?> values) =>
        string.Format(CultureInfo.InvariantCulture, Get(key, sheet), values);

    private string? Find(string key, string sheet) => sheet.Length > 0 ? Find(new TextKey(sheet, key)) : FindInAnySheet(key);

    private string? FindInAnySheet(string key) =>
        _library.Sheets.Select(sheet => Find(new TextKey(sheet, key))).FirstOrDefault(text => text is not null);

    private string? Find(TextKey key) => _library.Find(Language, key) ?? _library.Find(TextLibrary.FallbackLanguage, key);
}
