/*
 * Writes the label when the node is enabled and on each language change while it stays enabled,
 * remembering the language last written so that a change missed while disabled is caught up on at
 * the next enable.
 */
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;

namespace Billable.Framework.Ui;

/// <summary>Keeps its node's label filled with one text in the current language.</summary>
public sealed class TextLocalize(string key = "", string sheet = "") : Component
{
    private LanguageCode? _lastLanguageCode;

    public string Key { get; set; } = key;

    public string Sheet { get; set; } = sheet;

    private Localizer Texts => Stage.Get<Localizer>();

    /// <summary>
    /// Setting Key or Sheet does not refresh the label by itself, so call this afterwards.
    /// </summary>
    public void Localize()
    {
        Node.Get<Label>()?.Text = Key.Length == 0 ? "" : Texts.Get(Key, Sheet);
        _lastLanguageCode = Texts.Language;
    }

    protected override void OnEnabled()
    {
        Texts.LanguageChanged += ChangedLanguage;
        if (_lastLanguageCode != Texts.Language)
            Localize();
    }

    protected override void OnDisabled() => Texts.LanguageChanged -= ChangedLanguage;

    private void ChangedLanguage(LanguageCode code) => Localize();
}
