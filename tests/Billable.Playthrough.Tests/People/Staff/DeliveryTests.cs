/*
 * Plays out the delivery of documents from the storage room to the offices, with hired and with
 * temporary couriers. Most tests start with AwaitCaseNeedingTwo, which leaves an office waiting
 * for two PARALEGAL documents and a chosen stock on the shelves, and then use Hire to get a
 * courier's controller. From there they either call CreateAssignment and inspect the promise, or
 * play time until the delivered count or a storage reaches the expected state. The last test skips
 * that setup and runs a whole firm through random firings and restarts.
 */
using Billable.Engine.Timing;
using Billable.Firm.People.Staff;
using Billable.Firm.People.Staff.Deliveries;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.Rooms.StorageRooms;
using Billable.Firm.World.Buildings;
using Billable.Framework.GameData.Statistics;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.People.Staff;

/// <summary>Couriers: how they share the work out, and what becomes of their load when they are interrupted.</summary>
public sealed class DeliveryTests : FirmTest
{
    /// <summary>
    /// Serves both as the element id on the shelves and as the key in an office's list of needed
    /// documents, so the two must stay the same word.
    /// </summary>
    private const string Paper = "PARALEGAL";
    private const string Booth = "DELIVERY_BOOTH_01";

    /// <summary>
    /// Looked up on every access, as are the shelves and the count below, so a test that restarts
    /// or upgrades the firm reads the room as it is afterwards.
    /// </summary>
    private OfficeRoomController Office => Firm.Room<OfficeRoomController>("OFFICEROOM_TRAFFIC_01");

    private StorageRoomController Shelves => Firm.Room<StorageRoomController>("PARALEGALROOM_01");

    private int Delivered => Get<IStatisticsSystem>().GetInt("PARALEGAL_DELIVERED");

    /// <summary>
    /// The case needs two. With five in stock the first courier promises both and leaves none for
    /// the second; with one in stock the first takes it and the second gets nothing, although one
    /// is still needed. A first courier limited to ARCHIVE promises no PARALEGAL, so both fall to
    /// the second.
    /// </summary>
    [Theory]
    [InlineData(5, eDocumentsToRetrieve.ALL, 2, 0)]
    [InlineData(1, eDocumentsToRetrieve.PARALEGAL, 1, 0)]
    [InlineData(5, eDocumentsToRetrieve.ARCHIVE, 0, 2)]
    public void TwoCouriersPromiseNoMoreThanIsNeededAndInStock(
        int stock,
        eDocumentsToRetrieve firstFetches,
        int first,
        int second
    )
    {
        AwaitCaseNeedingTwo(stock);
        DeliveryWorkerController[] couriers = [Hire(Booth), Hire("DELIVERY_BOOTH_02")];
        couriers[0].Booth!.DeliveryBoothModel!.DocumentsToRetrieve = firstFetches;

        // Each courier is asked twice, in the order first, second, first, second. The repeat must
        // not add to what is already promised, or the amounts would exceed the need.
        Array.ForEach([.. couriers, .. couriers], courier => courier.CreateAssignment());

        Assert.Equal([first, second], couriers.Select(courier => courier.AssignmentSubController.GetAmountRequested(Paper)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheLongestWaitIsServedFirstUnlessThereIsAnEmergency(bool newcomerIsEmergency)
    {
        AwaitCaseNeedingTwo(stock: 2);
        // This office is built and staffed only after the first one is already waiting, which
        // makes the first the longest wait. The emergency is set before the courier is hired, so
        // it counts when the assignment is made.
        var later = (OfficeRoomController)Firm.Build("OFFICEROOM_TRAFFIC_02", level: 3);
        Firm.HireLawyer("OFFICEROOM_TRAFFIC_02");
        Firm.PlayUntil(() => later.GetNeededDocuments().Count > 0);
        later.Client!.ClientModel.EmergencyId = newcomerIsEmergency ? 1 : null;

        var courier = Hire(Booth);
        courier.CreateAssignment();

        Assert.Same(newcomerIsEmergency ? later : Office, courier.AssignmentSubController.NextOffice);
    }

    [Fact]
    public void ADocumentMissingFromTheLoadIsReportedOnceAndTheRoundGoesOn()
    {
        AwaitCaseNeedingTwo(stock: 4);
        var courier = Hire(Booth);
        Firm.PlayUntil(() => !courier.AssociatedZoneStorage!.IsEmpty);
        // Empties the load behind the courier's back. The stock of four covers the two lost here
        // and the two that must still arrive.
        courier.AssociatedZoneStorage!.RemoveAllElements();

        Firm.PlayUntil(() => Delivered == 2, limitSeconds: 90);

        Assert.Equal(["You should have PARALEGAL!"], Game.Log.TakeErrors());
    }

    [Fact]
    public void AShortPickUpLeavesOnlyTheRestToFetch()
    {
        AwaitCaseNeedingTwo(stock: 2);
        var courier = Hire(Booth);
        // The shelf is reduced between the promise and the pick-up: two are promised but one is
        // left. After the pick-up the open request must be 2 - 1 = 1, neither 2 nor 0.
        Firm.PlayUntil(() => courier.HasPendingAssignment);
        Shelves.TryRemoveElement(Paper, 1);

        Firm.PlayUntil(() => !courier.AssociatedZoneStorage!.IsEmpty);
        Assert.Equal(1, courier.AssignmentSubController.GetAmountRequested(Paper));

        // The missing one never comes: the courier starts over, and brings what there is.
        Firm.PlayUntil(() => Delivered == 1, limitSeconds: 90);
    }

    /// <summary>
    /// The delay after the pick-up sets how far the courier has got when interrupted, so firing and
    /// restarting are each tried early and late in the trip.
    /// </summary>
    [Theory]
    [InlineData("fire", 0.2)]
    [InlineData("fire", 3)]
    [InlineData("restart", 0.2)]
    [InlineData("restart", 3)]
    [InlineData("upgrade", 3)]
    public void NoDocumentIsLostOrDoubledWhenACourierIsInterrupted(string interruption, double secondsAfterPickUp)
    {
        AwaitCaseNeedingTwo(stock: 2);
        var courier = Hire(Booth);
        Firm.PlayUntil(() => !courier.AssociatedZoneStorage!.IsEmpty);
        Firm.Play(secondsAfterPickUp);

        if (interruption == "fire")
            Get<EmployeesSystem>().FireEmployee(courier);
        else if (interruption == "restart")
            Firm.Restart();
        else
            Array.ForEach([Booth, "PARALEGALROOM_01"], id => Firm.Build(id, level: 2));

        // Nothing may have been delivered yet, so the two documents must be found in the shelves
        // and the booth together, wherever the interruption left them.
        Assert.Equal(2, Shelves.Storage.GetTotalStoredElements() + Firm.Room(Booth).Storage.GetTotalStoredElements());
        Hire(Booth);
        Firm.PlayUntil(() => Delivered == 2, limitSeconds: 60);
        // Two deliveries with empty shelves show that no extra copy was made when the load was put
        // back.
        Assert.True(Shelves.Storage.IsEmpty);
    }

    [Fact]
    public void WhatATemporaryCourierCarriesIsBackOnTheShelvesAfterALoad()
    {
        AwaitCaseNeedingTwo(stock: 2);
        Firm.Build("DELIVERYROOM_01");
        Get<GhostSquad>().Call(workers: 1, load: 6);
        // Empty shelves mean that both documents are with the temporary courier at the moment of
        // the restart.
        Firm.PlayUntil(() => Shelves.Storage.IsEmpty);

        Firm.Restart();

        Assert.Equal(2, Shelves.Storage.GetTotalStoredElements());
    }

    [Fact]
    public void TemporaryCouriersMakeOneRoundOrTireOfWaitingAndTakeTheirBoothsAlong()
    {
        AwaitCaseNeedingTwo(stock: 2);
        var room = Firm.Build("DELIVERYROOM_01");
        // Counted before the squad arrives, so that booths left behind would show up as a higher
        // number at the end.
        var booths = room.Hierarchy.Children.Count;

        // The first round can use up the whole stock of two. In the second there is nothing left
        // to fetch, and the couriers must still go away within the limit, which is why the total
        // stays at two.
        for (var round = 1; round <= 2; round++)
        {
            Get<GhostSquad>().Call(workers: 2, load: 6);
            Firm.PlayUntil(() => Couriers() == 2);
            Assert.DoesNotContain(Get<EmployeesSystem>().HiredEmployees.Values, employee => employee is DeliveryWorkerController);
            Firm.PlayUntil(() => Couriers() == 0, limitSeconds: 120);
        }

        Assert.Equal(2, Delivered);
        Assert.Equal(booths, room.Hierarchy.Children.Count);

        // Temporary workers have to be included here, because the couriers of the squad do not
        // appear among the hired employees.
        int Couriers() => Get<EmployeesSystem>().Find<DeliveryWorkerController>(_ => true, includeTemporaryWorkers: true).Count;
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void ABusyFirmKeepsDeliveringEveryKindThroughRandomFiringsAndRestarts(int building)
    {
        Firm.GoTo(building);
        string[] posts = [Booth, "DELIVERY_BOOTH_02", "PARALEGAL_STATION_01", "ARCHIVE_STATION_01", "DETECTIVE_STATION_01"];
        // The investigations are finished before the two offices are built and staffed. Their ids
        // go through InBuilding, so the building must have been chosen first.
        foreach (var unlock in new[] { "DIVORCE_UNLOCK", "HACKING_UNLOCK" })
            Firm.Investigation(InBuilding(unlock)).FinishInvestigation();
        Firm.InsistOnDocuments();
        Firm.Build("OFFICEROOM_DIVORCE_01", level: 5);
        Firm.Build("OFFICEROOM_HACKING_01", level: 4);
        Firm.HireStaff("RECEPTION_BOOTH_01");
        Firm.HireLawyer("OFFICEROOM_DIVORCE_01");
        Firm.HireLawyer("OFFICEROOM_HACKING_01");

        var dice = Get<Dice>();
        for (var turn = 1; turn <= 24; turn++)
        {
            // All five posts are hired for on every turn, which refills the one emptied on the
            // turn before. One post picked by the dice is then fired, and turns 8, 16 and 24 end
            // with a restart.
            Array.ForEach(posts, Firm.HireStaff);
            Firm.Play(dice.Range(0f, 15f));
            Firm.Room<ZodEmployeeZoneController>(dice.Pick(posts)).Employee.FireEmployee();
            if (turn % 8 == 0)
                Firm.Restart();
        }

        // The last turn ends with a firing and a restart, so the posts are filled once more before
        // deliveries are measured.
        Array.ForEach(posts, Firm.HireStaff);
        foreach (var kind in new[] { Paper, "ARCHIVE", "DETECTIVE" })
        {
            var key = InBuilding($"{kind}_DELIVERED");
            // The count is read anew for each kind, so only a delivery made after the upheaval
            // satisfies the wait.
            var before = Get<IStatisticsSystem>().GetInt(key);
            Firm.PlayUntil(() => Get<IStatisticsSystem>().GetInt(key) > before);
        }
    }

    /// <summary>
    /// The result depends on the building the firm is in at the time of the call, so an id must not
    /// be carried over from one building to another.
    /// </summary>
    private string InBuilding(string id) => Get<IVendrelDependantDataProvider>().GetIdByCurrentVendrel(id);

    /// <summary>
    /// Brings the firm to the point where the traffic office needs exactly two PARALEGAL documents,
    /// and only then stocks the shelves. No paralegal or courier is hired here, so a test knows how
    /// many documents there are and decides itself when the work begins.
    /// </summary>
    private void AwaitCaseNeedingTwo(int stock)
    {
        Firm.InsistOnDocuments();
        Firm.Build("OFFICEROOM_TRAFFIC_01", level: 3);
        Firm.Build("PARALEGALROOM_01");
        Firm.OpenForBusiness();
        Firm.PlayUntil(() => Office.GetNeededDocuments().GetValueOrDefault(Paper) == 2);
        Shelves.TryAddElement(Paper, stock);
    }

    /// <summary>
    /// Works for delivery booths only: both the room lookup and the cast of the employee expect a
    /// courier.
    /// </summary>
    private DeliveryWorkerController Hire(string boothId)
    {
        Firm.HireStaff(boothId);
        return (DeliveryWorkerController)Firm.Room<DeliveryBoothController>(boothId).Employee.AssociatedEmployee!;
    }
}
