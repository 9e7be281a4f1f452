/*
 * Tests the buy button, the switch, the tabs and the alert badge on a HudStage, where taps and
 * time are simulated. Helpers such as AddTabs build a control, set its parts and only then call
 * Initialize. The stage's Balance decides what can be afforded, starting at 10. Transitions need
 * time to run, so tests call Settle before they look at an end state, or leave it out to look at a
 * change halfway.
 */
using System.Globalization;
using System.Numerics;
using Billable.Engine;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Engine.Ui.Inspection;
using Billable.Firm.Ui.Kit.Alerts;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Kit.Tabs;
using Billable.Testing;

namespace Billable.Firm.Tests.Ui;

public sealed class ControlTests : IDisposable
{
    private readonly HudStage _hud = new() { Balance = 10 };

    public void Dispose() => _hud.Dispose();

    /// <summary>
    /// Tokens are cut to whole numbers before they are compared, so 10.9 is written as 10 and a
    /// balance of 10 pays for it. Gems stay enabled at 1,200 although the balance is too low. Money
    /// keeps its decimals, so 10.50 is too much.
    /// </summary>
    [Theory]
    [InlineData(eCurrencyType.MONEY, 0, "Free", true)]
    [InlineData(eCurrencyType.MONEY, 10.5, "10.50", false)]
    [InlineData(eCurrencyType.TOKENS, 10.9, "10", true)]
    [InlineData(eCurrencyType.TOKENS, 1200, "1,200", false)]
    [InlineData(eCurrencyType.GEMS, 1200, "1,200", true)]
    public void ABuyButtonWritesItsPriceAndIsEnabledByTheBalance(eCurrencyType type, double price, string text, bool enabled)
    {
        // The expected texts use a point for decimals and a comma for thousands, which the culture
        // of the machine could change.
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        var button = AddBuyButton(type);

        button.SetPrice(price);

        Assert.Equal(text, button.PriceLabel.Text);
        Assert.Equal(enabled, button.Interactable);
        Assert.Equal(enabled ? Rgba.White : Rgba.Black, button.PriceLabel.Color);
    }

    [Fact]
    public void ABuyButtonFollowsTheBalanceAtEachTickUnlessItIsForcedOff()
    {
        var button = AddBuyButton(eCurrencyType.MONEY);
        button.SetPrice(50);

        // A price equal to the balance can be paid, so from here only ForceDisable holds the
        // button off. It is ticked by hand because a new balance takes effect in Tick.
        _hud.Balance = 50;
        button.ForceDisable = true;
        button.Tick(0);
        Assert.False(button.Interactable);
        button.ForceDisable = false;
        button.Tick(0);
        Assert.True(button.Interactable);
    }

    [Theory]
    [InlineData(eCurrencyType.MONEY, false, 1)]
    [InlineData(eCurrencyType.MONEY, true, 0)]
    [InlineData(eCurrencyType.GEMS, false, 0)]
    [InlineData(eCurrencyType.TOKENS, false, 0)]
    public void OnlyAPriceInMoneyTakesASecondClickAndOnlyOneOnAControl(eCurrencyType type, bool isOnWorld, int expected)
    {
        // Stands on the same spot as the buy button, so the first tap lands on it, or on no
        // control when it is inactive.
        _hud.Place("Before").Add<Button>().Node.Active = !isOnWorld;
        var button = AddBuyButton(type);
        // Has to be located while the button is active, since the first click hides it.
        var place = UiProbe.Locate(_hud.Stage.Stage, "Buy");
        var bought = 0;
        button.OnClick += () => bought++;

        Click(isOnPrice: false);
        Click(isOnPrice: true);

        Assert.Equal(expected, bought);

        void Click(bool isOnPrice)
        {
            // The first tap is made with the buy button hidden and the second with it shown, both
            // at the same place, so the button itself is hit only by a second click.
            button.Node.Active = isOnPrice;
            _hud.Settle();
            _hud.Stage.Get<InputState>().PushTap(place);
            _hud.Stage.Tick(2);
        }
    }

    [Fact]
    public void ASwitchReportsClicksButNotValuesSetByItsHost()
    {
        var node = _hud.Place("Switch");
        var toggle = node.Add(
            new ToggleButton
            {
                BackgroundOff = node.Add<Image>(),
                Handle = node.AddChild("Handle").Rect(),
                HandleOnPosition = Vector2.UnitX,
            }
        );
        var values = new List<bool>();
        toggle.Initialize();
        toggle.OnValueChanged += values.Add;

        _hud.Stage.ClickOn("Switch");
        _hud.Stage.ClickOn("Switch");
        toggle.UpdateSwitch(false, immediateSwitch: true);
        _hud.Settle();

        // The switch starts on, so the first click reports false. The value set by UpdateSwitch
        // adds no third entry, though it does move the handle back and show the off background.
        Assert.Equal([false, true], values);
        Assert.Equal(Vector2.Zero, toggle.Handle.AnchoredPosition);
        Assert.Equal(1f, toggle.BackgroundOff.Alpha);
    }

    [Fact]
    public void ATabAnnouncesItsPageAtOnceAndChangesToItAfterTheFade()
    {
        var tabs = AddTabs();
        var announced = new List<int>();
        tabs.OnSubMenuSelectedEvent += announced.Add;

        _hud.Stage.ClickOn("Tab0");
        _hud.Stage.ClickOn("Tab1");
        _hud.Stage.ClickOn("Tab2");
        // Tab0 is already current and Tab2 is clicked while the change to Tab1 still runs, so
        // neither is announced.
        Assert.Equal([1], announced);
        Assert.Same(tabs.SubMenus[0], tabs.CurrentSubMenu);

        _hud.Settle();
        Assert.Same(tabs.SubMenus[1], tabs.CurrentSubMenu);
        Assert.Equal([false, true, false], tabs.SubMenus.Select(page => page.IsVisible));
        Assert.Equal([false, true, false], tabs.TabButtonsGroup.TabButtons.Select(tab => tab.IsSelected));
    }

    [Fact]
    public void APageChosenInCodeWinsOverAChangeStillUnderWay()
    {
        var tabs = AddTabs();
        _hud.Stage.ClickOn("Tab1");

        // The click on Tab1 has begun a fade towards page 1, which must not replace page 2 when
        // its time comes.
        tabs.SetCurrentSubMenu(2, setVisual: true);
        _hud.Settle();

        Assert.Equal(tabs.SubMenus[2], tabs.CurrentSubMenu);
        Assert.Equal(2, tabs.TabButtonsGroup.CurrentTabButton!.Index);
        Assert.Equal([false, false, true], tabs.SubMenus.Select(page => page.IsVisible));
    }

    /// <summary>
    /// Above 9 the text stays at +9, and zero or less hides the badge and empties its label.
    /// </summary>
    [Theory]
    [InlineData(-2, "")]
    [InlineData(0, "")]
    [InlineData(9, "9")]
    [InlineData(12, "+9")]
    public void ABadgeCountsUpToNine(int count, string text)
    {
        var alert = AddAlert(new Rule { Count = count });

        alert.Refresh();

        Assert.Equal(text.Length > 0, alert.IsVisible);
        Assert.Equal(text, alert.Label!.Text);
    }

    [Fact]
    public void APulseGoesOnThroughARefreshAndEndsOnTheRestColour()
    {
        var rule = new Rule { Pulses = true };
        var alert = AddAlert(rule);
        alert.Refresh();
        _hud.Stage.Run(0.4);
        alert.Refresh();
        _hud.Stage.Run(0.4);
        // After 0.8 seconds the colour has reached the black alert colour. Had the refresh at 0.4
        // started the pulse again, it would be only 0.4 seconds in.
        Assert.Equal(0f, alert.Background.Color.R, tolerance: 0.01f);

        rule.Pulses = false;
        alert.Refresh();
        _hud.Settle();
        Assert.Equal(Rgba.White, alert.Background.Color);
    }

    private DeactivableBuyButton AddBuyButton(eCurrencyType type)
    {
        var node = _hud.Place("Buy");
        // The label shares the node with the button. White is the text colour when enabled, black
        // when disabled.
        var button = node.Add(
            new DeactivableBuyButton
            {
                Type = type,
                PriceLabel = node.Add<Label>(),
                TextColors = new(Rgba.White, Rgba.Black),
            }
        );
        button.Initialize();
        return button;
    }

    private TabSubMenusController AddTabs()
    {
        var pages = new List<SubMenu>();
        for (var i = 0; i < 3; i++)
        {
            // The rectangles are 300 wide and 320 apart, so the tabs do not overlap and a click
            // reaches just one.
            var node = _hud.Place($"Tab{i}", 320 * i);
            var look = new FolderTabButton.Look { Height = 100 };
            node.Add(
                new FolderTabButton
                {
                    Label = node.AddChild("Label").Add<Label>(),
                    SelectedLook = look,
                    UnselectedLook = look,
                }
            );
            pages.Add(_hud.Place("Page").Add<Page>());
        }

        // Nothing here hands the tab buttons to the group, yet the tests read all three from it;
        // they are already in the tree when it is added.
        var tabs = _hud.Ui.Node.Add(
            new TabSubMenusController { TabButtonsGroup = _hud.Ui.Node.Add<ZodTabButtonsGroup>(), SubMenus = pages }
        );
        tabs.Initialize();
        tabs.SetCurrentSubMenu(0, setVisual: true);
        // Lets the first page settle, so that a test starts with no change under way.
        _hud.Settle();
        return tabs;
    }

    private ButtonColorAlert AddAlert(Rule rule)
    {
        // The rule and the image are not passed to the alert; they must be on its node before
        // Initialize.
        var node = _hud.Place("Staff").Add<Image>().Node.Add(rule).Node;
        var alert = node.Add(new ButtonColorAlert { Badge = node.AddChild("Badge").Add<Label>().Node, AlertColor = Rgba.Black });
        alert.Initialize();
        return alert;
    }

    private sealed class Page : SubMenu;

    private sealed class Rule : Component, IAlertsCalculator
    {
        public int Count { get; init; }

        /// <summary>
        /// Settable, unlike Count, so that a test can end the pulse between two refreshes.
        /// </summary>
        public bool Pulses { get; set; }

        public int CalculateNumberOfAlerts() => Count;

        public bool ShouldEnableColorAlert() => Pulses;
    }
}
