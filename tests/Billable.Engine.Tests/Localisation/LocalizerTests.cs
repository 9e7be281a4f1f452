/*
 * Checks text lookup, language switching and the consistency check over one small set of English
 * and Spanish files. The constructor writes the files with deliberate flaws: a repeated key, a
 * missing translation, a differing placeholder and a stray key. Each stage test starts its own
 * game on that content.
 */
using Billable.Engine.Content;
using Billable.Engine.Localisation;
using Billable.Testing;

namespace Billable.Engine.Tests.Localisation;

public sealed class LocalizerTests : IDisposable
{
    private readonly ScratchFolder _folder = new();
    private readonly ContentFolder _content;

    public LocalizerTests()
    {
        _folder.WithFile("texts/en/UI.yaml", "OK: Fine\nCOST: Costs {0}");
        // UI.shop.yaml adds to the same UI table as UI.yaml, which is what makes its OK a repeat.
        _folder.WithFile("texts/en/UI.shop.yaml", "BUY: Buy\nOK: Again");
        _content = _folder.WithFile("texts/es/UI.yaml", "OK: Vale\nCOST: Cuesta {1}\nSTRAY: Perdido");
    }

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void FallsBackToEnglishAndThenToTheKey()
    {
        using var game = new TestStage(content: _content);
        var texts = game.Get<Localizer>();
        texts.SwitchLanguage(LanguageCode.ES);

        // BUY has no Spanish text and falls back to English, which is not counted as a miss. SHOP
        // has no OK in either language, so the key itself is returned and recorded.
        Assert.Equal(
            ["Vale", "Buy", "Buy", "OK"],
            [texts.Get("OK", "UI"), texts.Get("BUY", "UI"), texts.Get("BUY"), texts.Get("OK", "SHOP")]
        );
        Assert.Equal([new TextKey("SHOP", "OK")], texts.Misses);
    }

    [Fact]
    public void ASwitchIsAnnouncedAndRememberedUnlessTheLanguageHasNoTexts()
    {
        using var game = new TestStage(content: _content);
        var texts = game.Get<Localizer>();
        var heard = new List<string>();
        // Reading a text inside the handler proves that the new language is already in use when
        // the event is raised.
        texts.LanguageChanged += _ => heard.Add(texts.Get("OK", "UI"));

        Assert.True(texts.SwitchLanguage(LanguageCode.ES));
        Assert.False(texts.SwitchLanguage(LanguageCode.JA));
        game.Restart();

        Assert.Equal(["Vale"], heard);
        Assert.Equal(LanguageCode.ES, game.Get<Localizer>().LastLanguage);
    }

    [Fact]
    public void TheCheckFindsRepeatsGapsStraysAndOtherPlaceholders() =>
        Assert.Collection(
            TextCheck.Run(new TextLibrary(_content)).Select(finding => finding.Message),
            repeat => Assert.StartsWith("content/texts/en/UI.yaml:1: UI/OK is already defined", repeat),
            gap => Assert.EndsWith("UI/BUY has no ES translation", gap),
            placeholders => Assert.StartsWith("content/texts/es/UI.yaml:2: UI/COST has other placeholders", placeholders),
            stray => Assert.EndsWith("UI/STRAY is not among the English texts", stray)
        );
}
