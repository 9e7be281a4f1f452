/*
 * Drives the development overlay through real input: a long press, clicks, typing, a drag. Most
 * tests open it with Toggle and then use Click, which taps "Editor_" plus each name in turn, so
 * the names form a path through nested menus. Results are read from the texts on the stage, from
 * the firm's money or user, or from the overlay's own state.
 */
using System.Numerics;
using Billable.DevTools.Editor;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Engine.Ui.Inspection;
using Billable.Framework.GameData.Users;
using Billable.Framework.Ui;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.DevTools;

public sealed class OverlayTests() : FirmTest(setup => setup with { IsDevelopmentBuild = true })
{
    // The cases fence in both limits: 0.8 seconds is too short and 2.5 long enough, while a drift
    // of 1 still counts as still and 3 does not. The pointer is never released, so the overlay has
    // to appear during the press.
    [Theory]
    [InlineData(0.8, 0, false)]
    [InlineData(2.5, 1, true)]
    [InlineData(2.5, 3, false)]
    public void OnlyALongStillPressShowsIt(double seconds, float drift, bool isShown)
    {
        var input = Get<InputState>();
        var spot = new Vector2(20, 400);
        input.Push(InputEvent.PointerDown(spot));
        Game.Tick(2);
        input.Push(InputEvent.PointerMoved(spot + new Vector2(drift, 0)));
        Game.Wait(seconds);
        Assert.Equal(isShown, Get<GameEditor>().IsShown);
    }

    [Fact]
    public void MenusKeepTheirValuesAndReachTheServerAndTheFirm()
    {
        Get<GameEditor>().Toggle();
        Click("TestUI", "IntField");
        // The backspace removes the one character already there and the field refuses the letter,
        // so 1, 2 and 3 remain. The text is matched whole below, so a leftover character would
        // fail the test.
        Type("\b12a3");
        Click("Collapsible", "ListPickerStr", "Value3");
        Assert.Contains("Value3", UiProbe.Texts(Game.Stage));
        // Leaves the menu and comes back, to show that the typed value outlives the change.
        Click("TestUI2", "Back");
        Assert.Contains("123", UiProbe.Texts(Game.Stage));

        Click("CoreServer", "Echo");
        Assert.Contains("echo success", UiProbe.Texts(Game.Stage));

        var before = Firm.Money;
        // The argument field supplies the amount for the shortcut clicked next, so it has to be
        // filled first.
        Click("Shortcuts", "Argument");
        Type("7");
        Click("CurrencyShortcuts", "AddMoney(money)");
        Assert.Equal(before + 7, Firm.Money);
    }

    [Fact]
    public void ASliderFollowsADragPastItsEnd()
    {
        Get<GameEditor>().Toggle();
        Click("TestUI");
        var bar = Game.Stage.Root.Find("Editor_Slider")!.Rect().ScreenBox;

        // The drag starts in the middle and covers a full bar width, so it ends half a width past
        // the right end. The value has to stop at 10.000.
        Game.Drag(bar.Center, bar.Center + new Vector2(bar.Size.X, 0));

        Assert.Contains("10.000", UiProbe.Texts(Game.Stage));
    }

    [Fact]
    public void ItTakesClicksWhileTapsAreLockedAndTheLockHearsNothing()
    {
        var filter = Get<FilteredInputModule>();
        var heard = 0;
        filter.OnTouchHandled += () => heard++;
        filter.OnTouchUnhandled += () => heard++;
        // Locked before the overlay opens, so the clicks below can only work by a way round the
        // filter, and neither of its events may fire for them.
        filter.Lock();
        Get<GameEditor>().Toggle();

        Click("Player", "Resources");

        Assert.Contains(UiProbe.Texts(Game.Stage), text => text.StartsWith("gems ", StringComparison.Ordinal));
        Assert.Equal(0, heard);
    }

    // Without a menu only the corner spot at 1270, 10 is covered. With TestUI open, its edge lies
    // between x 240 and 260.
    [Theory]
    [InlineData(1270, 10, "", true)]
    [InlineData(100, 400, "", false)]
    [InlineData(240, 400, "TestUI", true)]
    [InlineData(260, 400, "TestUI", false)]
    public void ItKnowsWhatItCovers(float x, float y, string menu, bool isCovered)
    {
        var editor = Get<GameEditor>();
        editor.Settings.EnableDesktopUI();
        editor.EnableMenu(menu);
        // While closed, the overlay covers nothing, whatever the menu or the spot.
        Assert.False(editor.InGameEditor(x, y));

        editor.Toggle();
        Game.Tick(2);

        // The hit test counts y from the other end of the screen than InGameEditor does, hence the
        // subtraction. Both answers have to agree, and no hit at all counts as not covered.
        var hit = Get<DrawList>().HitTest(new Vector2(x, Get<Screen>().Height - y));
        Assert.Equal(isCovered, editor.InGameEditor(x, y));
        Assert.Equal(isCovered, hit?.Rect.Node.IsWithin(editor.Node) ?? false);
    }

    [Fact]
    public void RegisterRestartsTheGameAsSomeoneNew()
    {
        var before = Get<UserController>().GetIdUser();
        Get<GameEditor>().Toggle();

        Click("Player", "Register");

        // Being ready for input is not enough, since the old session may still be; the changed
        // user id shows that the restart has happened.
        Firm.PlayUntil(() => Firm.IsReadyForInput() && Get<UserController>().GetIdUser() != before, limitSeconds: 30);
        Assert.Contains("Sync Error", Assert.Single(Game.Log.TakeErrors()));
    }

    private void Click(params string[] names)
    {
        foreach (var name in names)
        {
            Game.Tap($"Editor_{name}");
            Game.Wait(0.2);
        }
    }

    // Queues all characters at once, then runs two frames so that the focused field has taken them
    // before the caller goes on.
    private void Type(string text)
    {
        foreach (var character in text)
            Get<InputState>().Push(InputEvent.Typed(character));
        Game.Tick(2);
    }
}
