/*
 * Covers the instant operations, which are paid in gems and leave wood and gold alone. The tests
 * compare them with ordinary building, which spends wood and gold and takes time. Most purses hold
 * an exact multiple of a level's price, so that a wrong charge shows up as gems left over or as a
 * refusal.
 */
namespace Billable.Buildings.Tests.Construction;

public sealed partial class UnitTests
{
    [Fact]
    public void testInstantBuilding()
    {
        Levels((10, 100, 0), (10, 100, 0));
        Limit(999);
        Hold(wood: 99999, gems: 500);
        // A level of 10 seconds and 100 wood costs 2 gems, however much wood is held.
        Ok(CreateInstantly("first"), gems: 498);
        Ok(Controller.BuildInstantly("first", 0), gems: 496);

        Levels((0, 100, 0), (0, 100, 0));
        Ok(Create(Other));
        Refused(216, Controller.FinishBuildInstantly(Other), gems: 496);
        // The same 100 wood without the 10 seconds costs 1 gem.
        Ok(CreateInstantly(), level: 0, building: 0, gems: 495);
        // Holding exactly the quoted price shows that the quote and the charge agree.
        Hold(gems: Controller.CalculateBuildPremiumCost(Id, 1));
        Ok(Controller.BuildInstantly(Id, 1), level: 1, gems: 0);
    }

    [Fact]
    public void testInstantlyCreationOnlyPremium()
    {
        TenGemsALevel(gems: 10);
        Ok(CreateInstantly(), building: 0, wood: 0, gold: 0, gems: 0);
    }

    [Fact]
    public void testInstantlyCreationWithRegularResources()
    {
        TenGemsALevel(wood: 100, gold: 1000, gems: 10);
        Ok(CreateInstantly(), building: 0, wood: 100, gold: 1000, gems: 0);
    }

    [Fact]
    public void testInstantlyCreationWithNoResources()
    {
        TenGemsALevel(wood: 100, gold: 1000, gems: 5);
        // The wood and gold would pay for an ordinary creation, but they do not make up for the 5
        // missing gems. The refusal leaves no building behind.
        Refused(201, CreateInstantly(), wood: 100, gold: 1000, gems: 5);
        Expect(null, Controller.GetData(Id));
    }

    [Fact]
    public void testInstantlyUpgradeWithOnlyPremium()
    {
        TenGemsALevel(gems: 20);
        Ok(CreateInstantly(), level: 0, building: 0, wood: 0, gold: 0, gems: 10);
        Ok(Controller.BuildInstantly(Id, 1), level: 1, building: 0, wood: 0, gold: 0, gems: 0);
    }

    [Fact]
    public void testInstantlyUpgradeWithRegularResources()
    {
        TenGemsALevel(wood: 200, gold: 2000, gems: 20);
        Ok(CreateInstantly(), level: 0, building: 0, wood: 200, gold: 2000, gems: 10);
        Ok(Controller.BuildInstantly(Id, 1), level: 1, building: 0, wood: 200, gold: 2000, gems: 0);
    }

    [Fact]
    public void testInstantlyUpgradeWithNoResources()
    {
        TenGemsALevel(wood: 200, gold: 2000, gems: 10);
        Ok(CreateInstantly(), level: 0, building: 0, wood: 200, gold: 2000, gems: 0);
        Refused(201, Controller.BuildInstantly(Id, 1), level: 0, building: 0, wood: 200, gold: 2000, gems: 0);
    }

    [Fact]
    public void testMixedUpgradeWithNoResources()
    {
        TenGemsALevel(wood: 100, gold: 1000, gems: 10);
        Ok(Create(), level: -1, building: 1, wood: 0, gold: 0, gems: 10);
        Ok(FinishAt(40), level: 0, building: 0, wood: 0, gold: 0, gems: 10);
        // The ordinary creation used up the wood and gold, and the upgrade needs only the 10 gems.
        Ok(Controller.BuildInstantly(Id, 1), level: 1, building: 0, wood: 0, gold: 0, gems: 0);
    }

    [Fact]
    public void testXpReward()
    {
        TenGemsALevel(wood: 200, gold: 2000, gems: 10);
        // One reward for each level, read from the operation that finishes it: 10 for level 0,
        // then 20 for level 1.
        Tavern.ExperienceReward = [10, 20, 0];
        Ok(Create(), level: -1, building: 1, wood: 100, gold: 1000, gems: 10);
        Ok(FinishAt(40), level: 0, building: 0, wood: 100, gold: 1000, gems: 10);
        Expect(10, Controller.LastOperation!.Xp);
        Ok(Controller.Build(Id, 1), level: 0, building: 1, wood: 0, gold: 0, gems: 10);
        Ok(FinishAt(80), level: 1, building: 0, wood: 0, gold: 0, gems: 10);
        Expect(20, Controller.LastOperation.Xp);
    }

    private void TenGemsALevel(int wood = 0, int gold = 0, int gems = 0)
    {
        // At 40 seconds, 100 wood and 1000 gold, a level costs 10 gems when built instantly.
        Levels((40, 100, 1000), (40, 100, 1000));
        Hold(wood, gold, gems);
    }
}
