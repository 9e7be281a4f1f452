/*
 * Checks how pointer events become clicks, drags, scrolling and taps. Send and Push feed simulated
 * events to the stage; handlers write what they receive into _seen, and the tests compare that
 * list or a control's value. Spy records the plain pointer events, Price is a click target that
 * must be meant, and Filter decides whether controls get events. List builds the scroll view that
 * the scrolling tests share: ten rows of 100 units in a view 300 high, so its offset ranges from 0
 * to 700.
 */
using System.Numerics;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Engine.Ui.Inspection;

namespace Billable.Engine.Tests.Ui;

public sealed class PointerTests : UiTest
{
    /// <summary>
    /// The middle of a control of 100 by 100 in the lower left corner, where the tests place
    /// theirs.
    /// </summary>
    private static readonly Vector2 Inside = new(50);

    private readonly List<string> _seen = [];

    [Theory]
    [InlineData(50, "enter down up click")]
    [InlineData(500, "enter down exit up")]
    public void APressOnAChildIsAClickOnlyIfItEndsOnTheSameControl(float releaseAt, string expected)
    {
        // The press lands on the child's panel, but the handlers sit on the parent, which must
        // receive the events in its place.
        Place("Control", 100, 100, new Spy(_seen)).AddChild("Face").Add<Panel>();
        Send(InputEvent.PointerDown(Inside), InputEvent.PointerUp(new Vector2(releaseAt)));

        Assert.Equal(expected, string.Join(' ', _seen));
    }

    [Theory]
    [InlineData(50, "enter down exit up enter down up click")]
    [InlineData(500, "tap")]
    public void OnlyAPressEndsWithTheFocusAndTheNextOneIsAClick(float at, string expected)
    {
        var point = new Vector2(at);
        Place("Control", 100, 100, new Spy(_seen));
        Game.Get<Gestures>().Tapped += _ => _seen.Add("tap");
        // Losing the focus without a press adds nothing to the list. During a press it brings
        // "exit" and "up" but no click, and the next press enters the control afresh. Away from
        // the control, only the completed press counts as a tap.
        Send(InputEvent.PointerMoved(point), InputEvent.PointerLost());
        Send(InputEvent.PointerDown(point), InputEvent.PointerLost(), InputEvent.PointerDown(point), InputEvent.PointerUp(point));

        Assert.Equal(expected, string.Join(' ', _seen));
    }

    [Fact]
    public void AStillPointerExitsWhenAHigherCanvasComesToCoverIt()
    {
        var popup = Place("Popup", 200, 200, new Canvas { SortingOrder = 1 }, new Panel());
        popup.Active = false;
        Place("Control", 100, 100, new Spy(_seen));
        Send(InputEvent.PointerDown(Inside));
        popup.Active = true;
        // No pointer event is sent after the popup appears, so the exit has to come from the ticks
        // alone.
        Game.Tick(2);

        Assert.Equal(["enter", "down", "exit"], _seen);
        Assert.Contains(
            "covered by 'Ui/Popup'",
            Assert.Throws<InvalidOperationException>(() => UiProbe.Tap(Game.Stage, "Control")).Message
        );
    }

    [Theory]
    [InlineData(true, true, "front")]
    [InlineData(false, true, "")]
    [InlineData(true, false, "back")]
    public void AGroupDecidesWhoGetsTheClick(bool interactable, bool blocks, string expected)
    {
        Place("Back", 100, 100).Add<Button>().Clicked += () => _seen.Add("back");
        // The group covers the button behind it. If it is not interactable but blocks, the click
        // is swallowed and reaches neither button; if it does not block, the click falls through
        // to the back.
        var group = Place("Group", 100, 100, new CanvasGroup { Interactable = interactable, BlocksRaycasts = blocks });
        group.AddChild("Front").Add<Button>().Clicked += () => _seen.Add("front");
        Send(InputEvent.PointerDown(Inside), InputEvent.PointerUp(Inside));

        Assert.Equal(expected, string.Concat(_seen));
    }

    [Fact]
    public void APressThatTheFilterWithheldIsNotCompletedWhenTheFilterLifts()
    {
        var filter = new Filter(_seen);
        Game.Get<PointerDispatcher>().Filter = filter;
        Place("Control", 100, 100).Add<Toggle>().ValueChanged += _ => _seen.Add("toggled");
        Send(InputEvent.PointerDown(Inside));
        filter.IsOpen = true;
        // The first release arrives with the filter open, but its press was withheld, so it must
        // not toggle. It is reported as not delivered, and only the next full click goes through.
        Send(InputEvent.PointerUp(Inside), InputEvent.PointerDown(Inside), InputEvent.PointerUp(Inside));

        Assert.Equal(["Control False", "toggled", "Control True"], _seen);
    }

    [Theory]
    [InlineData(0.3, 2, 0)]
    [InlineData(0.9, 1, 0)]
    [InlineData(1.1, 1, 1)]
    public void WhatMustBeMeantIgnoresTheRestOfADoubleClickHoweverSlow(float secondsBetween, int clicks, int expected)
    {
        var before = Place("Before", 100, 100).Add<Button>();
        var price = Place("Price", 100, 100, new Price(_seen));
        price.Active = false;
        // The click on the first button puts the price under the still pointer, as a dialog would
        // that opens where the player is clicking.
        before.Clicked += () => price.Active = true;

        Send(InputEvent.PointerDown(Inside), InputEvent.PointerUp(Inside));
        // A press 0.9 seconds later is ignored even if it counts as a single click, one after 1.1
        // seconds is accepted. The case with 0.3 seconds is the second half of a double click.
        Game.Run(secondsBetween);
        Send(InputEvent.PointerDown(Inside) with { Clicks = clicks }, InputEvent.PointerUp(Inside));

        Assert.Equal(expected, _seen.Count);
    }

    [Fact]
    public void WhatMustBeMeantTakesOneOfTheHastyClicksThatBeganBeforeItAnswered()
    {
        var group = new CanvasGroup { Interactable = false };
        Place("Group", 100, 100, group, new Price(_seen), new Panel());

        for (var clicks = 1; clicks <= 4; clicks++)
        {
            Send(InputEvent.PointerDown(Inside) with { Clicks = clicks }, InputEvent.PointerUp(Inside));
            // The first click finds the group closed. Clicks 2 to 4 belong to the same quick
            // series and find it open, yet only one of them may be taken.
            group.Interactable = true;
        }

        Assert.Single(_seen);
    }

    [Fact]
    public void WhatMustBeMeantTakesQuickClicksThatComeFromElsewhereOrFollowItsOwn()
    {
        Place("Price", 100, 100, new Price(_seen));
        // This click misses the price and must not make the first one on it look like part of a
        // double click.
        Send(InputEvent.PointerDown(new Vector2(150)), InputEvent.PointerUp(new Vector2(150)));
        for (var i = 0; i < 3; i++)
        {
            // The pause is shorter than the 0.9 seconds that are too few after a click on
            // something else, but the price's own clicks do not hold each other up.
            Game.Run(0.6f);
            Send(InputEvent.PointerDown(Inside), InputEvent.PointerUp(Inside));
        }

        Assert.Equal(3, _seen.Count);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void ADragFromAButtonScrollsGlidesAndDoesNotClick(int clicks)
    {
        var list = List();
        Send(InputEvent.PointerDown(Inside) with { Clicks = clicks });
        // The pointer moves up by 100 units in small steps and the list follows one to one. The
        // button under the press must then give up its click, even for the second press of a
        // double click.
        for (var y = 60; y <= 150; y += 10)
            Send(InputEvent.PointerMoved(new Vector2(50, y)));
        Assert.Equal(100, list.Offset);

        Send(InputEvent.PointerUp(new Vector2(50, 150)));
        Game.Run(3);
        // After the release the list glides on by at least 50 units and comes to rest within its
        // range.
        Assert.InRange(list.Offset, 150, list.MaxOffset);
        Assert.Equal(0, list.Velocity);
        Assert.Empty(_seen);
    }

    [Fact]
    public void APressCatchesAGlidingListAndClicksWhatItWasAimedAt()
    {
        var list = List();
        Send(InputEvent.Wheel(Inside, -3));
        Game.Run(0.1);
        // The wheel has set the list gliding. The press must stop it at this offset and, as the
        // pointer does not move, still count as a click on the row.
        var offset = list.Offset;
        Send(InputEvent.PointerDown(Inside));
        Game.Run(0.1);
        Send(InputEvent.PointerUp(Inside));

        Assert.Equal(offset, list.Offset);
        Assert.Single(_seen);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AListDraggedAcrossAStandstillStaysWhereItIsLetGo(bool isLetGoMeanwhile)
    {
        var list = List();
        var end = new Vector2(50, 250);
        Send(InputEvent.PointerDown(Inside), InputEvent.PointerMoved(new Vector2(50, 150)));
        // Push only queues the event, so this move, and in one case the release, is handled by the
        // tick that reports missed time.
        Game.Get<InputState>().Push(InputEvent.PointerMoved(end));
        if (isLetGoMeanwhile)
            Game.Get<InputState>().Push(InputEvent.PointerUp(end));
        Game.Stage.Tick(0.05f, missedTime: 0.1f);
        Send(InputEvent.PointerUp(end));
        Game.Run(1);

        // The list follows the pointer the full 200 units from 50 to 250 and must not glide on,
        // although the last 100 came in a single frame.
        Assert.Equal(200, list.Offset, tolerance: 0.01f);
    }

    [Fact]
    public void AListIgnoresTheWheelUntilItIsLetGo()
    {
        var list = List();
        var end = new Vector2(50, 150);
        Send(InputEvent.PointerDown(Inside), InputEvent.PointerMoved(end), InputEvent.Wheel(end, -3));
        Game.Run(1);
        // This turn of the wheel is queued ahead of the release, so the list is still held when it
        // arrives and has to ignore it as well.
        Game.Get<InputState>().Push(InputEvent.Wheel(end, -3));
        Send(InputEvent.PointerUp(end));
        Game.Run(1);

        Assert.Equal(100, list.Offset, tolerance: 0.01f);
    }

    [Fact]
    public void AListCaughtBeyondItsEndFollowsTheNextDragWithoutAJump()
    {
        var list = List();
        // At offset 0 the list is already at its top, so pulling it down by 200 units moves it
        // beyond its end against a resistance.
        Send(InputEvent.PointerDown(new Vector2(50, 250)), InputEvent.PointerMoved(Inside));
        Game.Run(0.5);
        // Pressing again right after the release catches the list before it has sprung back.
        Send(InputEvent.PointerUp(Inside), InputEvent.PointerDown(Inside));
        var offset = list.Offset;
        Assert.InRange(offset, -70, -40);

        Send(InputEvent.PointerMoved(new Vector2(50, 40)));

        // Ten units of the pointer move the list by only 3.5, so the resistance still applies,
        // counted from where the list was caught.
        Assert.Equal(offset - 3.5f, list.Offset, tolerance: 0.1f);
    }

    [Fact]
    public void TheWheelStopsAtTheEndAndAShortenedListSpringsBack()
    {
        var list = List();
        Send(InputEvent.Wheel(Inside, -50));
        Game.Run(1);
        // Ten rows of 100 in a view of 300 allow an offset of 1000 - 300 = 700, and the wheel does
        // not go beyond it.
        Assert.Equal(700, list.Offset, tolerance: 0.01f);

        // Four rows remain, so the greatest offset falls to 400 - 300 = 100 and the list has to
        // come back to it.
        foreach (var row in list.Content.Node.Children.Skip(4))
            row.Active = false;
        Game.Run(1);
        Assert.Equal(100, list.Offset, tolerance: 0.01f);
    }

    [Fact]
    public void WhatComesAndGoesAboveThePointerMovesNothingUnderItButAtTheVeryTop()
    {
        var list = List();
        var rows = list.Content.Node.Children;
        Send(InputEvent.PointerMoved(Inside));
        list.Offset = 450;
        var place = rows[6].Rect().ScreenBox;

        rows[1].Active = false;
        rows[5].Active = false;
        Game.Tick();
        Assert.Equal(place, rows[6].Rect().ScreenBox);
        // Two rows of 100 above row 6 are gone; lowering the offset by 200 keeps that row where it
        // was on the screen.
        Assert.Equal(250, list.Offset);

        rows[1].Active = true;
        Game.Tick();
        Assert.Equal(350, list.Offset);

        list.Offset = 0;
        rows[0].Active = false;
        Game.Tick();
        // At the very top the offset stays at 0, so here the rows below move up instead.
        Assert.Equal(0, list.Offset);
    }

    [Fact]
    public void ADragGoesOnFromWhereTheListIsOnceARowAboveHasGone()
    {
        var list = List();
        list.Offset = 450;
        Send(InputEvent.PointerDown(Inside), InputEvent.PointerMoved(new Vector2(50, 100)));
        Assert.Equal(500, list.Offset);

        list.Content.Node.Children[0].Active = false;
        Send(InputEvent.PointerMoved(new Vector2(50, 110)));

        // The removed row takes the offset from 500 to 400, and the pointer's last 10 units are
        // added to that. Counting from the start of the drag would bring back the lost 100.
        Assert.Equal(410, list.Offset);
    }

    [Fact]
    public void ClippedRowsCannotBeHitUntilTheyAreScrolledIntoView()
    {
        List().Offset = 700;
        // At the end of the list, Row6 would cover this point, but it lies above the view's upper
        // edge at 300 and is clipped.
        Send(InputEvent.PointerDown(new Vector2(50, 350)), InputEvent.PointerUp(new Vector2(50, 350)));
        // The probe has to scroll the row into view before it can press it.
        UiProbe.Tap(Game.Stage, "Row1");
        Game.Tick(2);

        Assert.Equal(["Row1"], _seen);
    }

    [Fact]
    public void ASliderFollowsThePointerFromItsFirstPixelAndOnlyWhenInteractable()
    {
        var slider = Place("Slider", 200, 100).Add(new Slider { MaxValue = 8, Fill = new Image() });
        Send(InputEvent.PointerDown(Inside), InputEvent.PointerUp(Inside));
        // The slider does not react until Interactable is set below.
        Assert.Equal(0, slider.Value);

        slider.Interactable = true;
        Game.Tick();
        Send(InputEvent.PointerDown(Inside));
        // The press alone sets the value: 50 of 200 units is a quarter, which makes 2 out of 8.
        // One unit further adds 8 / 200 = 0.04, and beyond the edge the value stops at 8.
        Assert.Equal([2, 0.25f], [slider.Value, slider.Fill!.FillAmount]);
        Send(InputEvent.PointerMoved(Inside + Vector2.UnitX));
        Assert.Equal(2.04f, slider.Value, tolerance: 0.001f);
        Send(InputEvent.PointerMoved(new Vector2(900)));
        Assert.Equal(8, slider.Value);
    }

    [Fact]
    public void AHandlerMayRemoveItsControlAndOtherListenersDuringTheDispatch()
    {
        var button = Place("Control", 100, 100).Add<Button>();
        // The handler is kept in a variable so that the same delegate can be removed again below.
        Action second = () => _seen.Add("second");
        button.Clicked += () =>
        {
            button.Clicked -= second;
            // The new spy gets a list of its own; it only changes the components while the event
            // is being delivered.
            button.Node.Add(new Spy([]));
            button.Node.Destroy();
        };
        button.Clicked += second;
        button.Clicked += () => _seen.Add("third");

        for (var click = 0; click < 2; click++)
            Send(InputEvent.PointerDown(Inside), InputEvent.PointerUp(Inside));

        // The click under way still reaches the listeners it began with, even the one just
        // removed. The second click finds no button any more, so each name appears once.
        Assert.Equal(["second", "third"], _seen);
    }

    private ScrollView List()
    {
        var view = Place("List", 200, 300).Add(new ScrollView());
        var content = view.Node.AddChild("Content").Add(new StackLayout(Axis.Vertical)).Node;
        for (var i = 0; i < 10; i++)
        {
            var row = content.AddChild($"Row{i}").Add(new LayoutElement { PreferredHeight = 100 }).Node;
            row.Add<Button>().Clicked += () => _seen.Add(row.Name);
        }

        return view;
    }

    private sealed class Filter(List<string> seen) : IPointerFilter
    {
        public bool IsOpen { get; set; }

        /// <summary>
        /// Closed until a test opens it, since IsOpen starts as false.
        /// </summary>
        public bool Allows(Node target) => IsOpen;

        /// <summary>
        /// A tap on nothing has no target and is recorded with an empty name.
        /// </summary>
        public void OnTap(Node? target, bool wasDelivered) => seen.Add($"{target?.Name} {wasDelivered}");
    }

    private sealed class Price(List<string> seen) : Component, IPointerClickHandler
    {
        /// <summary>
        /// Asks the dispatcher to ignore clicks that may be left over from clicking something else.
        /// </summary>
        public bool MustBeMeant => true;

        public void OnPointerClick(PointerEvent pointer) => seen.Add("paid");
    }

    private sealed class Spy(List<string> seen)
        : Component,
            IPointerEnterHandler,
            IPointerExitHandler,
            IPointerDownHandler,
            IPointerUpHandler,
            IPointerClickHandler
    {
        public void OnPointerEnter(PointerEvent pointer) => seen.Add("enter");

        public void OnPointerExit(PointerEvent pointer) => seen.Add("exit");

        public void OnPointerDown(PointerEvent pointer) => seen.Add("down");

        public void OnPointerUp(PointerEvent pointer) => seen.Add("up");

        public void OnPointerClick(PointerEvent pointer) => seen.Add("click");
    }
}
