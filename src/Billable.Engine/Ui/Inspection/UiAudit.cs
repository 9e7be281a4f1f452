using System.Numerics;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui.Typesetting;

namespace Billable.Engine.Ui.Inspection;

/// <summary>
/// Finds what a player could not read: text that is clipped, overlapping or too small, and missing sprites and letters.
/// </summary>
public static class UiAudit
{
    /// <summary>In canvas units.</summary>
    public const float SmallestText = 30f;

    /// <summary>One line for each finding on the screen as it stands. Let transitions end first.</summary>
    public static IReadOnlyList<string> Inspect(Stage stage)
    {
        var findings = new List<string>();
        var sprites = stage.Get<SpriteCatalog>();
        var fixedTexts = new List<FixedText>();
        foreach (var item in UiProbe.Look(stage))
        {
            var path = item.Graphic.Node.Path;
            if (item.Graphic is Image { Sprite: { Drawing: null } sprite } && !sprites.Has(sprite.Name))
                findings.Add($"{path}: there is no sprite '{sprite}'");
            if (item.Graphic is Label { CharacterCount: > 0 } label)
            {
                var problems = InspectText(stage, item, label, fixedTexts);
                findings.AddRange(problems.Select(problem => $"{path}: \"{label.PlainText}\" {problem}"));
            }
        }

        return findings;
    }

    private static List<string> InspectText(Stage stage, in DrawItem item, Label label, List<FixedText> fixedTexts)
    {
        var block = label.Typeset(item.Size);
        var problems = FindMissingGlyphs(stage, block);

        // Text that follows the world may drift anywhere, and at any scale.
        var isFixed = label.Node.FindAbove<WorldAnchor>() is null;
        var ink = Ink(block).Transform(item.ToScreen);
        if (
            block.IsClipped || (isFixed && (IsCutOff(label.Node, ink, item.Clip, stage.Get<Screen>()) || Spills(label.Node, ink)))
        )
            problems.Add("is clipped");
        if (!isFixed)
            return problems;

        var canvas = label.Node.FindAbove<Canvas>()!;
        var size = block.FontSize * item.ToScreen.Y.Length() / canvas.ScaleFactor;
        if (size < SmallestText - 0.5f)
            problems.Add(FormattableString.Invariant($"is too small ({size:0.#} units)"));

        var text = new FixedText(label, canvas, ink.Intersect(item.Clip));
        problems.AddRange(fixedTexts.Where(text.Overlaps).Select(other => $"overlaps \"{other.Label.PlainText}\""));
        fixedTexts.Add(text);
        return problems;
    }

    private static List<string> FindMissingGlyphs(Stage stage, TextBlock block)
    {
        var sprites = stage.Get<SpriteCatalog>();
        var font = stage.Get<ITextMeasure>();
        var problems = new List<string>();
        foreach (var glyph in block.Glyphs)
        {
            var canBeDrawn = glyph.Sprite is { } inline
                ? sprites.Has(inline.Name)
                : glyph.Character == '\n' || font.HasGlyph(glyph.Character);
            if (!canBeDrawn)
                problems.Add($"has '{glyph.Sprite?.Name ?? glyph.Character.ToString()}', which cannot be drawn");
        }

        return problems;
    }

    /// <summary>The lines without the air above and below the letters.</summary>
    private static Box Ink(TextBlock block)
    {
        var air = new Vector2(1, block.FontSize / 4);
        return new Box(block.Bounds.Min + air, block.Bounds.Max - air);
    }

    private static bool IsCutOff(Node node, Box ink, Box clip, Screen screen)
    {
        var view = node.FindAbove<ScrollView>();
        var shown = ink.Intersect(clip).Intersect(new Box(Vector2.Zero, screen.Size)).Size;
        return (shown.X < ink.Size.X - 1 && view is not { Horizontal: true }) || (shown.Y < ink.Size.Y - 1 && view is null);
    }

    /// <summary>Whether a layout that ran out of room has pushed the text out of it.</summary>
    private static bool Spills(Node node, Box ink)
    {
        for (var rect = node.Rect(); rect.Element is not { IgnoreLayout: true }; rect = rect.Parent)
        {
            if (rect.Parent is not { Layout: not (null or ScrollView) })
                return false;
            if (rect.Parent.ScreenBox.Grow(1) is var box && !(box.Contains(ink.Min) && box.Contains(ink.Max)))
                return true;
        }

        return false;
    }

    /// <summary>A text that stays where it is on the screen, and the area that its visible letters take.</summary>
    private readonly record struct FixedText(Label Label, Canvas Canvas, Box Ink)
    {
        // What scrolls under a sticky heading is hidden by it.
        public bool Overlaps(FixedText other) =>
            other.Canvas == Canvas
            && other.Ink.Overlaps(Ink)
            && other.Label.Node.FindAbove<StickyHeading>() == Label.Node.FindAbove<StickyHeading>();
    }
}
