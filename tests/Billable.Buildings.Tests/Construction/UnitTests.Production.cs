/*
 * Covers what buildings produce over time. The first tests call the static formulas directly; the
 * others go through a building, whose output is first stored and then collected. Producer turns a
 * template into a free producer, CreateFinished puts up a building of it without moving the clock,
 * and Harvest produces and collects at a given time. Each harvest empties the store, so its
 * expected units are those gained since the one before.
 */
using System.Runtime.CompilerServices;
using Billable.Buildings.Construction;

namespace Billable.Buildings.Tests.Construction;

public sealed partial class UnitTests
{
    [Fact]
    public void testRegularProduction()
    {
        // The rate is per hour: 10 an hour over 360 seconds gives 1.
        foreach (var (from, to, expected) in new[] { (0, 3600, 10), (0, 7200, 20), (3600, 7200, 10), (0, 0, 0), (0, 360, 1) })
            Expect(expected, BuildingsController.CalculateRegularProduction(10, from, to));
    }

    [Fact]
    public void testBoostedProduction()
    {
        (int From, int BoostStart, int To, double Expected)[] cases =
        [
            (0, 0, 3600, 10),
            (0, 7200, 3600, 0),
            (0, 0, 3601, 10),
            (4000, 0, 10000, 0),
            (0, 0, 1800, 5),
            (1800, 0, 2160, 1),
            (1800, 0, 10000, 5),
        ];
        // This counts only what the boost adds, for the time when it overlaps the span. From 1800
        // to 10000 a boost that ends at 3600 covers 1800 seconds, and doubling 10 an hour adds 5.
        foreach (var (from, boostStart, to, expected) in cases)
            Expect(expected, BuildingsController.CalculateBoostedProduction(10, from, boostStart, 3600, 2, to));
    }

    [Fact]
    public void testTotalProduction()
    {
        (int From, int To, double Expected)[] cases =
        [
            (0, 1800, 5),
            (0, 3600, 15),
            (0, 5400, 20),
            (0, 7200, 25),
            (1800, 3600, 10),
            (1800, 7200, 20),
            (3600, 7200, 10),
        ];
        // The regular output plus the extra of a boost that runs from 1800 to 3600. From 0 to 5400
        // that is 15 + 5 = 20.
        foreach (var (from, to, expected) in cases)
            Expect(expected, BuildingsController.CalculateProduction(10, from, 1800, 1800, 2, to));
    }

    [Fact]
    public void testProduction()
    {
        CreateFinished(Producer(Tavern, "gold", perHour: 10, storage: 20));
        // The four hours before 18000 would give 40, but the storage stops at 20. The next 360
        // seconds give 1 again, so the surplus is not carried over.
        foreach (var (time, units) in new[] { (0, 0), (1800, 5), (3600, 5), (18000, 20), (18360, 1) })
            Harvest(time, units);
    }

    [Fact]
    public void testProductionPrecision()
    {
        CreateFinished(Producer(Tavern, "gold", perHour: 2, storage: 10));
        At(2700);
        // One unit takes 1800 seconds. The production time moves on to 1800 and not to 2700, so
        // the 900 seconds left over count towards the next unit at 3600.
        Expect((1, 1800), (Controller.ProduceResources(Id), Building.LastProductionTime));
        At(3600);
        Expect(1, Controller.ProduceResources(Id));
    }

    [Fact]
    public void testCombinedProduction()
    {
        Resources.Set("lives", 5);
        CreateFinished(Producer(Template("LIFE_MINE"), "lives", perHour: 2, storage: 5, seconds: 10));
        Harvest(0, 0);
        At(1800);
        // The 5 lives already held fill the limit of 5, so there is no room to produce.
        Expect((0, 0), (Controller.ProduceCombinedResources(Id), Building.StoredResources));
        Resources.Set("lives", 0);
        // Once the lives are gone, the same moment yields the unit that was held back.
        Harvest(1800, 1);
        Harvest(3600, 1);
        Expect(2, Resources.Get("lives"));
        // Four hours would give 8, but with 2 lives held there is room for only 3.
        Harvest(18000, 3);
    }

    [Fact]
    public void testCombinedProductionFail()
    {
        var energy = Producer(Template("TORVIK_ENERGY"), "lives", perHour: 30, storage: 60, seconds: 0);
        Ok(Controller.Create(Id, energy.Id), level: 0);
        Harvest(0, 0);
        Harvest(3600, 30);
        Resources.Store("lives", 30);
        Harvest(3600, 0);
        // 180 seconds at 30 an hour would give a whole unit, but the 30 collected and 30 stored
        // lives leave no room.
        Harvest(3780, 0);
    }

    [Fact]
    public void testCombinedProductionWhenFull()
    {
        Resources.Set("lives", 60);
        var energy = Producer(Template("TORVIK_ENERGY"), "lives", perHour: 30, storage: 60, seconds: 0);
        Ok(Controller.Create(Id, energy.Id), level: 0);
        Harvest(0, 0);
        Harvest(3600, 0);
        Resources.Spend("lives", 3);
        // Room for 3 opens up, yet the hour spent full gives nothing afterwards.
        Harvest(3600, 0);
    }

    [Fact]
    public void testProduceWhileCreating()
    {
        Producer(Tavern, "gold", perHour: 60, storage: 60);
        Ok(Create(), level: -1, building: 1);
        At(30);
        Expect(0, Controller.ProduceResources(Id));
        Hold(gems: Controller.CalculateFinishPremiumCost(Id, 0));
        Ok(Controller.FinishBuildInstantly(Id), level: 0, building: 0, gems: 0);
        // Production starts at the finish, at 30, so the next 1800 seconds at 60 an hour give 30.
        Harvest(30, 0);
        Harvest(1830, 30);
    }

    [Fact]
    public void testProductionWithCorruptedBuilding()
    {
        Producer(Tavern, "gold", perHour: 60, storage: 60);
        Ok(Create(), level: -1, building: 1);
        // Neither finished nor under construction: production must answer with an error code and
        // no units.
        Building.BIsBuilding = 0;
        At(3600);
        Expect((0, 216), (Controller.ProduceResources(Id), Controller.LastOperation!.ErrorCode));
    }

    [Fact]
    public void testRemoveResources()
    {
        Producer(Tavern, "gold", perHour: 100, storage: 100);
        Ok(Create(), level: -1);
        Ok(FinishAt(60), level: 0);
        At(3660);
        Expect((100, 100), (Controller.ProduceResources(Id), Building.StoredResources));
        Expect((40, 60), (Controller.RemoveResources(Id, 40), Building.StoredResources));
        // Asking for more than is stored removes what there is and returns that amount.
        Expect((60, 0), (Controller.RemoveResources(Id, 100), Building.StoredResources));
    }

    [Fact]
    public void testCapacity()
    {
        Producer(Tavern, "gold", perHour: 0, storage: 60).ResourceStorage[1] = 120;
        Ok(Create(), level: -1, building: 1);
        // Capacity follows the finished level: nothing during the first construction, and still 60
        // while the upgrade to 120 is under way.
        Expect(0, Controller.CalculateMaxCapacity("gold"));
        Ok(FinishAt(60), level: 0, building: 0);
        Expect(60, Controller.CalculateMaxCapacity("gold"));
        Ok(Controller.Build(Id, 1), level: 0, building: 1);
        Expect(60, Controller.CalculateMaxCapacity("gold"));
        Ok(FinishAt(120), level: 1, building: 0);
        Expect(120, Controller.CalculateMaxCapacity("gold"));
    }

    /// <summary>Makes every level of a template a free producer.</summary>
    private static BuildingStaticModel Producer(
        BuildingStaticModel template,
        string resource,
        int perHour,
        int storage,
        int seconds = 60
    )
    {
        // The arrays are filled in place, so the template itself changes and a caller can still
        // adjust single levels afterwards.
        Array.Fill(template.BuildCost1, 0);
        Array.Fill(template.BuildCost2, 0);
        Array.Fill(template.BuildDuration, seconds);
        Array.Fill(template.ResourceProduced, resource);
        Array.Fill(template.ResourceProduction, perHour);
        Array.Fill(template.ResourceStorage, storage);
        return template;
    }

    private void CreateFinished(BuildingStaticModel template)
    {
        // The building is free, but skipping its time costs gems. Holding exactly that price makes
        // the zero below a check of the charge.
        Hold(gems: Resources.CalculateConversionToPremium("time", template.BuildDuration[0]));
        Ok(Controller.Create(Id, template.Id));
        Ok(Controller.FinishBuildInstantly(Id), level: 0, gems: 0);
    }

    /// <summary>Produces by the template's own rule and collects, expecting the same units of both.</summary>
    private void Harvest(int time, int units, [CallerLineNumber] int line = 0)
    {
        At(time);
        // ProduceResources looks only at the building's own storage, while the combined rule also
        // counts what the player already holds.
        var produced = Template(Building.TemplateId).ProduceWhenFull
            ? Controller.ProduceResources(Id)
            : Controller.ProduceCombinedResources(Id);
        // Read before collecting, which empties the store. The caller's line is passed on so that
        // a failure points at the harvest that went wrong.
        var outcome = (produced, Building.StoredResources, Controller.LastOperation!.ErrorCode);
        Expect((units, units, 200), outcome, "produced, stored, code", line);
        Expect((units, 0), (Controller.CollectResources(Id), Building.StoredResources), "collected, stored", line);
    }
}
