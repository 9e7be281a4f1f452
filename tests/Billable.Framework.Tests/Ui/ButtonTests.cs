/*
 * Plays pointer input on buttons, repeating buttons, tabs and toggles placed on one canvas of a
 * test stage. AddButton initializes a button and makes it write the game time of its clicks to a
 * shared list, so tests can check both how many clicks came and how far apart they were. A press
 * normally goes through the stage's helpers; some tests push raw input events instead, to choose
 * the exact point, the touch flag or the frame. The input filter shares the stage's pointer
 * dispatcher and can block presses and releases.
 */
using System.Numerics;
using Billable.Engine;
using Billable.Engine.Audio;
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Timing;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Engine.Ui.Inspection;
using Billable.Framework.Services.Audio;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using Billable.Testing;

namespace Billable.Framework.Tests.Ui;

public sealed class ButtonTests : IDisposable
{
    private readonly TestStage _stage = new(builder => builder.Install(new AudioInstaller()));
    /// <summary>
    /// Game times of the clicks, in seconds and in order, filled by the handler that AddButton
    /// attaches.
    /// </summary>
    private readonly List<double> _clicks = [];
    private readonly Node _canvas;
    private readonly FilteredInputModule _filter;

    public ButtonTests()
    {
        _canvas = _stage.Root.AddChild("Canvas").Add<Canvas>().Node;
        _filter = new FilteredInputModule(_stage.Get<PointerDispatcher>());
    }

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void APressDarkensAndShrinksAndItsReleaseClicksWithASound()
    {
        var button = AddButton(new ButtonBase());
        _stage.PressOn("Buy");
        _stage.Run(0.3);
        // The shrinking and darkening take time, hence the run before the look is checked. The
        // click list must still be empty, since a plain button clicks on release.
        Assert.Equal(0.9f, button.Node.Rect().PictureScale);
        Assert.Equal(new Rgba(0.75f, 0.75f, 0.75f), button.Background!.Color);
        Assert.Empty(_clicks);

        _stage.ReleasePointer();
        Assert.Equal(Sounds.Click, Assert.Single(_stage.Get<AudioMixer>().Playing).Clip.Name);
        _stage.Run(0.3);
        Assert.Single(_clicks);
        Assert.Equal(1f, button.Node.Rect().PictureScale);
        Assert.Equal(Rgba.White, button.Background.Color);
    }

    [Fact]
    public void TwoQuickClicksAtTheVeryEdgeCountThoughThePressedButtonIsSeenToShrink()
    {
        // The box is measured before the press. A 400-unit button drawn at 0.9 loses 20 units on
        // each side, so a point one pixel inside the left edge lies outside the shrunken picture,
        // yet must still count as on the button.
        var box = AddButton(new ButtonBase()).Node.Rect().ScreenBox;
        var edge = new Vector2(box.Min.X + 1, box.Center.Y);
        for (var i = 0; i < 2; i++)
        {
            _stage.Get<InputState>().Push(InputEvent.PointerDown(edge));
            _stage.Run(0.15);
            _stage.ReleasePointer();
            _stage.Run(0.05);
        }

        Assert.Equal(2, _clicks.Count);
    }

    [Fact]
    public void LeavingTheButtonOrDisablingOrHidingItCancelsTheClickButStillReleases()
    {
        var button = AddButton(new ButtonBase());
        var releases = 0;
        button.OnClickReleased += () => releases++;

        // Half of the button's 400 units is 200, so a drag of 300 ends outside it. The three
        // releases come from this drag, from the press during which the button is disabled and
        // from the one during which it is hidden; the full click on the disabled button adds none.
        _stage.DragFrom("Buy", 300, 0);
        _stage.PressOn("Buy");
        button.Interactable = false;
        _stage.ReleasePointer();
        _stage.ClickOn("Buy");
        button.Interactable = true;
        _stage.PressOn("Buy");
        button.Node.Active = false;
        _stage.ReleasePointer();
        _stage.Run(0.3);

        Assert.Empty(_clicks);
        Assert.Equal(3, releases);
    }

    /// <summary>
    /// The mouse threshold lies between 6 and 20 pixels and the touch threshold between 40 and 100,
    /// as a finger is less steady. A gesture either scrolls or clicks, never both.
    /// </summary>
    [Theory]
    [InlineData(false, 6, false)]
    [InlineData(false, 20, true)]
    [InlineData(true, 40, false)]
    [InlineData(true, 100, true)]
    public void ADragScrollsInsteadOfClickingAfterAFewPixelsOrHalfAnInchOfAFinger(bool isTouch, float pixels, bool scrolls)
    {
        var list = _canvas.AddChild("List").Add(new ScrollView());
        var content = list.Node.AddChild("Content");
        // Content this tall leaves the list room to scroll. Without it the offset would stay at
        // zero however far the pointer moved.
        content.Element().PreferredHeight = 3000;
        AddButton(new ButtonBase(), parent: content).Node.Rect().SizeDelta = new Vector2(800);

        // Pushed by hand so that the event can carry the touch flag.
        _stage.Get<InputState>().Push(InputEvent.PointerDown(UiProbe.Locate(_stage.Stage, "Buy")) with { IsTouch = isTouch });
        _stage.Tick();
        _stage.MovePointer(0, pixels);
        _stage.ReleasePointer();

        Assert.Equal(scrolls, list.Offset > 0);
        Assert.Equal(!scrolls, _clicks.Count == 1);
    }

    [Fact]
    public void AHeldButtonClicksAtOnceThenPausesThenSpeedsUp()
    {
        AddButton(new ButtonRepeatable());
        _stage.PressOn("Buy");
        // A repeating button clicks on the press itself, unlike a plain one, and the later release
        // must not add another.
        Assert.Single(_clicks);
        _stage.Run(5);
        var held = _clicks.Count;
        _stage.ReleasePointer();
        _stage.Run(1);

        Assert.Equal(held, _clicks.Count);
        // The wait is 0.5 s before the second click, 0.2 s before the third and down to 0.05 s by
        // the end of the five seconds. The tolerance allows for clicks falling on whole frames.
        Assert.Equal(0.5, _clicks[1] - _clicks[0], tolerance: 0.02);
        Assert.Equal(0.2, _clicks[2] - _clicks[1], tolerance: 0.02);
        Assert.Equal(0.05, _clicks[^1] - _clicks[^2], tolerance: 0.02);
    }

    [Fact]
    public void EveryQuickClickOnARepeatingButtonCounts()
    {
        AddButton(new ButtonRepeatable());
        for (var i = 0; i < 10; i++)
            _stage.ClickOn("Buy");

        Assert.Equal(10, _clicks.Count);
    }

    [Theory]
    [InlineData(0.5)]
    [InlineData(5)]
    [InlineData(55)]
    public void AStandstillIsNoHold(double seconds)
    {
        // The pacer turns wall-clock time into frames, so moving that clock without passing frames
        // imitates a program that hung.
        var pacer = new FramePacer(_stage.WallClock);
        AddButton(new ButtonRepeatable());
        _stage.Get<InputState>().Push(InputEvent.PointerDown(UiProbe.Locate(_stage.Stage, "Buy")));
        Play(0.3);
        // The frames played come to about 0.4 s, short of the 0.5 s before the first repeat. If
        // the standstill counted as holding, even the shortest one would bring the total to 0.9 s
        // and cause a second click.
        _stage.WallClock.Advance(seconds);
        Play(0.1);

        Assert.Single(_clicks);

        void Play(double time)
        {
            for (var played = 0.0; played < time; played += TestStage.FrameTime)
            {
                pacer.Pass(_stage.Stage);
                _stage.WallClock.Advance(TestStage.FrameTime);
            }
        }
    }

    [Theory]
    [InlineData("covered")]
    [InlineData("disabled")]
    [InlineData("release swallowed")]
    public void AHeldButtonStops(string when)
    {
        var button = AddButton(new ButtonRepeatable());
        _stage.PressOn("Buy");
        button.Interactable = when != "disabled";
        if (when == "covered")
            _canvas.AddChild("Popup").Add(new Image { RaycastTarget = true });
        if (when == "release swallowed")
        {
            // With the filter locked the release does not reach the button, which has to notice by
            // other means that it is no longer held.
            _filter.Lock();
            _stage.ReleasePointer();
        }

        _stage.Run(2);

        Assert.Single(_clicks);
        Assert.False(button.IsPressedDown);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AHeldButtonGoesOnOnceWhatCoveredItIsGoneUnlessThePlayerHasLetGo(bool isStillHeld)
    {
        AddButton(new ButtonRepeatable());
        _stage.PressOn("Buy");
        // The popup takes the pointer from the button without a release. Once it is destroyed,
        // repeating resumes only if the pointer is still down; otherwise the few clicks made
        // before must remain the last.
        var popup = _canvas.AddChild("Popup").Add(new Image { RaycastTarget = true });
        _stage.Run(1);
        if (!isStillHeld)
            _stage.ReleasePointer();

        popup.Node.Destroy();
        _stage.Run(2);

        Assert.Equal(isStillHeld, _clicks.Count > 3);
    }

    /// <summary>
    /// No name at all lets everything through. A node on the extra list can be clicked but raises
    /// neither report, while a node on neither list is blocked and reported as unhandled.
    /// </summary>
    [Theory]
    [InlineData(null, null, true, "handled")]
    [InlineData("Buy", null, true, "handled")]
    [InlineData("Other", "Buy", true, "")]
    [InlineData("Other", null, false, "unhandled")]
    [InlineData(InputConstants.LOCK_ALL_FILTER, null, false, "unhandled")]
    public void TheFilterLetsOnlyNamedNodesBePressed(string? main, string? extra, bool clicks, string report)
    {
        var reported = "";
        // As a click that opens a menu does.
        AddButton(new ButtonBase()).OnClick += _filter.Lock;
        _filter.ClickableObject = main;
        _filter.ClickableWithoutCallbackObjects = extra is null ? null : [extra];
        // Reports are appended rather than assigned, so a click reported twice, or as both, would
        // fail the comparison. The lock set by the click itself must not turn its own report into
        // unhandled.
        _filter.OnTouchHandled += () => reported += "handled";
        _filter.OnTouchUnhandled += () => reported += "unhandled";

        _stage.ClickOn("Buy");

        Assert.Equal(clicks, _clicks.Count == 1);
        Assert.Equal(report, reported);
    }

    [Fact]
    public void ATabIsSelectedByAPressAndNotByAPassingPointer()
    {
        var group = _canvas.Add<TabButtonsGroup>();
        var first = AddTab("First", -300);
        var second = AddTab("Second", 300);
        group.Initialize();
        _stage.Run(0.3);

        _stage.HoverOver("Second");
        _stage.HoverOver("First");
        Assert.Equal(0, group.SelectedTabButtonIndex);

        _stage.ClickOn("Second");
        Assert.Equal(1, group.SelectedTabButtonIndex);
        // The index moves at once, but the tab being left cannot be used until its transition is
        // over. The run below lets that finish before the areas are compared.
        Assert.False(first.Interactable);
        _stage.Run(0.3);
        Assert.False(first.IsSelected);
        Assert.True(first.Interactable);
        Assert.False(first.SelectedArea.Node.Active);
        Assert.True(second.SelectedArea.Node.Active);
        Assert.Equal(80, second.ResizableArea.Rect.SizeDelta.X);
    }

    [Fact]
    public void OfTwoTabsSelectedInOneFrameTheLaterStaysSelected()
    {
        var group = _canvas.Add<TabButtonsGroup>();
        var first = AddTab("First", -300);
        var second = AddTab("Second", 300);

        group.Initialize();
        // Selecting while the first tab's own selection from Initialize is still running. The
        // earlier transition must not finish on top of the later one, nor leave the first tab
        // disabled.
        group.Select(1);
        _stage.Run(0.5);

        Assert.False(first.IsSelected);
        Assert.True(second.IsSelected);
        Assert.True(first.Interactable);
    }

    [Fact]
    public void ADressedToggleTakesTheLookOfItsState()
    {
        var node = _canvas.AddChild("Switch").Add<Toggle>().Node;
        var toggle = node.Add(
            new ButtonToggle
            {
                Element = node.Element(),
                Background = node.Add<Image>(),
                Normal = new(new Vector2(100), "small", Rgba.White, Rgba.Black),
                Expanded = new(new Vector2(300), "large", Rgba.Black, Rgba.White),
            }
        );
        // The looks and parts are set before Initialize. Size and picture are then checked after
        // each 0.3 s run, because they follow the state over time.
        toggle.Initialize();

        toggle.Select();
        _stage.Run(0.3);
        Assert.Equal(300, toggle.Element.PreferredSize.X);
        Assert.Equal("large", toggle.Background.Sprite?.Name);
        toggle.Deselect();
        _stage.Run(0.3);
        Assert.Equal(100, toggle.Element.PreferredSize.X);
        Assert.Equal("small", toggle.Background.Sprite?.Name);
    }

    private TabButton AddTab(string name, float x)
    {
        var tab = new TabButton
        {
            SelectedArea = Area(),
            NonSelectedArea = Area(),
            ResizableArea = Area(),
            SelectedWidth = 80,
        };
        // Placed after AddButton, which pins the node to the centre. At -300 and 300 the 400-unit
        // tabs span -500 to -100 and 100 to 500, so they do not overlap.
        AddButton(tab, name).Node.Rect().AnchoredPosition = new Vector2(x, 0);
        return tab;

        CanvasGroup Area() => _canvas.AddChild("Area").Group();
    }

    /// <summary>
    /// Background is assigned before Initialize, and the recording handler is attached before any
    /// handler a test adds to the returned button.
    /// </summary>
    private T AddButton<T>(T button, string name = "Buy", Node? parent = null)
        where T : ButtonBase
    {
        var node = (parent ?? _canvas).AddChild(name);
        node.Rect().Pin(Anchor.Center, new Vector2(400));
        node.Add(button).Background = node.Add<Image>();
        button.Initialize();
        button.OnClick += () => _clicks.Add(_stage.Stage.Clock.GameTime);
        return button;
    }
}
