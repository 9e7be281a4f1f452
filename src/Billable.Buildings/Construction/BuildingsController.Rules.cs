/*
 * Decides whether a build may start, and derives remaining times and premium prices from the
 * template. CheckCreation and CheckUpgrade chain the smaller checks and stop at the first that
 * fails, which leaves its error in LastOperation. They change no building and spend nothing, so
 * the lifecycle methods can run them before touching state. The CanBeBuilt methods only answer,
 * without a record, and expect a known template id.
 */
using System.Diagnostics.CodeAnalysis;
using Billable.Buildings.Resources;

namespace Billable.Buildings.Construction;

// What may be built, how long it has left and what hurrying it costs.
public partial class BuildingsController
{
    /// <summary>
    /// Throws when there is no main building, so CheckMainBuilding tests for it first. The level is
    /// -1 until its first build finishes.
    /// </summary>
    private int MainBuildingLevel => BuildingsData[MainBuildingId].Level;

    /// <summary>
    /// The "none" resource marks an unused cost, so it is covered whatever the amount.
    /// </summary>
    public virtual bool HasEnoughResources(string resource, int amount) =>
        resource == ResourcesWarehouse.None || Resources.Get(resource) >= amount;

    /// <summary>
    /// Levels past the end use the last entry: with [0, 2, 5], level 7 requires 5. Even a
    /// requirement of 0 is unmet while the main building is at -1.
    /// </summary>
    public virtual int GetMainBuildingRequirement(string templateId, int level) =>
        BuildingsTemplates[templateId].MainBuildingRequeriment is { Length: > 0 } required
            ? required[ClampLevel(level, required)]
            : 0;

    public virtual bool CanBeBuiltByLevel(string templateId, int level) =>
        MainBuildingLevel >= GetMainBuildingRequirement(templateId, level);

    public virtual bool CanBeBuiltByQuantity(string templateId)
    {
        var limits = BuildingsTemplates[templateId].MaxPerMainBuildingLevel;
        // Unfinished instances count too. With limits [1, 1, 2] and a main building at level 2,
        // one existing instance leaves room for another.
        return QuantityOf(templateId) < limits[ClampLevel(MainBuildingLevel, limits)];
    }

    public virtual bool CanBeBuiltByResources(string templateId, int level) =>
        Costs(BuildingsTemplates[templateId], level).All(cost => Resources.Get(cost.Resource) >= cost.Amount);

    /// <summary>True only after the end time, and never for a building at its top level.</summary>
    public virtual bool CheckBuildCompletion(string id)
    {
        if (!TryFind(id, out var building, out var template))
            return false;
        // The length test comes first because a building at its top level has no next duration to
        // read. For an end time of 160 this turns true at 161, one second after FinishBuild would
        // accept.
        if (building.Level + 1 < template.BuildDuration.Length && TimeLeft(building, template, building.Level + 1) < 0)
            return true;
        Succeed(building);
        return false;
    }

    /// <returns>Seconds, or -1 on an error.</returns>
    public virtual int CalculateBuildRemainingTime(string id, int level)
    {
        if (!TryFind(id, out var building, out var template))
            return -1;
        var left = TimeLeft(building, template, ClampLevel(level, template.BuildCost1));
        // Past the end the answer is 0 and LastOperation keeps what it held.
        if (left >= 0)
            Succeed(building);
        return Math.Max(left, 0);
    }

    /// <returns>The premium price, or -1 on an error.</returns>
    public virtual int CalculateCreatePremiumCost(string templateId) =>
        TryFindTemplate(templateId, out var template) && Succeed(null, templateId, [], 0) ? InstantPrice(template, 0) : -1;

    /// <inheritdoc cref="CalculateCreatePremiumCost"/>
    public virtual int CalculateBuildPremiumCost(string id, int level) =>
        TryFind(id, out var building, out var template) && Succeed(building)
            ? InstantPrice(template, ClampLevel(level, template.BuildCost1))
            : -1;

    /// <inheritdoc cref="CalculateCreatePremiumCost"/>
    public virtual int CalculateFinishPremiumCost(string id, int level) =>
        TryFind(id, out var building, out var template) && Succeed(building)
            ? TimePrice(Math.Max(TimeLeft(building, template, ClampLevel(level, template.BuildDuration)), 0))
            : -1;

    /// <summary>
    /// The level is not clamped, so callers must pass one that exists in the four arrays.
    /// </summary>
    private static (string Resource, int Amount)[] Costs(BuildingStaticModel template, int level) =>
        [
            (template.BuildResource1[level], template.BuildCost1[level]),
            (template.BuildResource2[level], template.BuildCost2[level]),
        ];

    /// <summary>
    /// Goes negative once the end has passed: started at 100 for 60 seconds, it gives 30 at 130 and
    /// -10 at 170.
    /// </summary>
    private int TimeLeft(BuildingDynamicModel building, BuildingStaticModel template, int level) =>
        building.StartBuildTime + template.BuildDuration[level] - Time;

    private int TimePrice(int seconds) => Resources.CalculateConversionToPremium(ResourcesWarehouse.Time, seconds);

    /// <summary>
    /// Charges the whole duration, not the time left, and converts each cost separately before
    /// adding.
    /// </summary>
    private int InstantPrice(BuildingStaticModel template, int level) =>
        TimePrice(template.BuildDuration[level])
        + Costs(template, level).Sum(cost => Resources.CalculateConversionToPremium(cost.Resource, cost.Amount));

    private bool CheckCreation(string id, string templateId, [NotNullWhen(true)] out BuildingStaticModel? template)
    {
        template = null;
        if (!IsValidId(id))
            return Fail(Errors.GenerateInvalidIdError(id));
        if (!IsIdAvailable(id))
            return Fail(Errors.GenerateIdUsedError(id));
        // The template must be found first, since the main building check looks it up by id and
        // would throw on an unknown one.
        return TryFindTemplate(templateId, out template)
            && CheckMainBuilding(id, templateId, level: 0, isNew: true)
            && CheckBuildable(id, template, 0);
    }

    private bool CheckUpgrade(
        string id,
        int level,
        [NotNullWhen(true)] out BuildingDynamicModel? building,
        [NotNullWhen(true)] out BuildingStaticModel? template
    )
    {
        template = null;
        if (!TryFind(id, out building))
            return false;
        if (building.BIsBuilding == 1)
            return Fail(Errors.GenerateInvalidStateError(id, building.TemplateId));
        if (!TryFindTemplate(building.TemplateId, out template) || !CheckMainBuilding(id, template.Id, level, isNew: false))
            return false;
        // Finishing raises the level by one whatever the target, so the next level must exist as well.
        if (Math.Max(level, building.Level + 1) >= template.BuildCost1.Length)
            return Fail(Errors.GenerateMaxLevelReachedError(id, template.Id));
        // Comes last because it indexes BuildDuration by level, which the test above has just
        // bounded.
        return CheckBuildable(id, template, level);
    }

    private bool CheckMainBuilding(string id, string templateId, int level, bool isNew)
    {
        // The main building is exempt from its own gate; otherwise the first one could not be
        // created.
        if (id == MainBuildingId)
            return true;
        if (IsIdAvailable(MainBuildingId))
            return Fail(Errors.GenerateMissingMainBuildingError(id, templateId));
        // An upgrade is already counted. Testing it as well would refuse to upgrade the only
        // instance when the limit is 1.
        if (isNew && !CanBeBuiltByQuantity(templateId))
            return Fail(Errors.GenerateMaxQuantityReachedError(id, templateId));
        return CanBeBuiltByLevel(templateId, level) || Fail(Errors.GenerateInvalidMainBuildingLevelError(id, templateId));
    }

    /// <summary>
    /// A duration of 0 passes; only negative ones are refused.
    /// </summary>
    private bool CheckBuildable(string id, BuildingStaticModel template, int level) =>
        template.BuildDuration[level] >= 0 || Fail(Errors.GenerateInvalidDefinitionError(id, template.Id));

    private bool CheckBuilding(BuildingDynamicModel building) =>
        building.BIsBuilding != 0 || Fail(Errors.GenerateInvalidStateError(building.Id, building.TemplateId));

    /// <summary>
    /// Asks without recording, so only a held worker matters, and a refusal carries the building's
    /// id in its own error.
    /// </summary>
    private bool CheckWorker(string id, BuildingStaticModel template) =>
        !NeedsWorker(template)
        || IsWorkerAvailable(template.WorkerRequired)
        || Fail(Errors.GenerateWorkerNotAvailableError(id, template.Id));

    /// <summary>Costs that name one resource are summed, so that a payment can never fall short halfway.</summary>
    private bool CheckAffordable(string id, string templateId, params (string Resource, int Amount)[] costs) =>
        costs.GroupBy(cost => cost.Resource).All(same => HasEnoughResources(same.Key, same.Sum(cost => cost.Amount)))
        || Fail(Errors.GenerateNoResourcesError(id, templateId));
}
