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
        var font = stage.Get<ITextMeasure>();
        var earlier = new List<(Label Label, Canvas Canvas, Box Ink)>();
        foreach (var item in UiProbe.Look(stage))
        {
            var node = item.Graphic.Node;
            if (item.Graphic is Image { Sprite: { Drawing: null } sprite } && !sprites.Has(sprite.Name))
                findings.Add($"{node.Path}: there is no sprite '{sprite}'");
            if (item.Graphic is not Label { CharacterCount: > 0 } label)
                continue;

            void Report(string problem) => findings.Add($"{node.Path}: \"{label.PlainText}\" {problem}");
            var block = label.Typeset(item.Size);
            var canvas = node.FindAbove<Canvas>()!;
            var ink = Ink(block).Transform(item.ToScreen);
            var size = block.FontSize * item.ToScreen.Y.Length() / canvas.ScaleFactor;

            // Text that follows the world may drift anywhere, and at any scale.
            var isFixed = node.FindAbove<WorldAnchor>() is null;
            if (block.IsClipped || (isFixed && (IsCutOff(node, ink, item.Clip, stage.Get<Screen>()) || Spills(node, ink))))
                Report("is clipped");
            if (isFixed && size < SmallestText - 0.5f)
                Report(FormattableString.Invariant($"is too small ({size:0.#} units)"));
            foreach (var glyph in block.Glyphs)
            {
                if (
                    glyph.Sprite is { } inline
                        ? !sprites.Has(inline.Name)
                        : glyph.Character != '\n' && !font.HasGlyph(glyph.Character)
                )
                    Report($"has '{glyph.Sprite?.Name ?? glyph.Character.ToString()}', which cannot be drawn");
            }

            ink = ink.Intersect(item.Clip);
            foreach (var other in earlier.Where(other => isFixed && other.Canvas == canvas && other.Ink.Overlaps(ink)))
            {
                // What scrolls under a sticky heading is hidden by it.
                if (node.FindAbove<StickyHeading>() != other.Label.Node.FindAbove<StickyHeading>())
                    continue;
                Report($"overlaps \"{other.Label.PlainText}\"");
            }

            if (isFixed)
                earlier.Add((label, canvas, ink));
        }

        return findings;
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
}
