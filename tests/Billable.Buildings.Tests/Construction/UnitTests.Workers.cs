/*
 * Checks how a tavern that needs a "builder" takes and returns that worker while it is created,
 * upgraded or finished early. WorkerTavern gives the tavern two levels, 10 s for 100 wood and 20 s
 * for 200 wood, and sets the stock; CreateAndFinishWorkerTavern also carries the creation through
 * to second 10. The scenarios then issue commands and compare the stock as they go: a timed job
 * holds the builder until it is finished, and an instant one leaves the count as it was.
 */
namespace Billable.Buildings.Tests.Construction;

public sealed partial class UnitTests
{
    [Fact]
    public void testWorkerRequiredForBuild()
    {
        CreateAndFinishWorkerTavern(gems: 0);
        // Level 1 starts at 10 s and takes 20, so it is due at 30.
        Ok(Controller.Build(Id, 1), wood: 0, builder: 0);
        Ok(FinishAt(30), wood: 0, builder: 1);
    }

    [Fact]
    public void testWorkerRequiredForCreate()
    {
        WorkerTavern(wood: 100);
        Ok(Create(), wood: 0, builder: 0);
        Ok(FinishAt(10), wood: 0, builder: 1);
    }

    [Fact]
    public void testWorkerRequiredForCreateFail()
    {
        WorkerTavern(wood: 100, builder: 0);
        Refused(217, Create(), wood: 100, builder: 0);
    }

    [Fact]
    public void testWorkerRequiredForCreateInstant()
    {
        WorkerTavern(wood: 100);
        // Ten seconds cost the 2 gems held, and they replace the wood price, which stays at 100.
        Ok(CreateInstantly(), wood: 100, gems: 0, builder: 1);
    }

    [Fact]
    public void testWorkerNotRequiredForCreateInstant()
    {
        WorkerTavern(wood: 100, builder: 0);
        Ok(CreateInstantly(), wood: 100, gems: 0, builder: 0);
    }

    [Fact]
    public void testWorkerRequiredForBuildInstant()
    {
        CreateAndFinishWorkerTavern(gems: 4);
        Ok(Controller.BuildInstantly(Id, 1), wood: 200, gems: 0, builder: 1);
    }

    [Fact]
    public void testWorkerRequiredForFinishInstant()
    {
        CreateAndFinishWorkerTavern(gems: 1);
        Ok(Controller.Build(Id, 1), wood: 0, gems: 1, builder: 0);
        // Started at 10 and due at 30, the build has 10 s left here, which cost the 1 gem.
        At(20);
        Ok(Controller.FinishBuildInstantly(Id), wood: 0, gems: 0, builder: 1);
    }

    [Fact]
    public void testCreateInstantlyWhileCreating()
    {
        WorkerTavern();
        Limit(2);
        Ok(Create(Other), builder: 0);
        // The other tavern holds the one builder, so success here shows that instant creation
        // needs none free.
        Ok(CreateInstantly(), building: 0, builder: 0);
    }

    [Fact]
    public void testBuildInstantlyWhileBuilding()
    {
        WorkerTavern(wood: 400, gems: 4);
        Limit(2);
        Tavern.BuildDuration[1] = 10;
        Ok(Create(Other), builder: 0);
        Ok(FinishAt(10, Other), builder: 1);
        Ok(Create(), building: 1, builder: 0);
        Ok(FinishAt(20), building: 0, builder: 1);
        Ok(Controller.Build(Other, 1), builder: 0);
        // State looks at building_01, so the other tavern's running build has to be checked
        // directly.
        Expect(1, Controller.GetData(Other)!.BIsBuilding);
        Ok(Controller.BuildInstantly(Id, 1), building: 0, builder: 0);
    }

    [Fact]
    public void testFreeCreate()
    {
        WorkerTavern(gems: 0);
        // Waiving the price does not waive the worker: wood stays at 300 but the builder is taken.
        Ok(Controller.Create(Id, "TAVERN", spendResources: false), wood: 300, builder: 0);
        Ok(FinishAt(10), wood: 300, builder: 1);
    }

    [Fact]
    public void testFreeCreateInstantly()
    {
        WorkerTavern();
        Ok(Controller.CreateInstantly(Id, "TAVERN", spendResources: false), wood: 300, gems: 2, builder: 1);
    }

    [Fact]
    public void testFreeBuild()
    {
        testFreeCreateInstantly();
        Ok(Controller.Build(Id, 1, spendResources: false), wood: 300, gems: 2, builder: 0);
        Ok(FinishAt(20), wood: 300, gems: 2, builder: 1);
    }

    [Fact]
    public void testFreeBuildInstantly()
    {
        testFreeCreateInstantly();
        Ok(Controller.BuildInstantly(Id, 1, spendResources: false), wood: 300, gems: 2, builder: 1);
    }

    [Fact]
    public void testFreeFinishInstantly()
    {
        testFreeCreateInstantly();
        Ok(Controller.Build(Id, 1), wood: 100, gems: 2, builder: 0);
        At(10);
        Ok(Controller.FinishBuildInstantly(Id, spendResources: false), wood: 100, gems: 2, builder: 1);
    }

    private void WorkerTavern(int wood = 300, int gems = 2, int builder = 1)
    {
        Levels((10, 100, 0), (20, 200, 0));
        Tavern.WorkerRequired = "builder";
        Hold(wood, gems: gems, builder: builder);
    }

    private void CreateAndFinishWorkerTavern(int gems)
    {
        WorkerTavern(gems: gems);
        Ok(Create(), wood: 200, gems: gems, builder: 0);
        Ok(FinishAt(10), wood: 200, gems: gems, builder: 1);
    }
}
