/*
 * Plays the firm as a desktop player would, with keys, single and double clicks, drags and the
 * wheel. Named buttons are tapped through Game, while Hold and Click push raw input events and
 * then wait, so that what follows is read after the game has reacted. Several tests click one
 * fixed point repeatedly, to see what happens when a menu opens, closes or changes its button
 * under the pointer. Points in the world are projected through the camera at the moment they are
 * needed, because opening a room moves it.
 */
using System.Numerics;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Engine.Ui.Inspection;
using Billable.Firm.Dialogs;
using Billable.Firm.Dialogs.Lines;
using Billable.Firm.People.Lawyers.Events;
using Billable.Firm.Progression.Managers;
using Billable.Firm.Progression.Vips;
using Billable.Firm.Rooms.Events;
using Billable.Firm.Rooms.Receptions;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Offices;
using Billable.Firm.Ui.Menus.StaffedRooms;
using Billable.Modules.Cameras;
using Billable.Modules.Selection;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Ui.Menus;

public sealed class DesktopHabitTests : FirmTest
{
    private const string Office = "OFFICEROOM_TRAFFIC_01";

    // Left of every card and sheet, and under the top bar.
    private static readonly Vector2 Outside = new(120, 400);

    /// <summary>
    /// Runs before each test, so that no position is read while the camera is still moving.
    /// </summary>
    public DesktopHabitTests() => LetTheCameraSettle();

    private InputState Input => Game.Get<InputState>();

    private ICameraService Camera => Get<ICameraService>();

    /// <summary>
    /// The world point in the middle of the player's view. Comparing it before and after an action
    /// tells whether the camera moved.
    /// </summary>
    private Vector3 Focus => Camera.ViewportToWorldPoint(Camera.Camera.Axis);

    [Theory]
    [InlineData(Key.Right, 1, 0)]
    [InlineData(Key.A, -1, 0)]
    [InlineData(Key.W, 0, 1)]
    [InlineData(Key.Down, 0, -1)]
    public void AKeyLooksItsWay(Key key, int right, int up)
    {
        var before = Focus;

        Hold(key);

        // Projects the old focus through the moved camera. After a look to the right it lies to
        // the left of the axis, so an offset of (-0.2, 0) against the direction (1, 0) gives -0.2
        // and passes.
        var cameFrom = Camera.Camera.WorldToViewport(before).AsVector2() - Camera.Camera.Axis;
        Assert.True(Vector2.Dot(cameFrom, new Vector2(right, up)) < -0.05f, $"{cameFrom}");
    }

    [Fact]
    public void KeysMoveNeitherALockedCameraNorOneUnderAMenu()
    {
        var zoom = Camera.ZoomFactor;
        Hold(Key.Plus);
        // Shows that a held key does reach the camera, without which the checks below would pass
        // for the wrong reason.
        Assert.True(Camera.ZoomFactor < zoom);

        Camera.Lock();
        // Taken after the zoom and before both attempts to move, so the one distance check at the
        // end covers the locked camera and the menu alike.
        var before = Focus;
        Hold(Key.Left);
        Camera.Unlock();
        Game.Tap("Hud_Settings");
        Game.Wait(1);
        // Read again because the Plus key has changed the zoom since the first reading.
        zoom = Camera.ZoomFactor;
        Hold(Key.Left);
        Hold(Key.Minus);

        Assert.InRange(Vector3.Distance(before, Focus), 0, 0.01f);
        Assert.Equal(zoom, Camera.ZoomFactor);
    }

    [Fact]
    public void EnterAndSpaceAdvanceADialogUnlessTapsAreKeptForSomethingElse()
    {
        var dismissed = 0;
        var dialogs = Get<IDialogService>();
        dialogs.ShowPopup();
        Game.Wait(0.5);
        dialogs.ShowMessage(new DialogMessageData("{0}") { Format = "Well?" }, null, () => dismissed++);
        Game.Wait(1);

        Hold(Key.Enter);
        Hold(Key.Space);
        // Keeps taps for one named button, so the second Enter must not count as a tap on the
        // dialog.
        Get<ISelectService>().Lock("Hud_Staff");
        Hold(Key.Enter);

        // One for Enter and one for Space; a count of 3 would mean that the lock was ignored.
        Assert.Equal(2, dismissed);
    }

    [Theory]
    [InlineData("settings", true)]
    [InlineData("sheet", true)]
    [InlineData("lesson", false)]
    [InlineData("vip", false)]
    [InlineData("welcome", false)]
    [InlineData("notice", false)]
    [InlineData("talent lost", false)]
    public void AClickOutsideClosesAMenuOnlyWhereNothingIsLost(string menu, bool closes)
    {
        // Brings up the menu for each case. "settings" and "lesson" share the default branch and
        // differ only in the lock that is set once the menu is open.
        switch (menu)
        {
            case "sheet":
                Game.Tap(Office);
                break;
            case "vip":
                // Makes a VIP available first, so that the button has one to show.
                Get<ZodVipService>().VipControllers[0].Available();
                Game.Tap("Hud_Vip");
                break;
            case "welcome":
                Firm.OpenForBusiness();
                Firm.Play(120);
                // An hour's absence after two minutes of business brings up the welcome.
                Firm.BeAway(3600);
                break;
            case "notice":
                Firm.Ui.GenericPopupController.ShowMenu("Title", "Message", "OK", null, showCloseButton: false);
                break;
            case "talent lost":
                // The event takes an attribute away, so the lawyer is given some to lose.
                var lawyer = Firm.Endow(Firm.HireLawyer(), "SHARK", "SPEED_READING");
                Get<DoctorEventsGenerateService>().TryRun(eDoctorEventType.LOSE_ATTRIBUTE, lawyer);
                break;
            default:
                Game.Tap("Hud_Settings");
                break;
        }

        Game.Wait(1);
        var open = Firm.Ui.CurrentMenuInStack;
        Assert.NotNull(open);
        // Set only after the settings have opened, since the lock keeps taps for the named button.
        if (menu == "lesson")
            Get<ISelectService>().Lock("SettingsMenu_Help");

        // A drag that starts outside is no click, so the menu stays open in all the cases, even
        // those that a click closes.
        Game.Drag(Outside, Outside + new Vector2(0, 60));
        Assert.Same(open, Firm.Ui.CurrentMenuInStack);
        Click(Outside);
        Game.Wait(1);

        Assert.Equal(closes ? null : open, Firm.Ui.CurrentMenuInStack);
    }

    [Fact]
    public void BesideARoomsSheetAClickOnAnotherRoomGoesOnToThatRoom()
    {
        Game.Tap(Office);
        Game.Wait(1);
        var other = Firm.Room("RECEPTION_01");

        // Projected while the sheet is open, because framing the first room has moved the camera.
        Click(Camera.Camera.WorldToScreen(other.View!.ZoomPoint.Position).AsVector2());
        Game.Wait(1);

        Assert.IsType<ReceptionBoothMenu>(Firm.Ui.CurrentMenuInStack);
        // The menu's type alone would not show that the camera's framing went over to the other
        // room as well.
        Assert.Same(other, Get<RoomFraming>().Room);
    }

    [Fact]
    public void BesideADesksSheetAClickOnAnotherRoomLeavesTheDesksRoomToo()
    {
        Game.Tap("RECEPTION_01");
        Game.Wait(1);
        Firm.Ui.ReceptionMenuController.ShowMenu(Firm.Room<ReceptionBoothController>("RECEPTION_BOOTH_01"));
        Game.Wait(1);
        // The desk's sheet lies on top of its room's sheet, so the single click below has two
        // menus to close before the office opens.
        Assert.Equal(2, Firm.Ui.MenusStack.Count);

        Click(Camera.Camera.WorldToScreen(Firm.Room(Office).View!.ZoomPoint.Position).AsVector2());
        Game.Wait(2);

        Assert.IsType<OfficeRoomMenu>(Assert.Single(Firm.Ui.MenusStack));
    }

    [Theory]
    [InlineData("BuildMenu_Build", "BuildMenu_Finish")]
    [InlineData("UpgradeInvestigationPopup_Start", "UpgradeInvestigationPopup_Finish")]
    public void AClickTooManyOnAPriceInMoneySpendsNoGems(string start, string finish)
    {
        if (start == "BuildMenu_Build")
            Get<RoomTaps>().OnRoomTapped(Firm.Room("PARALEGALROOM_01"));
        else
            Firm.Ui.UpgradeInvestigationPopupController.Show(Firm.Investigation("PATIENCE"));
        // Enough money for the first click to go through, so that the button offering to finish
        // for gems takes over.
        Firm.SetMoney(1e6);
        Game.Wait(1);
        var gems = Firm.Gems;
        // Located once, before anything is clicked, so that the later clicks land on the same spot
        // whatever button is there by then.
        var point = UiProbe.Locate(Game.Stage, start);

        Click(point);
        Assert.Equal(Theme.Gems, Game.Stage.Root.Find(finish)!.Require<Panel>().Color);
        // The second press of a double click, followed by one more single click. Neither may buy
        // the finish that has just appeared.
        Click(point, clicks: 2);
        Click(point);
        Assert.Equal(gems, Firm.Gems);
    }

    [Fact]
    public void ASlowDoubleClickOnARoomBuysNothingButQuickClicksOnAPriceAllCount()
    {
        Game.Tap(Office);
        Game.Wait(1);
        // The sheet is opened only to learn where its price will be, and is closed again before
        // the view is moved.
        var price = UiProbe.Locate(Game.Stage, "Improve_Button_LAWYER_INCOME");
        Game.Back();
        Game.Wait(2);
        // Drags the world until the room lies under that spot, so one point first opens the room
        // and then hits the price.
        Game.Drag(Camera.Camera.WorldToScreen(Firm.Room(Office).View!.ZoomPoint.Position).AsVector2(), price);
        Firm.SetMoney(1e6);

        Game.Click(price);
        // Shorter than the full second that Click waits. A press this soon after the opening must
        // not buy, even though it counts as a single click.
        Game.Wait(0.6);
        Assert.IsType<OfficeRoomMenu>(Firm.Ui.CurrentMenuInStack);
        Click(price);
        Assert.Equal(1e6, Firm.Money);

        // Once the sheet has been open longer, the first, second and third press of a quick series
        // each have to pay.
        for (var clicks = 1; clicks <= 3; clicks++)
        {
            var before = Firm.Money;
            Click(price, clicks);
            Assert.True(Firm.Money < before);
        }
    }

    [Fact]
    public void ADoubleClickOnAPriceInGemsPaysItOnce()
    {
        Game.Tap("Hud_Shop");
        Game.Wait(1);
        var button = Firm.Ui.CurrentMenuInStack!.Node.Find<IngameButton>()!;
        var gems = Firm.Gems;
        // With gems for two purchases, a single payment cannot be put down to the player running
        // out.
        Assert.True(gems >= 2 * button.Price);
        var point = UiProbe.Locate(Game.Stage, button.Node.Name);

        Click(point);
        Game.Wait(2);
        Click(point, clicks: 2);
        Game.Wait(2);

        Assert.Equal(gems - button.Price, Firm.Gems);
    }

    [Theory]
    [InlineData("LawyerDraftMenu_Refresh", 1)]
    [InlineData("VideoMultiplierMenu_Watch", 2)]
    public void WithoutVideosADoubleClickTakesTwoRewardsOnlyWhereTheyDoNotRunOut(string name, int expected)
    {
        // With this manager hired the rewards come without a video, so quick clicks could collect
        // several.
        Get<IManagerService>().HireManager("NO_ADS");
        Game.Tap(name == "LawyerDraftMenu_Refresh" ? "Hud_Lawyers" : "Hud_ProfitBoost");
        Game.Wait(1);
        var rewards = 0;
        // Counts the rewards at the button itself: one for the refresh, two for the profit boost.
        Game.Stage.Root.Find(name)!.Require<VideoButton>().VideoFinished += () => rewards++;
        var point = UiProbe.Locate(Game.Stage, name);

        Click(point);
        Click(point, clicks: 2);

        Assert.Equal(expected, rewards);
    }

    [Fact]
    public void ADoubleClickOpensARoomOnceAndClosesItOnce()
    {
        // Kept from before the room opens, so the second press lands where the first did although
        // the view has moved.
        var room = Camera.Camera.WorldToScreen(Firm.Room(Office).View!.ZoomPoint.Position).AsVector2();
        Click(room);
        Click(room, clicks: 2);
        Assert.IsType<OfficeRoomMenu>(Firm.Ui.CurrentMenuInStack);

        var middle = Game.Get<Screen>().Size / 2;
        Click(middle);
        // The menu is already gone, and this press must not open whatever room now lies under the
        // pointer.
        Click(middle, clicks: 2);
        Assert.Empty(Firm.Ui.MenusStack);
    }

    [Fact]
    public void TheTopBarStopsClicksAllAlongItsCounters()
    {
        var from = Firm.Ui.Header.MoneyWidget.Node.Rect().ScreenBox;
        var to = Firm.Ui.Header.TokensWidget.Node.Rect().ScreenBox;

        // Steps two pixels at a time from the left edge of the money to the right edge of the
        // tokens, so the gaps between the counters are tested too.
        for (var x = from.Min.X; x < to.Max.X; x += 2)
            Assert.True(Game.Get<Gestures>().IsOverInterface(new Vector2(x, from.Center.Y)), $"at {x}");
    }

    [Fact]
    public void AScrollBarFollowsADragAtOnceAndTakesTheWheel()
    {
        Game.Tap("Hud_Shop");
        Game.Wait(1);
        var list = Firm.Ui.CurrentMenuInStack!.Node.Find<ScrollView>()!;
        var thumb = list.Node.Find("Thumb")!.Rect().ScreenBox.Center;

        // One pixel is enough to start the drag, and the list has to move further than the thumb
        // did.
        Game.Drag(thumb, thumb - Vector2.UnitY);
        Assert.True(list.Offset > 1);

        Input.Push(InputEvent.Wheel(thumb, -1));
        Game.Wait(1);
        Assert.True(list.Offset > 100);

        // Screen heights grow upwards, so a Y of 1 is the bottom edge, and dragging there has to
        // reach the end of the list.
        Game.Drag(thumb, thumb with { Y = 1 });
        Assert.Equal(1, list.Progress, tolerance: 0.001);
    }

    private void LetTheCameraSettle() => Firm.Play(1);

    /// <summary>
    /// The key stays down for 0.2 seconds, and the second after its release lets the movement run
    /// out before anything is measured.
    /// </summary>
    private void Hold(Key key)
    {
        Input.Push(InputEvent.KeyDown(key));
        Game.Wait(0.2);
        Input.Push(InputEvent.KeyUp(key));
        Game.Wait(1);
    }

    /// <summary>
    /// The count is written into the press itself and does not come from timing, so the wait after
    /// each click does not turn a double click into two single ones.
    /// </summary>
    private void Click(Vector2 point, int clicks = 1)
    {
        Input.Push(InputEvent.PointerDown(point) with { Clicks = clicks });
        Input.Push(InputEvent.PointerUp(point));
        Game.Wait(1);
    }
}
