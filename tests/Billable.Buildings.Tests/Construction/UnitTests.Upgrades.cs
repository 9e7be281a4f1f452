/*
 * Covers upgrades: their timing, cancelling, prerequisites and the top level. An upgrade keeps the
 * old level until it is finished, and each level has its own duration and costs. Clock times run
 * on through a test, so a second step of 60 seconds begun at 60 ends at 120.
 */
namespace Billable.Buildings.Tests.Construction;

public sealed partial class UnitTests
{
    [Fact]
    public void testBuildingUpgradeLevel()
    {
        Levels((60, 100, 10), (60, 100, 10));
        Hold(wood: 200, gold: 20);
        Ok(Create(), level: -1, building: 1, wood: 100, gold: 10);
        Ok(FinishAt(60), level: 0, building: 0, wood: 100, gold: 10);
        Ok(Controller.Build(Id, 1), level: 0, building: 1, wood: 0, gold: 0);
        Ok(FinishAt(120), level: 1, building: 0, wood: 0, gold: 0);
    }

    [Fact]
    public void testUpgradeBuilding()
    {
        Levels((0, 100, 10), (10, 200, 20));
        Hold(wood: 1000, gold: 100);
        Ok(Create(), level: 0, building: 0);
        Ok(Controller.Build(Id, 1), level: 0, building: 1);
        Ok(FinishAt(10), level: 1, building: 0);
        // 1000 - 100 - 200 leaves 700 wood, and the refused upgrade takes nothing.
        Refused(201, Controller.Build(Id, 2), wood: 700, gold: 70);
    }

    [Fact]
    public void testUpgradeBuildingStillBuilding()
    {
        Levels((0, 100, 10), (0, 200, 20), (10, 200, 20));
        Hold(wood: 1000, gold: 100);
        Ok(Create());
        Ok(Controller.Build(Id, 1), level: 1);
        Ok(Controller.Build(Id, 2), building: 1);
        // 500 wood and 50 gold are left, enough for the same level again, so the refusal is due to
        // the construction under way.
        Refused(216, Controller.Build(Id, 2));
    }

    [Fact]
    public void testUpgrade()
    {
        Levels((0, 100, 0), (10, 100, 0));
        Hold(wood: 9999);
        Ok(Create(), level: 0);
        Ok(Controller.Build(Id, 1));
        At(20);
        Ok(Controller.CheckBuildCompletion(Id));
        // The check only reports that time is up; the level rises when the building is finished.
        Ok(Controller.FinishBuildInstantly(Id), level: 1, building: 0);
    }

    [Fact]
    public void testCancelBuilding()
    {
        Levels((10, 100, 50));
        Hold(wood: 100, gold: 100);
        Ok(Create(), level: -1, wood: 0, gold: 50);
        Ok(Controller.CancelBuild(Id), wood: 100, gold: 100);
        // Cancelling a first construction refunds it in full and removes the building, as it has
        // no earlier level to fall back on.
        Expect(null, Controller.GetData(Id));

        Levels((0, 100, 50), (10, 100, 50));
        Hold(wood: 200, gold: 150);
        Ok(Create(), level: 0, wood: 100, gold: 100);
        Ok(Controller.Build(Id, 1), level: 0, wood: 0, gold: 50);
        // Cancelling an upgrade keeps the building at level 0 and returns the upgrade's 100 wood
        // and 50 gold, but not the price of the creation.
        Ok(Controller.CancelBuild(Id), level: 0, wood: 100, gold: 100);
    }

    [Fact]
    public void testCancelUpgrade()
    {
        Levels((40, 100, 1000), (40, 100, 1000));
        Hold(wood: 200, gold: 2000, gems: 10);
        Ok(Create(), level: -1, building: 1, wood: 100, gold: 1000, gems: 10);
        Ok(FinishAt(40), level: 0, building: 0, wood: 100, gold: 1000, gems: 10);
        Ok(Controller.Build(Id, 1), level: 0, building: 1, wood: 0, gold: 0, gems: 10);
        Ok(Controller.CancelBuild(Id), level: 0, building: 0, wood: 100, gold: 1000, gems: 10);
    }

    [Fact]
    public void testBuildWithNoTime()
    {
        Levels((0, 100, 10), (0, 100, 10));
        Hold(wood: 250, gold: 25);
        Ok(Create(), building: 0, wood: 150, gold: 15);
        Ok(Controller.Build(Id, 1), building: 0, wood: 50, gold: 5);
    }

    [Fact]
    public void testBuildWithMixedTime()
    {
        Levels((0, 100, 10), (10, 100, 10));
        Hold(wood: 250, gold: 25);
        Ok(Create(), building: 0, wood: 150, gold: 15);
        // The duration is that of the target level: 0 seconds for level 0, but 10 for level 1.
        Ok(Controller.Build(Id, 1), building: 1, wood: 50, gold: 5);
        Ok(FinishAt(10), building: 0, wood: 50, gold: 5);
    }

    [Fact]
    public void testSimpleBuild()
    {
        Hold(wood: 1000);
        Array.Fill(Template(Main).BuildCost1, 0);
        Template(Main).BuildDuration = [10, 20, 30, 40, 50, 60];
        // Each end is the one before plus the target level's duration: 20, then 20 + 30 = 50, then
        // 50 + 40 = 90. The first entry, 10, is not used, because Main already stands at level 0.
        foreach (var (level, end) in new[] { (1, 20), (2, 50), (3, 90), (4, 140), (5, 200) })
        {
            // Refused before each upgrade, even the last, so the building becomes available only
            // once Main has reached level 5.
            Refused(205, Controller.Create("ID1", "SIMPLE_BUILDING"));
            Ok(Controller.Build(Main, level));
            Ok(FinishAt(end, Main));
        }

        Ok(Controller.Create("ID1", "SIMPLE_BUILDING"));
    }

    [Fact]
    public void testMaxUpgradeWithBuild()
    {
        CreateTavernThatCostsOnlyTime();
        Ok(Controller.BuildInstantly(Id, 1), level: 1);
        Ok(Controller.BuildInstantly(Id, 2), level: 2);
        // Three levels are set, numbered from 0, so 2 is the top.
        Refused(207, Controller.BuildInstantly(Id, 3), level: 2);
    }

    [Fact]
    public void testMaxUpgradeWithFinish()
    {
        CreateTavernThatCostsOnlyTime();
        Ok(Controller.Build(Id, 1), level: 0);
        Ok(Controller.FinishBuildInstantly(Id), level: 1);
        Ok(Controller.Build(Id, 2), level: 1);
        Ok(Controller.FinishBuildInstantly(Id), level: 2);
        Refused(207, Controller.Build(Id, 3), level: 2);
    }

    [Fact]
    public void ALowerTargetCannotRaiseATopLevelBuilding()
    {
        CreateTavernThatCostsOnlyTime();
        // Set directly, to reach the top level without spending gems on upgrades.
        Building.Level = 2;
        // Level 1 exists, so the refusal must come from the current level and not from the target.
        Refused(207, Controller.Build(Id, 1), level: 2, building: 0);
        // Finishing the creation took 4 of the 100 gems, and the refusal takes no more.
        Refused(207, Controller.BuildInstantly(Id, 0), level: 2, gems: 96);
    }

    private void CreateTavernThatCostsOnlyTime()
    {
        // With no wood or gold to pay, only gems for skipped time can change the purse.
        Levels((60, 0, 0), (60, 0, 0), (60, 0, 0));
        Hold(gems: 100);
        Ok(Create(), level: -1);
        Ok(Controller.FinishBuildInstantly(Id), level: 0);
    }
}
