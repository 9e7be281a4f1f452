/*
 * Checks what the draw list contains and in which order, and how a partly visible label is set.
 * The tests place canvases, groups and panels and read the items through Drawn, which copies one
 * property out of each.
 */
using System.Numerics;
using Billable.Engine.Ui;

namespace Billable.Engine.Tests.Ui;

public sealed class DrawOrderTests : UiTest
{
    [Fact]
    public void CanvasesAreDrawnBySortingOrderAndEqualOnesInSceneOrder()
    {
        // More than a few, because an unstable sort still keeps the order of a short list.
        var canvases = Enumerable.Range(0, 60).Select(i => new Canvas { SortingOrder = 3 - (i % 3) }).ToList();
        foreach (var canvas in canvases)
            Place("Layer", 10, 10, canvas, new Panel());

        // The sorting orders repeat as 3, 2, 1. OrderBy is a stable sort, so the expected list
        // keeps canvases of equal order as they were placed.
        Assert.Equal(
            canvases.OrderBy(canvas => canvas.SortingOrder).Select(canvas => canvas.Node),
            Drawn(item => item.Graphic.Node)
        );
    }

    [Fact]
    public void TheAlphasOfNestedGroupsMultiplyAndWhatCannotBeSeenIsNotDrawn()
    {
        var outer = Place("Outer", 10, 10, new CanvasGroup { Alpha = 0.5f }, new Panel());
        outer.AddChild("Inner").Add(new CanvasGroup { Alpha = 0.5f }).Node.Add<Panel>();
        outer.AddChild("Gone").Add(new CanvasGroup { Alpha = 0f }).Node.Add<Panel>();

        // The inner panel gets 0.5 * 0.5 = 0.25, and the one with an alpha of zero yields no item.
        Assert.Equal([0.5f, 0.25f], Drawn(item => item.Alpha));
    }

    [Fact]
    public void AHalfTypedWordAlreadyStandsWhereItWillEnd()
    {
        var whole = new Label { Text = "Order in the court", FontSize = 40 };
        var typed = new Label
        {
            Text = whole.Text,
            FontSize = 40,
            MaxVisibleCharacters = 14,
        };
        var size = new Vector2(250, 500);

        // The fourteenth character is the "c" of "court", which wraps at this width. It must stand
        // on the second line from the start and not jump there when the word is complete.
        Assert.Equal(whole.Typeset(size).Glyphs[..14].ToArray(), typed.Typeset(size).Glyphs[..14].ToArray());
    }

    private IEnumerable<T> Drawn<T>(Func<DrawItem, T> part) => Game.Get<DrawList>().Items.ToArray().Select(part);
}
