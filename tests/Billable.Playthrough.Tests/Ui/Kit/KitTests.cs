/*
 * Runs the gallery of interface parts in a simulated game without a firm, and checks that the
 * parts open, can be read and answer the pointer. The constructor starts the gallery scene for
 * each test case, Open taps an exhibit and lets it settle, and Drag plays a pointer gesture over
 * several frames. Dispose ends the game and fails the test if errors were logged.
 */
using System.Numerics;
using Billable.DevTools.Gallery;
using Billable.Engine.Input;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Engine.Ui.Inspection;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Framework.Ui.Buttons;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Ui.Kit;

public sealed class KitTests : IDisposable
{
    private readonly SimulatedGame _game = new(adjust: setup => setup with { IsDevelopmentBuild = true });

    public KitTests() => _game.Start(KitGalleryScene.SceneName);

    private Node Root => _game.Stage.Root;

    public void Dispose()
    {
        // The log is read after the game has shut down, so errors raised by the shutdown count as
        // well.
        _game.Dispose();
        Assert.Empty(_game.Log.TakeErrors());
    }

    [Theory]
    [InlineData(1280, 800)]
    [InlineData(450, 800)]
    [InlineData(300, 900)]
    public void EveryExhibitOpensAndCanBeRead(int width, int height)
    {
        _game.Get<Screen>().Resize(width, height);
        foreach (var name in KitGallery.ExhibitNames)
        {
            Open(name);
            Assert.Empty(UiAudit.Inspect(_game.Stage));
            // An exhibit that has opened must cover its own button, so finding the button still
            // within reach means that nothing opened.
            Assert.False(UiProbe.TryLocate(_game.Stage, name, out _, out _), $"'{name}' opened nothing.");

            _game.Wait(4);
            // Some exhibits may have closed by themselves after 4 seconds. Back is pressed only
            // when the button is still covered.
            if (!UiProbe.TryLocate(_game.Stage, name, out _, out _))
                _game.Back();
            _game.Wait(0.5);
        }

        Assert.Empty(_game.Get<Localizer>().Misses);
    }

    [Fact]
    public void ASheetStaysStillWhenItsPageChanges()
    {
        Open("sheet");
        var before = Root.Find("Window")!.Rect().ScreenBox;
        Open("Lawyer");

        Assert.True(_game.Shows("Ada Tort"));
        // The whole box is compared, so the window may neither move nor change its size with the
        // page.
        Assert.Equal(before, Root.Find("Window")!.Rect().ScreenBox);
    }

    [Fact]
    public void ADragFromAPriceButtonScrollsTheListAndBuysNothing()
    {
        // Docked, the sheet is tall enough for its whole list.
        _game.Get<Screen>().Resize(450, 800);
        Open("sheet");
        Root.Find("Buy2")!.Require<ButtonBase>().OnClick += () => Assert.Fail("The drag clicked.");
        // The drag starts on the button itself, so the list has to take over the gesture and the
        // button must not count the release as a click.
        Drag("Buy2", new Vector2(0, 120));

        Assert.True(Root.Find<ScrollView>()!.Offset > 100);
    }

    [Fact]
    public void APagerSettlesWithTheNextCardWhereTheFirstWas()
    {
        Open("cards");
        var cards = Root.Find<PaginationScroll>()!.Content.Node.Children;
        var first = cards[0].Rect().ScreenBox;
        Drag("Pager", new Vector2(-170, 0));

        // Nothing sets the final position by hand: the drag covers 170, and the pager must go the
        // rest of the way itself during the wait.
        Assert.Equal(first.Min.X, cards[1].Rect().ScreenBox.Min.X, tolerance: 0.1f);
    }

    [Theory]
    [InlineData("Hover", true)]
    [InlineData("Off", false)]
    public void OnlyAnEnabledButtonLightsUpUnderThePointer(string name, bool lights)
    {
        Open("controls");
        var glow = Root.Find(name)!.Find("Glow")!.Require<Panel>();
        _game.Get<InputState>().Push(InputEvent.PointerMoved(UiProbe.Locate(_game.Stage, name)));
        _game.Wait(0.3);
        Assert.Equal(lights, glow.Alpha > 0);

        // The pointer leaves altogether, and the glow must fade to exactly 0 for the enabled
        // button too.
        _game.Get<InputState>().Push(InputEvent.PointerLeft());
        _game.Wait(0.3);
        Assert.Equal(0, glow.Alpha);
    }

    private void Open(string name)
    {
        _game.Tap(name);
        _game.Wait(0.8);
    }

    private void Drag(string name, Vector2 distance)
    {
        var input = _game.Get<InputState>();
        var start = UiProbe.Locate(_game.Stage, name);
        input.Push(InputEvent.PointerDown(start));
        // The way is split into ten moves with a frame after each, so a drag of 120 advances by 12
        // at a time and the game sees a movement, not a jump.
        for (var step = 1; step <= 10; step++)
        {
            input.Push(InputEvent.PointerMoved(start + distance * step / 10));
            _game.Tick();
        }

        input.Push(InputEvent.PointerUp(start + distance));
        _game.Wait(1);
    }
}
