/*
 * Tests how menus open, cover each other and close on the firm's UI stack, and what the HUD, top
 * bar and world camera do meanwhile. The constructor builds a HudStage with two controllers, a
 * fake top bar and a plain HUD, then shows the main menu. Sheet has a header, counters and a slide
 * animation, while Card keeps the defaults of ZodMenu. Open and Back each wait for the transition
 * to end, so checks after them see a settled stack.
 */
using Billable.Engine.Graphics;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Cameras;
using Billable.Testing;

namespace Billable.Firm.Tests.Ui;

public sealed class MenuStackTests : IDisposable
{
    private readonly FakeTopBar _topBar = new();
    private readonly Node _camera = WorldCamera.Build(45, 45, 50);
    private readonly HudStage _hud;

    public MenuStackTests()
    {
        _hud = new HudStage(
            [typeof(SheetController), typeof(CardController)],
            builder => builder.Install(new ZodCameraInstaller(_camera)),
            ui =>
            {
                // HudStage runs this callback before it initializes the UI, so the top bar and HUD
                // are already in place by then.
                ui.TopBar = _topBar;
                ui.Hud = ui.Node.AddChild("Hud").Add<Plain>();
            }
        );
        _hud.Stage.Root.AddChild(_camera);
        Ui.ShowMainMenu();
        _hud.Settle();
    }

    private ZodUISystem Ui => _hud.Ui;

    private SheetController Sheet => Ui.Controller<SheetController>();

    private CardController Card => Ui.Controller<CardController>();

    public void Dispose() => _hud.Dispose();

    [Fact]
    public void AMenuHasNoNodesUntilItIsNeededAndIsNamedAfterItsClass()
    {
        // Asking for IsVisible must not build the menu, or the container would no longer be empty
        // on the next line.
        Assert.False(Sheet.IsVisible);
        Assert.Empty(Ui.MenusContainer.Node.Children);

        Sheet.ShowMenu();
        _hud.Settle();

        Assert.Same(Sheet.Menu.Node, _hud.Stage.Root.Find(nameof(SheetMenu)));
    }

    [Fact]
    public void TheHudLeavesBeforeTheFirstMenuAndReturnsWithFocusAfterTheLast()
    {
        // Reading Menu builds its nodes without showing them, so the content can be found while
        // still inactive.
        var content = Sheet.Menu.Node.Find("Content", includeInactive: true)!;
        Sheet.ShowMenu();
        _hud.Stage.Run(0.15);
        // After 0.15 seconds the HUD is still on its way out, and the menu's content must wait for
        // it.
        Assert.False(content.IsActiveInTree);
        _hud.Settle();
        Assert.False(Ui.Hud!.IsVisible);
        Assert.Equal(1f, content.Group().Alpha);
        Assert.Equal(0f, content.Rect().AnchoredPosition.Y);

        Open(Card);
        Back();
        // The sheet is still open beneath the closed card, so the HUD stays away until the second
        // Back.
        Assert.False(Ui.Hud.IsVisible);
        Back();
        Assert.True(Ui.Hud.IsVisible);
        Assert.True(Ui.Hud.HasFocus);
    }

    [Fact]
    public void TheTopBarFollowsTheMenuInFront()
    {
        Open(Sheet);
        Assert.Equal(HeaderCounters.Money, _topBar.Shown);
        Assert.Equal(101, _topBar.Order);
        Open(Card);
        // Card has no header, so the bar is hidden and keeps the order of 101 it got from the
        // sheet.
        Assert.Null(_topBar.Shown);
        Assert.Equal(101, _topBar.Order);
        Back();
        Assert.Equal(HeaderCounters.Money, _topBar.Shown);
        Back();
        // With no menu left, the bar goes back to the HUD's full set of counters.
        Assert.Equal(HeaderCounters.All, _topBar.Shown);
    }

    [Fact]
    public void TheWorldStaysHiddenUntilTheLastMenuThatCoversItCloses()
    {
        var world = _hud.Stage.Get<RenderWorld>();
        Card.Menu.HideCamera = true;
        Sheet.Menu.HideCamera = true;

        Open(Sheet);
        Open(Card);
        Back();
        // Card has closed, but the sheet below it also hides the camera, so the world must not
        // return yet.
        Assert.Null(world.Camera);
        Back();
        Assert.NotNull(world.Camera);
    }

    [Fact]
    public void ClosingByTheBackKeyLeavesTheControllerSubscribedButReopeningNeverDoublesIt()
    {
        Open(Card);
        Back();
        // Back does not unsubscribe, unlike HideMenu. The next opening must therefore not add a
        // second subscription, or the count would be 2 here and HideMenu would leave 1.
        Assert.Equal(1, Card.Subscriptions);

        Open(Card);
        Assert.Equal(1, Card.Subscriptions);
        Card.HideMenu();
        Assert.Equal(0, Card.Subscriptions);
    }

    [Fact]
    public void AClosedMenuCompletesItsWidgetsTweens()
    {
        Open(Card);
        // An interval of 60 seconds cannot end by itself while Back settles, so only closing the
        // menu can complete it.
        var counting = Card.Menu.AnimationId.Sequence().AppendInterval(60);

        Back();

        Assert.True(counting.IsComplete);
    }

    [Fact]
    public void WithoutANotchTheTopsMoveUpAndTheHudsBottomStays()
    {
        var screen = Ui.Container;
        var hud = Ui.Hud!.Node.Rect();

        Assert.Equal(90f, Ui.TopBarRect.AnchoredPosition.Y);
        Assert.Equal(40f, Ui.MenusContainer.AnchoredPosition.Y);
        Assert.Equal(0f, hud.ScreenBox.Min.Y, tolerance: 0.01f);
        // The HUD reaches 90 units above the container while its lower edge stays at 0, so its
        // height grows by 90.
        Assert.Equal(screen.Height + 90, hud.Height, tolerance: 0.01f);
    }

    private void Open<T>(MenuController<T> controller)
        where T : ZodMenu, new()
    {
        controller.ShowMenu();
        _hud.Settle();
    }

    private void Back()
    {
        // Goes through the back key and not through HideMenu, which the subscription test depends
        // on.
        _hud.Stage.PressBack();
        _hud.Settle();
    }

    [Fact]
    public void WhateverHappensInAFrameRefreshesEachOpenMenuOnceAlsoACoveredOne()
    {
        Sheet.ShowMenu();
        _hud.Settle();
        Card.ShowMenu();
        _hud.Settle();
        var before = Sheet.Menu.Refreshes;

        // Two requests before one tick must lead to one refresh, and the sheet gets it although
        // the card covers it.
        Ui.RefreshMenus();
        Ui.RefreshMenus();
        _hud.Stage.Tick();
        Assert.Equal(before + 1, Sheet.Menu.Refreshes);

        _hud.Stage.Run(2.5);
        // Two more refreshes come within 2.5 seconds without a request, so open menus are also
        // refreshed at intervals.
        Assert.Equal(before + 3, Sheet.Menu.Refreshes);
    }

    private sealed class Plain : ZodMenu;

    private sealed class SheetMenu : ZodMenu
    {
        public int Refreshes { get; private set; }

        public override void Refresh() => Refreshes++;

        protected override void BuildLayout()
        {
            ShowHeader = true;
            Counters = HeaderCounters.Money;
            // The animation moves and fades this child, which is the Content that the HUD test
            // looks up by name.
            MenuAnimation = Node.Add(new SlideBottomMenuAnimation { Content = Node.AddChild("Content").Group() });
        }
    }

    private sealed class SheetController : MenuController<SheetMenu>;

    private sealed class CardController : MenuController<Plain>
    {
        /// <summary>
        /// A balance, not a total: subscribing adds one and unsubscribing takes one away, so 2
        /// would mean a double subscription.
        /// </summary>
        public int Subscriptions { get; private set; }

        protected override void SubscribeToEventsInternal() => Subscriptions++;

        protected override void UnSubscribeToEventsInternal() => Subscriptions--;
    }

    /// <summary>
    /// Records the last call to each method; Hide clears the counters but leaves the order.
    /// </summary>
    private sealed class FakeTopBar : ITopBar
    {
        public HeaderCounters? Shown { get; private set; }

        public int Order { get; private set; }

        public void Show(HeaderCounters counters) => Shown = counters;

        public void Hide() => Shown = null;

        public void ChangeSortingOrder(int order) => Order = order;

        public void Initialize() { }

        public void Dispose() { }

        public void Tick(float deltaTime) { }

        public void HideMoneyChangedTab() { }
    }
}
