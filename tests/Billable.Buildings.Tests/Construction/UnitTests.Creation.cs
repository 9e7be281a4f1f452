/*
 * Covers creating a building: paying, waiting, finishing and the refusals on the way. A test sets
 * durations and costs with Levels and the purse with Hold, then moves the clock and checks the
 * outcome with Ok or Refused. A first construction shows level -1 until it is finished, then level
 * 0.
 */
namespace Billable.Buildings.Tests.Construction;

public sealed partial class UnitTests
{
    [Fact]
    public void testCreateBuildingWithTime()
    {
        Levels((60, 100, 10));
        Hold(wood: 150, gold: 15);
        Ok(Create(), building: 1, wood: 50, gold: 5);
        Expect(60, Controller.CalculateBuildRemainingTime(Id, 0));
        // Code 202 means that time is still left, and 216 below that nothing is being built any
        // more.
        Refused(202, FinishAt(0), building: 1);
        Expect(60, Controller.CalculateBuildRemainingTime(Id, 0));
        Refused(202, FinishAt(30), building: 1);
        Expect(30, Controller.CalculateBuildRemainingTime(Id, 0));
        Ok(FinishAt(60), building: 0);
        Expect(0, Controller.CalculateBuildRemainingTime(Id, 0));
        Refused(216, FinishAt(90), building: 0);
        Expect(0, Controller.CalculateBuildRemainingTime(Id, 0));
    }

    [Fact]
    public void testCreateBuildingInvalidId()
    {
        Levels((0, 100, 10));
        Hold(wood: 150, gold: 15);
        Refused(214, Create("01"), wood: 150, gold: 15);
    }

    [Fact]
    public void testCreateBuildingUsedId()
    {
        Levels((0, 100, 10));
        Hold(wood: 250, gold: 25);
        Ok(Create(), wood: 150, gold: 15);
        // The 150 wood and 15 gold left would pay for a second one, so only the used id can be the
        // cause.
        Refused(215, Create(), wood: 150, gold: 15);
    }

    [Fact]
    public void testCreateBuildingWithNoTime()
    {
        Levels((0, 100, 10));
        Hold(wood: 150, gold: 15);
        // With a duration of 0 the creation finishes within the call, so no finishing step
        // follows.
        Ok(Create(), level: 0, building: 0, wood: 50, gold: 5);
    }

    [Fact]
    public void testCreationWithNoTime()
    {
        testCreateBuildingWithNoTime();
        Expect(0, Controller.LastOperation!.Xp);
        Expect("wood,gold", string.Join(',', Controller.LastOperation.Resources));
        Expect("100,10", string.Join(',', Controller.LastOperation.Amounts));
    }

    [Fact]
    public void testCreateVarious()
    {
        Levels((10, 100, 10));
        Limit(2);
        Hold(wood: 300, gold: 30);
        Ok(Create());
        Ok(FinishAt(10));
        Ok(Create(Other));
        Ok(FinishAt(20, Other));
        // Two creations leave 100 wood and 10 gold, just the price of a third, so the refusal
        // comes from the limit.
        Refused(206, Create("building_03"), wood: 100, gold: 10);
    }

    [Fact]
    public void testCreation()
    {
        Levels((10, 100, 50));
        Hold(wood: 500, gold: 100);
        Ok(Create(), level: -1, building: 1, wood: 400);
        Expect(0, Building.StoredResources);
        Ok(FinishAt(10), level: 0);
    }

    [Fact]
    public void testCheckFinished()
    {
        Tavern.BuildDuration[0] = 2;
        Fund(Tavern);
        Ok(Create());
        At(5);
        Ok(Controller.CheckBuildCompletion(Id));
        Ok(Controller.FinishBuildInstantly(Id), level: 0, building: 0);
        // Production counts from the moment of finishing, 5, and not from 2, when the building was
        // due.
        Expect((0, 5), (Building.StoredResources, Building.LastProductionTime));
    }

    [Fact]
    public void testCheckUnfinished()
    {
        Levels((10, 100, 0));
        Hold(wood: 200);
        Ok(Create());
        At(5);
        Ok(!Controller.CheckBuildCompletion(Id), level: -1, building: 1);
        Expect(0, Building.StoredResources);
        At(10);
        // At exactly 10 seconds the check still says no, although testCreation can finish a
        // building of the same duration at 10.
        Ok(!Controller.CheckBuildCompletion(Id));
    }

    [Fact]
    public void testClear()
    {
        Producer(Tavern, "gold", perHour: 0, storage: 60);
        Ok(Create(), level: -1);
        Controller.Clear();
        Expect(null, Controller.GetTemplate("TAVERN"));
        Expect(null, Controller.GetData(Id));
    }

    [Fact]
    public void TwoCostsInOneResourceMustBeHeldTogether()
    {
        Levels((0, 100, 50), (0, 100, 50));
        Array.Fill(Tavern.BuildResource2, "wood");
        Hold(wood: 149);
        // Each cost alone fits in 149 wood, but together they take 150.
        Refused(201, Create(), wood: 149);
        Hold(wood: 299);
        Ok(Create(), wood: 149);
        // 299 less 150 leaves 149, one short again, so the upgrade adds up its two costs as well.
        Refused(201, Controller.Build(Id, 1), level: 0, wood: 149);
    }
}
