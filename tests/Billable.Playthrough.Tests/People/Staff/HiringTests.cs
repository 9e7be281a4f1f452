/*
 * Follows support staff through hiring, firing, moving to another desk, travelling between
 * buildings and restarting. Some tests tap the staff menu as a player would, while others go
 * straight to the firm or the employees system. Nearly all of them read the outcome through
 * Worker, which gives the employee now at a station, or null for a vacant one. Menu steps need
 * simulated time between them before the next tap or check.
 */
using Billable.Firm.People.Staff;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.Rooms.StorageRooms;
using Billable.Firm.Ui.Menus.Staff;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.People.Staff;

/// <summary>Hiring and firing the support staff, through the menu and below it.</summary>
public sealed class HiringTests : FirmTest
{
    private EmployeesSystem Employees => Get<EmployeesSystem>();

    [Fact]
    public void TheMenuFillsTheFirstEmptyDeskAndClearsTheLastStaffedOne()
    {
        string[] desks = ["ARCHIVE_STATION_01", "ARCHIVE_STATION_02"];
        Array.ForEach(desks, desk => Firm.Build(desk));
        var price = Employees.CalculateHiringCost("ARCHIVE");
        // Exactly one hire can be paid for, so the first tap must bring the money to zero and the
        // second hire must fail for lack of it.
        Firm.SetMoney(price);
        Firm.Ui.EmployeesMenuController.ShowMenu();
        Game.Wait(1);

        Game.Tap("HireButton_ARCHIVE");
        Assert.Equal([true, false], Staffed());
        Assert.Equal(0, Firm.Money);

        var card = Firm.Ui.EmployeesMenuController.Menu.GetHireWidget("ARCHIVE")!;
        Assert.False(card.HireButton.Interactable);
        // Goes past the disabled button to the adapter beneath it, which has to refuse the hire by
        // itself.
        Get<UIEmployeesAdapter>().HireEmployee("ARCHIVE");
        Assert.Equal([true, false], Staffed());

        Firm.SetMoney(2 * price);
        Game.Wait(0.5);
        Game.Tap("HireButton_ARCHIVE");
        Game.Wait(0.5);
        // One price is still left at this point, so the button is off because both desks are
        // taken, not for want of money.
        Assert.False(card.HireButton.Interactable);

        Game.Tap("FireButton_ARCHIVE");
        Assert.Equal([true, false], Staffed());
        // Of two prices one was spent on the second hire. The balance is still one price after the
        // firing, so firing refunds nothing.
        Assert.Equal(price, Firm.Money);

        IEnumerable<bool> Staffed() => desks.Select(desk => Worker(desk) is not null);
    }

    [Fact]
    public void DesksThatAreFinishedWhileTheMenuIsOpenCanBeStaffedAtOnce()
    {
        Firm.HireStaff("PARALEGAL_STATION_01");
        Firm.SetMoney(100_000);
        Firm.Ui.EmployeesMenuController.ShowMenu();
        Game.Wait(1);

        Firm.Build("PARALEGAL_STATION_02");
        Firm.Build("ARCHIVE_STATION_01");
        // The menu was opened before these two stations existed. The ticks give it a chance to
        // notice them before the buttons are tapped.
        Game.Tick(2);
        Game.Tap("HireButton_PARALEGAL");
        Game.Tap("HireButton_ARCHIVE");

        Assert.NotNull(Worker("PARALEGAL_STATION_02"));
        Assert.NotNull(Worker("ARCHIVE_STATION_01"));
    }

    [Fact]
    public void AVacantPostLeadsToTheStaffMenuAndShowsWhoeverWasHiredThere()
    {
        var desk = (VendrelEmployeeZoneController)Firm.Build("PARALEGAL_STATION_01");
        Firm.Ui.ReceptionMenuController.ShowMenu(desk);
        // The names are tapped in this order: from the vacant post to the staff menu, then the
        // hire, then closing that menu. The post's own menu must then show the new worker's name
        // without being opened again.
        foreach (var name in new[] { "Worker_Hire", "HireButton_PARALEGAL", "EmployeesMenu_Close" })
        {
            Game.Wait(1);
            Game.Tap(name);
        }

        Game.Wait(1);
        Assert.True(Game.Shows(Worker("PARALEGAL_STATION_01")!.GetName()));
    }

    [Fact]
    public void StaffComeBackAsThemselvesAndEachBuildingHiresItsOwn()
    {
        string[] posts = ["RECEPTION_BOOTH_01", "PARALEGAL_STATION_01", "DELIVERY_BOOTH_01"];
        Array.ForEach(posts, Firm.HireStaff);
        var before = Identities();

        Firm.Travel(2);
        Assert.Empty(Employees.HiredEmployees);
        Firm.HireStaff("DELIVERY_BOOTH_01");
        // The same booth id leads to another template in the second building, here one with the
        // H02_ prefix.
        Assert.Equal("H02_DELIVERY", Worker("DELIVERY_BOOTH_01")!.Model.Template.Id);

        Firm.Travel(1);
        Firm.Collect();
        Firm.Restart();
        Assert.Equal(before, Identities());

        // The spread copies the values into a list at once. A lazy query kept in a variable would
        // be read only after the restart and compare the new state with itself.
        List<(string, int)> Identities() => [.. posts.Select(post => (Worker(post)!.GetName(), Worker(post)!.ZodModel.VisualId))];
    }

    [Fact]
    public void MovingAWorkerToAStaffedDeskFiresTheOtherAndLeavesNoJobOrSeatBehind()
    {
        Firm.HireStaff("PARALEGAL_STATION_01");
        Firm.HireStaff("PARALEGAL_STATION_02");
        var mover = Worker("PARALEGAL_STATION_01")!;
        var other = Worker("PARALEGAL_STATION_02")!;
        // The mover must have a job under way, otherwise the test could not show that the move
        // leaves none behind.
        Firm.PlayUntil(() => mover.ZoneTimedJob.CurrentJob is not null);
        var oldSeat = mover.Slot.CurrentLockedSlot!;

        Employees.SpawnInWorldAndAssociateEmployeeToZone(mover, Firm.Room<ZodEmployeeZoneController>("PARALEGAL_STATION_02"));
        Firm.Play(1);

        // The worker who sat at the target desk is gone from the hired list and has no view left,
        // and the mover is listed once.
        Assert.Equal([mover], Employees.HiredEmployees.Values);
        Assert.Null(Worker("PARALEGAL_STATION_01"));
        Assert.Null(other.View);
        Assert.True(oldSeat.IsFree);
        Assert.False(mover.Slot.CurrentLockedSlot!.IsFree);
        // Documents arriving in the room show that work goes on after the move.
        Firm.PlayUntil(() => !Firm.Room("PARALEGALROOM_01").Storage.IsEmpty);
    }

    [Fact]
    public void AStationRestsWhileTheShelvesAreFullAndGoesOnWhenThereIsRoom()
    {
        Firm.HireStaff("PARALEGAL_STATION_01");
        var room = Firm.Room<StorageRoomController>("PARALEGALROOM_01");
        Firm.PlayUntil(() => room.Storage.IsFull);
        // Gives a job that is still running time to end before the station is expected to be idle.
        Firm.Play(2);
        Assert.Null(Worker("PARALEGAL_STATION_01")!.ZoneTimedJob.CurrentJob);

        // Two places are freed and the station is upgraded right after, so work has to resume on
        // the rebuilt station and fill the shelves again.
        room.TryRemoveElement("PARALEGAL", 2);
        Firm.Build("PARALEGAL_STATION_01", level: 2);
        Firm.PlayUntil(() => room.Storage.IsFull);
    }

    private EmployeeController? Worker(string stationId) =>
        Firm.Room<ZodEmployeeZoneController>(stationId).Employee.AssociatedEmployee;
}
