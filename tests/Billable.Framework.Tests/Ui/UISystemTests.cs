/*
 * Drives the menu system through showing, hiding, focus, the back key and its input lock. A test
 * system and test menus write their hooks to one shared list, so the order of events across both
 * can be compared. Add creates a hidden, initialized menu, and Open also shows it and waits until
 * it has settled. Menus fade for 0.2 s, so the usual run of 0.3 s sees a transition through to its
 * end.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Framework.Core.Tasks;
using Billable.Framework.Services.Audio;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using Billable.Testing;

namespace Billable.Framework.Tests.Ui;

public sealed class UISystemTests : IDisposable
{
    private readonly List<string> _events = [];
    private readonly TestStage _stage;
    private readonly TestSystem _ui;

    public UISystemTests()
    {
        // The tree comes before the stage because the installer needs the finished system. It is
        // then attached to the stage, and the initializing task gets a tick to run before any test
        // uses the system.
        var root = new Node("UI").Add<Canvas>().Node;
        _ui = root.Add(
            new TestSystem(_events)
            {
                Container = root.Rect(),
                MenusContainer = root.AddChild("Menus").Rect(),
                TopBarRect = root.AddChild("TopBar").Rect(),
            }
        );
        _stage = new TestStage(builder =>
            builder.Install(new AudioInstaller(), new DITaskManagerInstaller(), new DIUIInstaller(_ui))
        );
        _stage.Root.AddChild(root);
        _stage.Root.AddChild("Boot").Add<TaskInitializeUi>().WaitDependencies();
        _stage.Tick();
    }

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void TheStackChangesAtTheCallAndHooksAndFocusFollowWithInputLocked()
    {
        var under = Open("Under");
        var over = Add("Over");
        _events.Clear();

        _ui.ShowMenu(over);
        // The stack already has the new menu on top while no hook has run. Input stays locked from
        // the call until the transition is over, and the same holds for hiding.
        Assert.Equal(over, _ui.TopMostMenu);
        Assert.True(_ui.InputModule.IsFilterEnabled);
        Assert.Empty(_events);
        _stage.Run(0.3);
        Assert.False(_ui.InputModule.IsFilterEnabled);
        _ui.HideMenu(over);
        Assert.Equal(under, _ui.TopMostMenu);
        Assert.True(_ui.InputModule.IsFilterEnabled);
        _stage.Run(0.3);

        // The menu underneath loses focus before the new one starts to show, and regains it only
        // after the hiding has ended.
        Assert.Equal(
            [
                "Under blurs",
                "show starts",
                "Over will show",
                "Over shown",
                "Over focuses",
                "show ends",
                "Over blurs",
                "hide starts",
                "Over hidden",
                "hide ends",
                "Under focuses",
            ],
            _events
        );
        Assert.False(over.Node.Active);
        Assert.False(_ui.InputModule.IsFilterEnabled);
    }

    [Fact]
    public void MenusOpenedInOneFrameSortAboveEachOtherAndCarryTheirInnerCanvases()
    {
        TestMenu[] menus = [Add("A"), Add("B"), Add("C")];
        var inner = menus[2].Node.AddChild("Inner").Add(new Canvas { SortingOrder = 5 });

        foreach (var menu in menus)
            _ui.ShowMenu(menu);
        _stage.Run(0.3);

        // Menus count up from 100 in the order they were opened. The inner canvas keeps its own
        // offset of 5 above its menu: 102 + 5 = 107.
        Assert.Equal([100, 101, 102, 107], [.. menus.Select(menu => menu.SortingOrder), inner.SortingOrder]);
    }

    [Fact]
    public void ARefusedCallChangesNothingAndStillCompletes()
    {
        var under = Open("Under");
        var showing = Add("Showing");
        var closed = Add("Closed");
        _ui.ShowMenu(showing);

        // Four calls are refused but three errors follow: showing a menu that is already open is
        // refused quietly. Each call still returns a sequence that completes, so a caller waiting
        // for it does not hang.
        Sequence[] refused = [_ui.ShowMenu(under), _ui.HideMenu(closed), _ui.HideMenu(showing), _ui.HideMenu(under)];
        _stage.Run(0.3);

        Assert.All(refused, sequence => Assert.True(sequence.IsComplete));
        // The stack lists its top menu first.
        Assert.Equal([showing, under], _ui.MenusStack);
        Assert.Collection(
            _stage.Log.TakeErrors(),
            error => Assert.Contains("is not on the menus stack", error),
            error => Assert.Contains("is transitioning", error),
            error => Assert.Contains("is not the top most menu", error)
        );
    }

    [Fact]
    public void ARefusedCallKeepsQuietWhileTheLogIsSilenced()
    {
        Log.IsEnabled = false;
        // Hiding a menu that is not on the stack is a refusal that normally logs an error.
        _ui.HideMenu(Add("Closed"));
        _stage.Run(0.1);
        Assert.Empty(_stage.Log.TakeErrors());
    }

    [Fact]
    public void TheBackKeyClosesTheTopMenuThenAsksToQuitUnlessAFilterForbidsIt()
    {
        Open("Menu");
        // While the filter names another object, the back key is ignored and the menu stays.
        // Naming the back button itself lets it through again.
        _ui.InputModule.ClickableObject = "Taught";
        _stage.PressBack();
        Assert.NotNull(_ui.TopMostMenu);

        _ui.InputModule.ClickableObject = InputConstants.BACK_BUTTON_NAME;
        _stage.PressBack();
        _stage.Run(0.3);
        Assert.Null(_ui.TopMostMenu);
        Assert.DoesNotContain("quit?", _events);

        // With no menu left to close, the same key asks whether to quit.
        _stage.PressBack();
        Assert.Contains("quit?", _events);
    }

    [Fact]
    public void AMenuThatTurnsUpByItselfTakesNoClickOrKeyAtFirst()
    {
        var menu = Add("Surprise");
        menu.IsSurprise = true;
        _ui.ShowMenu(menu);
        // Ten missed seconds must not use up the time in which the menu ignores input, since the
        // player saw none of them. Half a second of played time is still too early; with 0.3 s
        // more the click and the key both work.
        _stage.Stage.Tick(0, missedTime: 10);
        _stage.Run(0.5);

        _stage.ClickOn("Surprise_Ok");
        _stage.PressBack();
        Assert.DoesNotContain("Surprise clicked", _events);
        Assert.Equal(menu, _ui.TopMostMenu);

        _stage.Run(0.3);
        _stage.ClickOn("Surprise_Ok");
        _stage.PressBack();
        Assert.Contains("Surprise clicked", _events);
        Assert.Null(_ui.TopMostMenu);
    }

    [Fact]
    public void AMenuHearsItsButtonsOnceAndOnlyWhileItHasFocus()
    {
        var menu = Open("Menu");
        // The menu already has focus from Open. Gaining it again must not attach the button's
        // handler a second time, or the one click would be noted twice.
        menu.GainFocus();
        _stage.ClickOn("Menu_Ok");
        menu.LoseFocus();
        _stage.ClickOn("Menu_Ok");
        Assert.Single(_events, "Menu clicked");

        // After a dispose and a new start the total must be exactly two: one click from before and
        // one now, with no handler left over.
        menu.Dispose();
        menu.Initialize();
        menu.ShowInstantly();
        menu.GainFocus();
        _stage.ClickOn("Menu_Ok");
        Assert.Equal(2, _events.Count(entry => entry == "Menu clicked"));
    }

    [Fact]
    public void WaitingForTheTopMenuEndsOnceItHasGone()
    {
        // With nothing open there is nothing to wait for, so the result is done at once.
        Assert.True(_ui.HideTopMostMenuAsync().IsDone);
        var menu = Open("Menu");

        var hiding = _ui.HideTopMostMenuAsync();
        _stage.RunUntil(() => hiding.IsDone, 1);

        Assert.False(menu.IsVisible);
    }

    [Fact]
    public void AMenuThatFailsAsItGainsFocusDoesNotLeaveInputLocked()
    {
        var menu = Add("Faulty");
        menu.FailsOnFocus = true;

        _ui.ShowMenu(menu);
        _stage.Run(0.3);

        // The failure is logged once, and the lock taken for the transition is still released.
        // Otherwise the player could no longer press anything.
        Assert.False(_ui.InputModule.IsFilterEnabled);
        Assert.Single(_stage.Log.TakeErrors());
    }

    private TestMenu Add(string name)
    {
        // The node starts inactive, so the menu stays unseen until the system shows it.
        var menu = _ui.MenusContainer.Node.AddChild(new Node(name) { Active = false }).Add(new TestMenu(_events));
        menu.Initialize();
        return menu;
    }

    private TestMenu Open(string name)
    {
        var menu = Add(name);
        _ui.ShowMenu(menu);
        _stage.Run(0.3);
        return menu;
    }

    private sealed class TestSystem(List<string> events) : UISystem
    {
        /// <summary>
        /// Passes the node's frame time on to the system's own Tick.
        /// </summary>
        protected override void OnUpdate(float deltaTime) => Tick(deltaTime);

        protected override void OnMenuShowStarted(Menu menu) => events.Add("show starts");

        protected override void OnMenuShowFinished(Menu menu) => events.Add("show ends");

        protected override void OnMenuHideStarted(Menu menu) => events.Add("hide starts");

        protected override void OnMenuHideFinished(Menu menu) => events.Add("hide ends");

        protected override void ShowCloseGamePopup() => events.Add("quit?");
    }

    private sealed class TestMenu(List<string> events) : Menu
    {
        private ButtonBase _ok = null!;

        public bool FailsOnFocus { get; set; }

        public bool IsSurprise { get; set; }

        public override bool TurnsUpByItself => IsSurprise;

        /// <summary>
        /// The button's name is built from the menu's, which is how tests find it for a click, as
        /// in "Menu_Ok".
        /// </summary>
        protected override void BuildLayout() => _ok = Node.AddChild($"{Node.Name}_Ok").Rect().Node.Add<ButtonBase>();

        protected override void InitializeInternal() => Wire(_ok, () => Note("clicked"));

        protected override Sequence ShowInternal() => CanvasGroup.FadeIn(0.2f);

        protected override Sequence HideInternal() => CanvasGroup.FadeOut(0.2f);

        protected override void PreShow() => Note("will show");

        protected override void PostShow() => Note("shown");

        protected override void PostHide() => Note("hidden");

        /// <summary>
        /// The exception is thrown while the argument is evaluated, so a failing menu leaves no
        /// "focuses" entry in the list.
        /// </summary>
        protected override void GainFocusInternal() => Note(FailsOnFocus ? throw new InvalidOperationException() : "focuses");

        protected override void LoseFocusInternal() => Note("blurs");

        private void Note(string what) => events.Add($"{Node.Name} {what}");
    }
}
