/*
 * Drags, taps and scrolls lists on a test HUD and checks the offset, page, dots or tooltip that
 * results. AddPages builds a pager of three cards with dots and settles it, so its layout is ready
 * when a test begins to drag. AddList builds a plain vertical list and leaves ticking to the
 * caller. Expected numbers follow from the sizes set in these two helpers.
 */
using System.Numerics;
using Billable.Engine;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Testing;

namespace Billable.Firm.Tests.Ui;

public sealed class ScrollingTests : IDisposable
{
    private readonly HudStage _hud = new();

    public void Dispose() => _hud.Dispose();

    /// <summary>
    /// A drag of 120 pixels is too short to turn the page. One of 300 turns it under Slide but
    /// falls back under CenterNearElement, and dragging right on the first page has nowhere to go.
    /// </summary>
    [Theory]
    [InlineData(-120, ePaginationMode.Slide, 0)]
    [InlineData(-300, ePaginationMode.Slide, 1)]
    [InlineData(300, ePaginationMode.Slide, 0)]
    [InlineData(-300, ePaginationMode.CenterNearElement, 0)]
    public void ADragThatStartsOnACardsButtonSnapsToAPage(float pixels, ePaginationMode mode, int page)
    {
        var pages = AddPages(mode);

        _hud.Stage.DragFrom("Card0", pixels, 0);
        _hud.Settle();

        Assert.Equal(page, pages.CurrentIndex);
        // Three pages rest at progress 0, 0.5 and 1, hence page / 2.
        Assert.Equal(page / 2f, pages.Node.Require<ScrollView>().Progress, tolerance: 0.001f);
        Assert.Equal(page, pages.Dots!.Node.Children.ToList().FindIndex(dot => dot.Require<Image>().Color == Rgba.White));
    }

    [Fact]
    public void TheButtonThatATutorialPointsAtDoesNotMoveItsList()
    {
        var pages = AddPages(ePaginationMode.Slide);
        // The same drag turns the page in the test above, so an offset of 0 here comes from naming
        // the button as the clickable object.
        _hud.Ui.InputModule.ClickableObject = "Card0";

        _hud.Stage.DragFrom("Card0", -300, 0);
        _hud.Settle();

        Assert.Equal(0, pages.Node.Require<ScrollView>().Offset);
    }

    [Fact]
    public void HalfwaySnapsToTheEarlierCardAndARefreshDropsSpareDots()
    {
        var pages = AddPages(ePaginationMode.Slide);
        // The pages rest at 0, 0.5 and 1. 0.75 is equally far from the last two and goes to the
        // earlier, while 1.4 and -1 lie outside and go to the nearest end.
        Assert.Equal([0.5f, 1f, 0f], [pages.NearPoint(0.75f, out _), pages.NearPoint(1.4f, out _), pages.NearPoint(-1f, out _)]);

        // The spare dot is switched off and stays among the children, so three values are still
        // expected.
        pages.Content.Node.Children[2].Active = false;
        pages.Refresh();
        _hud.Settle();

        Assert.Equal([true, true, false], pages.Dots!.Node.Children.Select(dot => dot.Active));
    }

    /// <summary>
    /// Ten rows of 200 make 2000, and a largest offset of 1700 means that 300 are in view. Row 5
    /// starts at 1000 and is centred at 1000 - (300 - 200) / 2 = 950. Row 9 would need 1800 or 1750
    /// and stops at 1700; row 0 cannot go below 0.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(5, 1000, 950)]
    [InlineData(9, 1700, 1700)]
    public void ScrollingToAnItemStopsAtTheEndsOfTheList(int index, float top, float centred)
    {
        var list = AddList();
        var item = list.Content.Node.Children[index].Rect();

        list.ScrollToTop(item, 0.2f);
        _hud.Settle();
        Assert.Equal(top, list.Offset, tolerance: 0.1f);

        // Without a duration the offset changes at once, so no Settle is needed.
        list.ScrollToCenter(item);
        Assert.Equal(centred, list.Offset, tolerance: 0.1f);
    }

    [Fact]
    public void ATooltipSurvivesTheTapThatOpenedItButNotTheNextTapOrAScroll()
    {
        var list = AddList();
        var tooltip = _hud.Place("Tooltip", 600).Add(new TickedTooltip()).Widget;
        var info = list.Content.Node.Children[0].Add<ZodButtonBase>();
        info.Initialize();
        info.OnClick += () => tooltip.Toggle("Because", info.Node.Rect());

        _hud.Stage.ClickOn("Row0");
        _hud.Settle();
        Assert.Equal(1f, tooltip.Node.Group().Alpha);
        _hud.Stage.ClickOn("Row0");
        Assert.Null(tooltip.Target);

        _hud.Stage.ClickOn("Row0");
        // This tap goes straight into the input state and not through the row's button, so Toggle
        // is not what closes the tooltip.
        _hud.Stage.Get<Engine.Input.InputState>().PushTap(Vector2.One);
        _hud.Settle();
        Assert.Equal(0f, tooltip.Node.Group().Alpha);

        _hud.Stage.ClickOn("Row0");
        // Moving the offset in code counts as a scroll too; the tooltip notices it on the next
        // tick.
        list.Offset = 20;
        _hud.Stage.Tick();
        Assert.Null(tooltip.Target);
    }

    private ScrollView AddList()
    {
        var list = _hud.Place("List").Add(new ScrollView());
        var content = list.Node.AddChild("Content").Add(new StackLayout(Axis.Vertical)).Node;
        for (var i = 0; i < 10; i++)
            content.AddChild($"Row{i}").Element().PreferredHeight = 200;
        return list;
    }

    private PaginationScroll AddPages(ePaginationMode mode)
    {
        var node = _hud.Ui.Node.AddChild("Pages").Add(new ScrollView(Axis.Horizontal) { Paged = true }).Node;
        var content = node.AddChild("Content").Add(new StackLayout(Axis.Horizontal)).Node;
        for (var i = 0; i < 3; i++)
        {
            var card = content.AddChild("Page").Add<Card>().Node;
            card.Element().Flex = 1;
            // The button lies inside the card, so a drag that begins on it has to reach the scroll
            // view further up.
            _hud.Place($"Card{i}", parent: card).Add<ZodButtonBase>().Initialize();
        }

        var dots = new PaginationDotsWidget
        {
            DotTemplate = new(() => new Node("Dot").Add<Image>().Node),
            SelectedColor = Rgba.White,
        };
        var pages = node.Add(new PaginationScroll { BehaviourWhenSameElement = mode, Dots = _hud.Place("Dots").Add(dots) });
        pages.Refresh();
        _hud.Settle();
        return pages;
    }

    private sealed class Card : Component, IPaginationScrollElementHandler
    {
        public void OnScroll() { }

        public void OnSelect() { }
    }

    /// <summary>
    /// The widget does its work over time in Tick, so this component passes every update on to it.
    /// </summary>
    private sealed class TickedTooltip : Component
    {
        public VendrelInfoWidget Widget { get; } = new();

        protected override void OnCreated()
        {
            Node.Add(Widget).DescriptionLabel = Node.Add<Label>();
            Widget.Initialize();
        }

        protected override void OnUpdate(float deltaTime) => Widget.Tick(deltaTime);
    }
}
