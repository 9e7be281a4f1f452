/*
 * Checks how labels are typeset, how their tags are read and what the audit reports about them.
 * The first two tests typeset a label directly and look at its glyphs, with no stage involved in
 * the result. The last one places labels in the scene and compares the complete list of messages,
 * so both an extra and a missing one make it fail.
 */
using System.Numerics;
using Billable.Engine.Ui;
using Billable.Engine.Ui.Inspection;
using Billable.Engine.Ui.Typesetting;

namespace Billable.Engine.Tests.Ui;

public sealed class LabelTests : UiTest
{
    /// <summary>
    /// In the expected text a bar separates rows. A limit of 0 lines means no limit, so the text
    /// wraps at full size. With a limit of one line the text first shrinks, as at a width of 300,
    /// and is cut with an ellipsis only if that is not enough, as at 150. A single word too wide
    /// for its row has nowhere to wrap and shrinks even without a limit.
    /// </summary>
    [Theory]
    [InlineData("Order in the court", 400, 0, "Order in the court", false, false)]
    [InlineData("Order in the court", 250, 0, "Order in the |court", false, false)]
    [InlineData("Order in the court", 300, 1, "Order in the court", true, false)]
    [InlineData("Order in the court", 150, 1, "Order in…", true, true)]
    [InlineData("One\n\nTwo<br>Three", 400, 0, "One\n|\n|Two\n|Three", false, false)]
    [InlineData("Cross-examine", 200, 0, "Cross-|examine", false, false)]
    [InlineData("Due in 1h 25m 5s", 280, 0, "Due in |1h 25m 5s", false, false)]
    [InlineData("Hire a lawyer and put them in it", 610, 0, "Hire a lawyer and put |them in it", false, false)]
    [InlineData("Jurisprudence", 230, 0, "Jurisprudence", true, false)]
    public void TextWrapsThenShrinksThenIsCut(string text, float width, int maxLines, string lines, bool shrinks, bool isClipped)
    {
        var block = new Label
        {
            Text = text,
            FontSize = 40,
            MaxLines = maxLines,
        }.Typeset(new Vector2(width, 500));

        // Glyphs of the same height form a row. Line breaks are glyphs too and belong to the row
        // they end, so an empty line shows up as a lone "\n".
        var rows = block.Glyphs.ToArray().GroupBy(glyph => glyph.Position.Y, glyph => glyph.Character);
        Assert.Equal(lines, string.Join('|', rows.Select(row => string.Concat(row))));
        Assert.Equal(shrinks, block.FontSize < 40);
        Assert.Equal(isClipped, block.IsClipped);
    }

    [Fact]
    public void TagsStyleTheTextAndDoNotCountAsCharacters()
    {
        // The inner closing tag must bring back red, not the default colour. "<3" and "<x>" are
        // not known tags and stay in the text, which makes 4 + 7 = 11 characters.
        const string Text = "<color=#FF0000>a<color=#00FF00><b>b</b></color><i>c</i></color>d <3 <x>";
        var label = new Label { Text = Text, MaxVisibleCharacters = 1 };
        var red = new Rgba(1, 0, 0);
        var green = new Rgba(0, 1, 0);

        Assert.Equal("abcd <3 <x>", label.PlainText);
        Assert.Equal(11, label.CharacterCount);
        GlyphStyle[] expected =
        [
            new(FontWeight.SemiBold, false, red),
            new(FontWeight.ExtraBold, false, green),
            new(FontWeight.SemiBold, true, red),
            default,
        ];
        // The label shows only one character, but the glyphs of the hidden ones are there with
        // their styles.
        Assert.Equal(expected, label.Typeset(new Vector2(900)).Glyphs[..4].ToArray().Select(glyph => glyph.Style));
    }

    [Fact]
    public void TheAuditReportsWhatCannotBeRead()
    {
        (string Name, float Width, float Y, float Size)[] labels =
        [
            ("Fine", 400, 0, 36),
            ("Tiny", 400, 100, 24),
            ("Narrow", 60, 200, 36),
            ("Over", 400, 10, 36),
            ("Offscreen", 400, 1890, 36),
        ];
        // Each label is 50 units high. "Over" begins at 10 and so cuts into "Fine", which ends at
        // 50; "Offscreen" would reach up to 1940.
        foreach (var (name, width, y, size) in labels)
            Place(name, width, 50, new Label { Text = "Objection", FontSize = size }).Rect().AnchoredPosition = new Vector2(0, y);
        Place("Icon", 50, 50, new Image { Sprite = "../nowhere" });

        string[] expected =
        [
            "Ui/Tiny: \"Objection\" is too small (24 units)",
            "Ui/Narrow: \"Objection\" is clipped",
            "Ui/Over: \"Objection\" overlaps \"Objection\"",
            "Ui/Offscreen: \"Objection\" is clipped",
            "Ui/Icon: there is no sprite '../nowhere'",
        ];
        Assert.Equal(expected, UiAudit.Inspect(Game.Stage));
    }
}
