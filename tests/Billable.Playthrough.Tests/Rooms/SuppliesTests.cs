/*
 * Follows documents from a paralegal station, by way of the travelling boxes, to the shelves of
 * the storage room beside it. A test makes documents by hand or hires a worker, lets game time
 * pass, then compares the boxes on the stage with the stock. Every helper property goes through
 * Station, so all of them speak of the same station and its parent storage.
 */
using Billable.Engine.Tree;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.StorageRooms;
using Billable.Firm.Rooms.Supplies;
using Billable.Firm.Rooms.Views;
using Billable.Framework.GameData.Statistics;

namespace Billable.Playthrough.Tests.Rooms;

/// <summary>Documents on their way from a station to the shelves.</summary>
public sealed class SuppliesTests : FirmTest
{
    private const string Paper = "PARALEGAL";
    private const string StationId = "PARALEGAL_STATION_01";

    /// <summary>
    /// Each read calls Firm.Build again. The first one in a test puts the station there, so no test
    /// needs a separate building step.
    /// </summary>
    private GeneratorZoneController Station => (GeneratorZoneController)Firm.Build(StationId);

    private StorageRoomController Room => Station.ParentStorage!;

    private int Stored => Room.Storage.GetTotalStoredElements();

    /// <summary>
    /// Boxes that are OFF are left out, and the rest are sorted by enum value, so an expected list
    /// doesn't depend on the order of nodes in the tree.
    /// </summary>
    private List<eSuppliesBoxState> Boxes =>
        [
            .. Game
                .Stage.Root.FindAll<SuppliesBoxView>()
                .Select(box => box.State)
                .Where(state => state != eSuppliesBoxState.OFF)
                .Order(),
        ];

    [Fact]
    public void DocumentsShareABoxUntilItOpensAndCountOnlyOnceTheyAreShelved()
    {
        Station.GenerateElement();
        Game.Wait(1);
        Station.GenerateElement();
        Assert.Equal([eSuppliesBoxState.TRAVELING], Boxes);

        // Documents 1 and 2 share the first box. Once it is opening, document 3 needs a second
        // box, so the stock goes from 0 to 2 and then to 3.
        Firm.PlayUntil(() => Boxes is [eSuppliesBoxState.OPENING]);
        Station.GenerateElement();
        Assert.Equal([eSuppliesBoxState.TRAVELING, eSuppliesBoxState.OPENING], Boxes);
        Assert.Equal(0, Stored);

        Firm.PlayUntil(() => Stored > 0);
        Assert.Equal(2, Stored);
        Firm.PlayUntil(() => Boxes is []);
        Assert.Equal(3, Stored);
        Assert.Equal(3, Get<IStatisticsSystem>().GetInt("PARALEGAL_GENERATED"));
    }

    [Theory]
    [InlineData(Paper, "03")]
    [InlineData("ARCHIVE", "01")]
    public void AKindOfDocumentCanFillItsShelvesInStepsOfItsOwn(string kind, string look)
    {
        // The added steps turn a quarter-full shelf to look 03. The station holds PARALEGAL
        // papers, so steps added for ARCHIVE leave it at 01.
        Get<VendrelZoneSettings>().VisualUpgrades.Add(new(kind, [new(0, "00"), new(0.25f, "03")]));

        Station.UpdateShelvesVisuals(0.25f);

        Assert.NotNull(Game.Stage.Root.Find($"{StationId}_Shelves_{look}"));
    }

    [Fact]
    public void AWorkerFillsTheShelvesRestsWhileTheyAreFullAndStartsAgain()
    {
        Firm.HireStaff(StationId);
        Firm.PlayUntil(() => Room.IsFull, limitSeconds: 600);
        Game.Wait(30);
        Assert.Equal(Room.Storage.Capacity, Stored);
        Assert.Empty(Boxes);
        Assert.NotNull(Game.Stage.Root.Find($"{StationId}_Shelves_03"));

        Room.RemoveMaxElementsPossible(Paper, Stored);
        Assert.NotNull(Game.Stage.Root.Find($"{StationId}_Shelves_00"));
        Firm.PlayUntil(() => Stored > 0);
    }

    [Fact]
    public void ABoxDoesNotFollowThePlayerToAnotherBuilding()
    {
        Station.GenerateElement();

        Get<ISuppliesBoxSpawnService>().Dispose();

        Assert.Empty(Boxes);
        // The wait would give a box that had outlived the disposal time to deliver its document.
        Game.Wait(6);
        Assert.Equal(0, Stored);
    }

    [Fact]
    public void StockAndACouriersOrdersAreSaved()
    {
        Firm.Build("DELIVERY_BOOTH_01");
        Room.TryAddElement(Paper, 3);
        Booth().DocumentsToRetrieve = eDocumentsToRetrieve.ARCHIVE;

        Firm.Restart();

        Assert.Equal(3, Stored);
        Assert.Equal(eDocumentsToRetrieve.ARCHIVE, Booth().DocumentsToRetrieve);

        DeliveryBoothModel Booth() => (DeliveryBoothModel)Firm.Room("DELIVERY_BOOTH_01").Model;
    }
}
