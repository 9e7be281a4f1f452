/*
 * Checks where rectangles end up on the screen: scaling to the window, anchors, stacks, grids,
 * scroll views and content that follows a point in the world. The tests place elements, change one
 * thing and read the boxes again, mostly without a tick in between, so the layout must notice
 * changes by itself. Coordinates start at the bottom left and Y points up. The last test measures
 * memory and not positions.
 */
using System.Numerics;
using Billable.Engine.Graphics;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;

namespace Billable.Engine.Tests.Ui;

public sealed class LayoutTests : UiTest
{
    [Theory]
    [InlineData(1280, 800, 0, 3072, 1920)]
    [InlineData(1280, 800, 1, 3072, 1920)]
    [InlineData(360, 800, 1, 1080, 2400)]
    public void TheReferenceAreaNeverOverflowsTheWindow(int width, int height, float match, float unitsWide, float unitsHigh)
    {
        // The smaller of the two scales wins whatever the match value. For 1280 by 800 that is 800
        // / 1920, giving 1280 * 1920 / 800 = 3072 units across; for 360 by 800 it is 360 / 1080,
        // giving 2400 units in height.
        Root.Add(new CanvasScaler { MatchWidthOrHeight = match });
        Game.Get<Screen>().Resize(width, height);

        Assert.Equal(new Vector2(unitsWide, unitsHigh), Vector2.Round(Root.Rect().Size));
    }

    [Fact]
    public void AnchorsPivotAndScalePlaceARectangleWithYUp()
    {
        // The insets are left, top, right and bottom, so the frame's upper right corner is at
        // (1080 - 30, 1920 - 20) = (1050, 1900). The pinned corner lies 5 units left of it and the
        // doubled size extends left and down: 1050 - 5 - 200 = 845 and 1900 - 100 = 1800.
        var frame = Root.AddChild("Frame").Rect().Fill(new Insets(10, 20, 30, 40));
        var corner = frame.Node.AddChild("Corner").Rect().Pin(Anchor.TopRight, new Vector2(100, 50), new Vector2(-5, 0));
        corner.Transform.LocalScale = new Vector3(2);

        Assert.Equal(Box.At(845, 1800, 200, 100), corner.ScreenBox);
        corner.ScreenPosition = new Vector2(300, 400);
        Assert.Equal(new Vector2(300, 400), corner.ScreenBox.Max);
    }

    [Fact]
    public void ARowSharesItsRoomAndFollowsChangesToItsChildren()
    {
        var row = Place("Row", 520, 100, new StackLayout(Axis.Horizontal) { Spacing = 10 });
        var fixedOne = Cell(row, new() { PreferredWidth = 100 });
        var one = Cell(row, new() { Flex = 1 });
        var three = Cell(row, new() { Flex = 3 });
        // Two gaps and the fixed cell leave 520 - 20 - 100 = 400 units, which are shared 1 to 3.
        Assert.Equal([Box.At(110, 0, 100, 100), Box.At(220, 0, 300, 100)], [one.ScreenBox, three.ScreenBox]);

        // The minimum exceeds the cell's share of 100, so it takes 250 of the 400 units and leaves
        // 150 to the other.
        one.Node.Element().MinWidth = 250;
        Assert.Equal([250, 150], [one.Width, three.Width]);

        fixedOne.Node.Active = false;
        three.Node.SiblingIndex = 0;
        // With the fixed cell gone there is one gap: 520 - 10 - 250 = 260. The cell now comes
        // first and begins at 0.
        Assert.Equal(Box.At(0, 0, 260, 100), three.ScreenBox);
    }

    [Fact]
    public void AColumnFitsItsWrappedTextAndAListInItGivesWay()
    {
        var column = Place("Column", 300, 0, new StackLayout(Axis.Vertical) { Padding = 10 }).Rect();
        column.FitHeight = true;
        var label = column.Node.AddChild("Text").Add(new Label { Text = "Short", FontSize = 40 });
        var list = column.Node.AddChild("List").Add(new ScrollView());
        Cell(list.Node, new() { PreferredHeight = 500 });
        // The height is made of 20 units of padding, 50 for one line of text and 500 for the
        // list's content.
        Assert.Equal(570, column.Height);

        label.Text = "Long enough for two lines";
        Assert.Equal(620, column.Height);

        column.FitHeight = false;
        column.SizeDelta = new Vector2(300, 320);
        // The column has 300 units inside its padding. The text keeps its two lines of 50, the
        // list shrinks to the remaining 200, and the other 300 of its content can be scrolled to.
        Assert.Equal([100, 200, 300], [label.Rect.Height, MathF.Round(list.Rect.Height), MathF.Round(list.MaxOffset)]);
    }

    [Fact]
    public void AGridFillsRowsFromTheTopAndSkipsInactiveCells()
    {
        var grid = Place(
            "Grid",
            210,
            0,
            new GridLayout
            {
                Columns = 2,
                Spacing = 10,
                Justify = Align.Center,
            }
        );
        grid.Rect().FitHeight = true;
        int[] heights = [40, 999, 60, 30];
        var cells = heights.Select(height => Cell(grid, new() { PreferredHeight = height })).ToList();
        cells[1].Node.Active = false;

        // The columns are (210 - 10) / 2 = 100 wide. The inactive cell takes no place, so the
        // first row holds 40 and 60 and is 60 high. The last cell is alone in its row and centred
        // at (210 - 100) / 2 = 55; the upper row begins above it at 30 + 10 = 40.
        Assert.Equal([Box.At(110, 40, 100, 60), Box.At(55, 0, 100, 30)], [cells[2].ScreenBox, cells[3].ScreenBox]);
    }

    [Fact]
    public void ContentOverTheWorldFollowsItsNode()
    {
        var camera = Game.Root.AddChild("Camera").Add(new Camera { IsOrthographic = true });
        camera.Aim(Vector3.Zero, 45, 225, 50);
        var person = Game.Root.AddChild("Person");
        var bubble = new Node("Bubble");
        bubble.Element().PreferredSize = new Vector2(80, 60);
        person.AddChild(WorldAnchor.Over(bubble, Vector3.UnitY * 2));
        person.Transform.Position = new Vector3(1, 0, -1);
        Game.Tick();

        var head = Vector2.Round(camera.WorldToScreen(new Vector3(1, 2, -1)).AsVector2());
        // The bubble stands on the projected point: its lower edge is at that height and half of
        // its 80 units lie on either side.
        Assert.Equal(Box.At(head.X - 40, head.Y, 80, 60), bubble.Rect().ScreenBox);
    }

    [Fact]
    public void AFrameInWhichNothingChangedAllocatesNothing()
    {
        var column = Place("Column", 500, 1900, new StackLayout(Axis.Vertical));
        for (var i = 0; i < 30; i++)
            column.AddChild("Line").Add(new Label { Text = "Some <b>text</b>" });
        var drawList = Game.Get<DrawList>();
        // This first read also fills the buffers and caches, so that the measured one can do
        // without allocating.
        Assert.Equal(30, drawList.Items.Length);

        var before = GC.GetAllocatedBytesForCurrentThread();
        // Without this the second read might just return the finished list, and the test would
        // prove nothing.
        drawList.Invalidate();
        _ = drawList.Items;
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    private static UiRect Cell(Node parent, LayoutElement element) => parent.AddChild("Cell").Add(element).Rect;
}
