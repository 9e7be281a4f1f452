/*
 * Works out production on demand: nothing accrues between calls, and a produce call derives what
 * is due from the seconds between LastProductionTime and Time. Credit then adds whole units to
 * StoredResources and moves LastProductionTime forward, and CollectResources carries the store
 * into the warehouse. The template's ProduceWhenFull decides which of the two produce methods
 * accepts a building; the other refuses it. The owner must update the time first, and reads
 * LastOperation to tell a refusal from a plain 0.
 */
namespace Billable.Buildings.Construction;

// Producing, collecting and boosting.
public partial class BuildingsController
{
    private const double SecondsPerHour = 3600;

    /// <summary>
    /// The result keeps its fraction: 90 seconds at 120 an hour give 3 units, and 100 seconds give
    /// about 3.33.
    /// </summary>
    public static double CalculateRegularProduction(int production, int lastCollectionTime, int currentTime) =>
        (currentTime - lastCollectionTime) / SecondsPerHour * production;

    /// <summary>What a boost adds on top of the regular production.</summary>
    public static double CalculateBoostedProduction(
        int production,
        int lastCollectionTime,
        int boostStartTime,
        int boostDuration,
        double boostFactor,
        int currentTime
    )
    {
        // Only the overlap of the boost with the uncredited time counts. At 3600 an hour and
        // factor 2, last credited at 100, boosted from 160 for 60 seconds and asked at 300, the
        // overlap is 160 to 220: 60 extra units on top of the regular 200.
        var from = Math.Max(boostStartTime, lastCollectionTime);
        var to = Math.Min(currentTime, boostStartTime + boostDuration);
        return to > from ? (boostFactor - 1) * CalculateRegularProduction(production, from, to) : 0;
    }

    public static double CalculateProduction(
        int production,
        int lastCollectionTime,
        int boostStartTime,
        int boostDuration,
        double boostFactor,
        int currentTime
    ) =>
        CalculateRegularProduction(production, lastCollectionTime, currentTime)
        + CalculateBoostedProduction(production, lastCollectionTime, boostStartTime, boostDuration, boostFactor, currentTime);

    /// <summary>
    /// Credits a building that produces into its own storage. Negative when the store was over its cap and fell to it.
    /// </summary>
    public virtual int ProduceResources(string id)
    {
        if (
            !TryFind(id, out var building, out var template)
            || !CheckRule(building, template.ProduceWhenFull)
            || !CheckStanding(building)
            || !CheckProducer(building, template)
        )
            return 0;

        var level = ProductionLevel(building, template);
        var due = ProductionDue(building, template);
        // The cast drops the fraction, which Credit keeps as time. With 2.8 due and room for 10
        // this gives 2; with room for 1 it gives 1.
        var units = due > 0 ? Math.Min((int)due, template.ResourceStorage[level] - building.StoredResources) : 0;
        if (due > 0)
        {
            Credit(building, template, due, units);
            UpdateBoostStateInternal(building, template);
        }

        // The record carries the hourly rate, while the return value carries the units credited.
        Succeed(building, Produce(building, template, due > 0 ? template.ResourceProduction[level] : 0));
        return units;
    }

    /// <summary>
    /// Credits a building whose cap also counts the warehouse. 0 or less, crediting nothing, once the cap is reached.
    /// </summary>
    public virtual int ProduceCombinedResources(string id)
    {
        if (
            !TryFind(id, out var building)
            || !CheckStanding(building)
            || !TryFindTemplate(building.TemplateId, out var template)
            || !CheckProducer(building, template)
            || !CheckRule(building, !template.ProduceWhenFull)
        )
            return 0;

        var level = ProductionLevel(building, template);
        var due = ProductionDue(building, template);
        if (due <= 0)
        {
            Succeed(building, Produce(building, template, template.ResourceProduction[level]));
            return 0;
        }

        // With a cap of 500, 450 in the warehouse and 30 stored here, the room is 20, so 35.5 due
        // credits 20 units.
        var room = template.ResourceStorage[level] - Resources.Get(template.ResourceProduced[level]) - building.StoredResources;
        var units = Math.Min((int)due, room);
        // Without room LastProductionTime stays put, so the pending time goes on growing until
        // units fit or a collection resets it.
        if (units > 0)
            Credit(building, template, due, units);
        UpdateBoostStateInternal(building, template);
        Succeed(building, Produce(building, template, units));
        return units;
    }

    /// <summary>Drops whatever production is pending.</summary>
    public virtual bool UpdateLastProductionTime(string id)
    {
        if (!TryFind(id, out var building, out var template) || !CheckProducer(building, template))
            return false;
        building.LastProductionTime = Time;
        return Succeed(building, Produce(building, template, template.ResourceProduction[ProductionLevel(building, template)]));
    }

    /// <summary>
    /// Moves only what is already stored; production still pending is not credited first.
    /// </summary>
    public virtual int CollectResources(string id)
    {
        if (!TryFind(id, out var building, out var template))
            return 0;
        var level = ProductionLevel(building, template);
        var resource = template.ResourceProduced[level];
        var collected = building.StoredResources;
        building.StoredResources = 0;
        // Time spent full must not be credited later.
        if (collected + (template.ProduceWhenFull ? 0 : Resources.Get(resource)) >= template.ResourceStorage[level])
            building.LastProductionTime = Time;
        // This must follow the test above, which adds the collected units to what the warehouse
        // held before. Stored earlier, they would count twice.
        Resources.Store(resource, collected);
        Succeed(building, [(resource, collected)]);
        return collected;
    }

    public virtual int RemoveResources(string id, int amount)
    {
        if (!TryFind(id, out var building, out var template))
            return 0;
        var removed = Math.Min(amount, building.StoredResources);
        building.StoredResources -= removed;
        Succeed(building, Produce(building, template, -removed));
        return removed;
    }

    public virtual bool BoostProduction(string id)
    {
        // The flag is not refreshed here. Once a boost has run out, UpdateBoostState or another
        // call that clears the flag must come before a new boost is accepted.
        if (!TryFind(id, out var building, out var template) || !CheckRule(building, building.BIsBoosted != 1))
            return false;
        var price = template.BoostCost[ProductionLevel(building, template)];
        if (!PayPremium(id, template.Id, price))
            return false;
        building.BIsBoosted = 1;
        building.BoostStartTime = Time;
        return Succeed(building, Premium(price));
    }

    /// <summary>
    /// A missing building or template also gives 0, with the error in LastOperation; a successful
    /// call leaves the record untouched.
    /// </summary>
    public virtual int CalculateRemainingBoostTime(string id) =>
        TryFind(id, out var building, out var template)
            ? Math.Max(0, building.BoostStartTime + template.BoostDuration - Time)
            : 0;

    /// <returns>Whether the building is still boosted.</returns>
    public virtual bool UpdateBoostState(string id)
    {
        if (!TryFind(id, out var building, out var template))
            return false;
        UpdateBoostStateInternal(building, template);
        Succeed(building);
        return building.BIsBoosted == 1;
    }

    /// <summary>
    /// Clamping lets a building at level -1 read the entries of level 0 instead of failing on the
    /// index.
    /// </summary>
    internal static int ProductionLevel(BuildingDynamicModel building, BuildingStaticModel template) =>
        ClampLevel(building.Level, template.ResourceProduction);

    /// <summary>
    /// Only shapes the entry for a record; it credits nothing.
    /// </summary>
    private static (string, int)[] Produce(BuildingDynamicModel building, BuildingStaticModel template, int amount) =>
        [(template.ResourceProduced[ProductionLevel(building, template)], amount)];

    private void UpdateBoostStateInternal(BuildingDynamicModel building, BuildingStaticModel template)
    {
        // The comparison is strict: a boost from 100 for 50 seconds is still flagged at 150 and
        // cleared at 151. A running build ends it at once.
        if (building.BIsBoosted == 1 && (building.BoostStartTime + template.BoostDuration < Time || building.BIsBuilding == 1))
            building.BIsBoosted = 0;
    }

    /// <summary>
    /// The boost counts by its start and duration, not by BIsBoosted, so one that ended since the
    /// last credit still pays for the seconds it covered.
    /// </summary>
    private double ProductionDue(BuildingDynamicModel building, BuildingStaticModel template) =>
        CalculateProduction(
            template.ResourceProduction[ProductionLevel(building, template)],
            building.LastProductionTime,
            building.BoostStartTime,
            template.BoostDuration,
            template.BoostFactor,
            Time
        );

    /// <summary>Stores whole units and keeps the rest of what was due as time, for a later call to credit.</summary>
    private void Credit(BuildingDynamicModel building, BuildingStaticModel template, double due, int units)
    {
        // Needs a rate above 0, which CheckProducer ensures. At 1000 an hour a unit takes 3.6
        // seconds, rounded up to 4. After 10 seconds about 2.78 are due: 2 are stored, and the
        // remaining 0.78 becomes 3 seconds, so LastProductionTime is set to Time - 3.
        var secondsPerUnit = Math.Ceiling(
            1 / (template.ResourceProduction[ProductionLevel(building, template)] / SecondsPerHour)
        );
        building.StoredResources += units;
        building.LastProductionTime = Time - (int)Math.Floor((due - units) * secondsPerUnit);
    }

    private bool CheckRule(BuildingDynamicModel building, bool holds) =>
        holds || Fail(Errors.GenerateInvalidOperationError(building.Id, building.TemplateId));

    private bool CheckStanding(BuildingDynamicModel building) =>
        building is { BIsBuilding: not 1, Level: >= 0 }
        || Fail(Errors.GenerateInvalidStateError(building.Id, building.TemplateId));

    private bool CheckProducer(BuildingDynamicModel building, BuildingStaticModel template) =>
        template.ResourceProduction[ProductionLevel(building, template)] > 0
        || Fail(Errors.GenerateNoProductionError(building.Id, template.Id));
}
