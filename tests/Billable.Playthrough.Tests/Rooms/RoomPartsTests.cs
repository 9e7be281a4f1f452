/*
 * Tests the smaller parts that rooms are made of: storages, queues, chair slots, skill badges, the
 * office menu's tabs and the clue grid. Some tests use rooms of the running firm, others build a
 * part by hand and connect it to small helpers below, such as Door, which decides when a queue may
 * move, and Waiter, which writes its callbacks into a shared journal. The order of steps is often
 * the very thing under test.
 */
using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Cases;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Queues;
using Billable.Firm.Ui.Menus.Cases;
using Billable.Firm.Ui.Menus.Offices;
using Billable.Modules.Queues;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Rooms;

public sealed class RoomPartsTests : FirmTest
{
    private const string Paper = "PARALEGAL";

    [Fact]
    public void AStorageTakesWhatFitsAndCountsItsStationsInItsTotalsOnly()
    {
        var station = Firm.Build("PARALEGAL_STATION_01").Storage;
        var room = Firm.Room("PARALEGALROOM_01").Storage;
        // Leaves room for two, so adding five succeeds but stores only two of them, and the next
        // single one is refused.
        room.AddElementWithoutRestrictions(Paper, room.Capacity - 2);

        Assert.True(room.TryAddElement(Paper, 5));
        Assert.False(room.TryAddElement(Paper, 1));
        Assert.Equal(0, room.StillAvailable);
        // Asks for more than there is and gets exactly the capacity, which proves that the surplus
        // three were not kept.
        Assert.Equal(room.Capacity, room.RemoveMaxElementsPossible(Paper, 999));
        Assert.Empty(room.StoredElements);

        station.AddElementWithoutRestrictions(Paper, 2);
        // The two documents lie in the station: the room's total includes them, but the room
        // cannot hand them out itself.
        Assert.Equal(2, room.GetTotalStoredElements());
        Assert.Equal(0, room.RemoveMaxElementsPossible(Paper, 1));
        Assert.False(room.TryRemoveElement(Paper, 1));
    }

    [Fact]
    public void AQueueLetsTheFirstThroughOnItsConditionAndTellsOfItBeforeTheOthersMoveUp()
    {
        var journal = new List<string>();
        var door = new Door();
        var queue = new ZoneQueueSubController(door);
        queue.AddZoneQueueListener(new Waiter("room", journal));
        // A queue without a view has no places to give, so it refuses everyone.
        Assert.False(queue.TryToEnqueue(new Waiter("early", journal)));
        queue.BindView(Firm.Room("RECEPTION_01").View!, hasTimeOut: false);
        Assert.True(queue.TryToEnqueue(new Waiter("first", journal)));
        Assert.True(queue.TryToEnqueue(new Waiter("second", journal)));
        // Drops the placements made on joining, leaving only what dequeuing and closing cause.
        journal.Clear();

        // The door's condition is still false, so the first in line stays and nothing is written
        // to the journal.
        Assert.False(queue.TryToDequeue());
        door.ShouldDequeue = true;
        Assert.True(queue.TryToDequeue());
        // Takes the places away, which sends the remaining waiter off.
        queue.UnbindView();

        Assert.Equal(["first through", "room heard", "second placed", "second sent away"], journal);
    }

    [Fact]
    public void AnotherChairKeepsEveryoneInTheSlotTheyHad()
    {
        var office = Firm.Room("OFFICEROOM_TRAFFIC_01");
        // Copied into a list now; a lazy query would run only at the comparison and see the
        // changed slots.
        var before = office.Slots.Slots.Select(slot => slot.View).ToList();

        office.View!.UpdateChairs(office.GetActiveChairsCount() + 1);
        office.Slots.RefreshSlots();

        // The new slot comes last, so everything before it must be the same views in the same
        // order.
        Assert.Equal(before, office.Slots.Slots.Select(slot => slot.View).SkipLast(1));
    }

    [Fact]
    public void ASkillsBadgeStaysOverItsRoomUntilTheCastIsUsedUp()
    {
        var room = Firm.Room("RECEPTION_01");
        var skill = Get<ISkillsSystem>()
            .FindFirst(skill => skill.Type == eSkillType.FASTER_WORKERS && skill.Model.ShowZoneTypesContains(room.ZoneType))!;
        skill.TryUnlock();
        // Created before the cast and kept, to show that it still reads 1 afterwards, while one
        // created later for a booth of the same reception reads more.
        var early = SpeedOf(room);
        Assert.Equal(1, early.GetSpeedFactor());

        Assert.True(skill.TryActivate(room.Model.Id, room.ZoneType));
        var badge = room.View!.ZoneSkillIndicator!.FindWidget(skill)!;
        Assert.True(badge.IsVisible);
        Assert.Equal(1f, early.GetSpeedFactor());
        Assert.True(SpeedOf(Firm.Room("RECEPTION_BOOTH_01")).GetSpeedFactor() > 1);
        Firm.PlayUntil(() => !skill.IsBeingAffected(room.Model.Id));
        // The badge needs a moment to disappear after the effect has ended; only then is its node
        // inactive.
        Firm.Play(1);

        Assert.False(badge.Node.Active);
    }

    [Fact]
    public void TheLawyerTabEmptiesTheOfficeAndTheMenuOpensOnItsFirstTabAgain()
    {
        const string Office = "OFFICEROOM_TRAFFIC_01";
        Firm.HireLawyer(Office);

        // Opens the office, switches to the lawyer tab, removes the lawyer, closes the menu and
        // opens it again. The menu was left on the lawyer tab, so the last check shows that it
        // does not remember it.
        foreach (var name in new[] { Office, "OfficeRoomMenu_LawyerTab", "LawyerSubMenu_Remove", "OfficeRoomMenu_Close", Office })
        {
            Game.Tap(name);
            Firm.Play(1);
        }

        Assert.Null(Firm.Room<OfficeRoomController>(Office).Lawyer);
        Assert.IsType<OfficeSubMenu>(Firm.Ui.OfficeRoomMenuController.Menu.CurrentSubMenu);
    }

    [Fact]
    public void ACluesRevealPlaysOnceAndOneClueIsSelectedAtATime()
    {
        string[] clueIds = ["GLOVE", "RECEIPT"];
        var clues = clueIds.Select(id => new CaseElementModel(new() { Id = id }, Get<Localizer>())).ToList();
        var grid = Firm.Ui.Node.AddChild("Clues").Add(new ClueGrid());
        grid.Initialize();

        // The same clues are set twice for the same case: the first time they start invisible,
        // ready for their reveal, and the second time they are fully visible at once.
        foreach (var expectedAlpha in new[] { 0f, 1f })
        {
            grid.SetData(clues, "CASE");
            // The alpha is read right after this, before any time is played, because the reveal
            // would otherwise hide the difference.
            grid.Widgets[0].Refresh();
            Assert.Equal(expectedAlpha, grid.Widgets[0].Node.Group().Alpha);
            Firm.Play(1);
        }

        // Each click must take the selection from the previous clue, so only the last one stays
        // selected.
        foreach (var widget in grid.Widgets)
            widget.Clicked!(widget);
        Assert.Equal(clues[1], grid.SelectedCaseElement);
        Assert.False(grid.Widgets[0].Selected);
        Assert.True(grid.Widgets[1].Selected);
    }

    /// <summary>
    /// Made by hand and not by the container, so its dependencies have to be injected before use.
    /// </summary>
    private ZodZoneTimedJobSpeedFactorService SpeedOf(ZodZoneController room) =>
        Get<Injector>().Inject(new ZodZoneTimedJobSpeedFactorService(room));

    private sealed class ClueGrid : CaseElementsGridWidget
    {
        protected override void OnCaseElementSelected(CaseElementWidget widget) { }
    }

    private sealed class Door : IZoneQueueConditionsController
    {
        public bool ShouldDequeue { get; set; }
    }

    /// <summary>
    /// Acts both as someone in the queue and as a listener to it. Sharing one journal puts both
    /// kinds of callback in a single sequence.
    /// </summary>
    private sealed class Waiter(string name, List<string> journal) : IQueueElement, IZoneQueueEventsListener
    {
        public bool HasCustomTimeOut => false;

        public float GetCustomTimeOut() => 0;

        public void OnAssignQueuePosition(Vector3 worldPoint) => journal.Add($"{name} placed");

        public void OnFinishQueue() => journal.Add($"{name} through");

        public void OnCloseQueue() => journal.Add($"{name} sent away");

        public void OnQueueWaitTimeOut() => journal.Add($"{name} gave up");

        public void OnDequeue(IQueueElement element) => journal.Add($"{name} heard");

        public void OnClose() => journal.Add($"{name} closed");
    }
}
