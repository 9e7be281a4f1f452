/*
 * Checks how much a room has produced after a given time, with and without workers. The
 * constructor makes the main building free and immediate, with storage too large to matter here,
 * so that it can produce from second 0. ExpectProduction then moves the clock and compares both
 * the returned amount and the stored one.
 */
using Billable.Buildings.Rooms;
using Billable.Buildings.Tests.Harness;

namespace Billable.Buildings.Tests.Rooms;

/// <summary>The scenarios of room production. The room is the main building, making 60 units an hour.</summary>
public sealed class UnitTests : Suite
{
    public UnitTests()
    {
        var room = Template(Main);
        room.BuildCost1[0] = 0;
        room.BuildCost2[0] = 0;
        room.BuildDuration[0] = 0;
        room.ResourceProduced[0] = "Gold";
        room.ResourceProduction[0] = 60;
        room.ResourceStorage[0] = 999999;
        Controller.SetTemplates([room]);
        Controller.Create(Main, Main);
    }

    private int Stored => Controller.GetData(Main)!.StoredResources;

    [Fact]
    public void testInvalidParameters()
    {
        // The call runs before Stored is read, because tuple elements are evaluated left to right,
        // so a change made by it would show.
        Expect((0, 0), (RoomOperations.ProduceResources(null, null, null), Stored));
        Expect((0, 0), (RoomOperations.ProduceResources(Controller, null, null), Stored));
        Expect((0, 0), (RoomOperations.ProduceResources(null, Main, null), Stored));
        Expect((0, 0), (RoomOperations.ProduceResources(null, null, []), Stored));
    }

    [Fact]
    public void testProductionAtStart() => ExpectProduction(0, time: 0);

    [Fact]
    public void testProductionWithoutWorkers() => ExpectProduction(60, time: 3600);

    [Fact]
    public void testProductionWithOneWorker() => ExpectProduction(66, time: 3600, new Worker("01", 0.1));

    /// <summary>
    /// Bonuses add up before they are applied: 60 * (1 + 0.1 + 0.2 + 0.3) = 96, whereas compounding
    /// would give about 103.
    /// </summary>
    [Fact]
    public void testProductionWithVariousWorkers() =>
        ExpectProduction(96, time: 3600, new("01", 0.1), new("02", 0.2), new("03", 0.3));

    /// <summary>
    /// The cap is 10. A room with 30 ends at the cap; one with 2 gains nothing while the warehouse
    /// holds 50 Gold. DoTests passes over this method because of its name.
    /// </summary>
    [Theory]
    [InlineData(true, 30, 10)]
    [InlineData(false, 2, 2)]
    public void WorkersTakeNothingFromARoomOverItsCap(bool ownStorage, int stored, int expected)
    {
        Template(Main).ProduceWhenFull = ownStorage;
        Template(Main).ResourceStorage[0] = 10;
        Controller.GetData(Main)!.StoredResources = stored;
        Resources.Set("Gold", 50);
        At(3600);

        if (ownStorage)
            RoomOperations.ProduceResourcesClient(Controller, Main, [new Worker("01", 0.5)]);
        else
            RoomOperations.ProduceResourcesCombinedClient(Controller, Main, [new Worker("01", 0.5)]);

        Expect(expected, Stored);
    }

    private void ExpectProduction(int units, int time, params Worker[] workers)
    {
        At(time);
        Expect((units, units), (RoomOperations.ProduceResources(Controller, Main, workers), Stored));
    }
}
