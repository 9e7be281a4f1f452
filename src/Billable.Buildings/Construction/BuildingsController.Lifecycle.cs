/*
 * Moves a building through its life by changing Level and BIsBuilding and by paying through the
 * warehouse. Creation adds an instance at level -1 and hands over to Build or BuildInstantly; a
 * timed build then waits until the owner has advanced the time and calls FinishBuild, which raises
 * the level. Operations made of others run the inner step through WithoutRecord, so LastOperation
 * shows the outer one unless a step fails. Checks come before payments, because nothing here rolls
 * back.
 */
using Billable.Buildings.Resources;

namespace Billable.Buildings.Construction;

// Creating, upgrading, finishing, cancelling and destroying. Without spending, costs are neither tested nor paid,
// but a timed build still takes its worker.
public partial class BuildingsController
{
    public virtual bool Create(string id, string templateId, bool spendResources = true)
    {
        if (!CheckCreation(id, templateId, out var template))
            return false;
        var costs = Costs(template, 0);
        if ((spendResources && !CheckAffordable(id, templateId, costs)) || !CheckWorker(id, template))
            return false;

        // Build finds the instance by id, so it must be added first. Build checks again and does
        // the paying; the checks above keep a refusal from leaving an instance at level -1 behind.
        Succeed(AddInstance(id, templateId), costs);
        return WithoutRecord(() => Build(id, 0, spendResources));
    }

    public virtual bool CreateInstantly(string id, string templateId, bool spendResources = true)
    {
        if (!CheckCreation(id, templateId, out _))
            return false;
        var price = WithoutRecord(() => CalculateCreatePremiumCost(templateId));
        if (spendResources && !CheckAffordable(id, templateId, Premium(price)))
            return false;

        Succeed(AddInstance(id, templateId), Premium(price));
        // BuildInstantly does the paying, at the same level 0 price; the test above only prevents
        // adding an instance that cannot be paid for.
        return WithoutRecord(() => BuildInstantly(id, 0, spendResources));
    }

    /// <summary>
    /// Starts a build with the costs and duration of <paramref name="level"/>. Finishing it raises the level by one.
    /// </summary>
    public virtual bool Build(string id, int level, bool spendResources = true)
    {
        if (!CheckUpgrade(id, level, out var building, out var template) || !CheckWorker(id, template))
            return false;
        var costs = spendResources ? Costs(template, level) : [];
        if (!CheckAffordable(id, template.Id, costs))
            return false;

        if (NeedsWorker(template))
            UseWorker(template.WorkerRequired);
        foreach (var (resource, amount) in costs.Where(cost => cost.Resource != ResourcesWarehouse.None))
            Resources.Spend(resource, amount);
        BeginBuild(building, template);
        Succeed(building, costs);
        // With a duration of 0 no time is left, so FinishBuild accepts the build at once and gives
        // the worker back.
        return template.BuildDuration[level] != 0 || WithoutRecord(() => FinishBuild(id));
    }

    public virtual bool BuildInstantly(string id, int level, bool spendResources = true)
    {
        if (!CheckUpgrade(id, level, out var building, out var template))
            return false;
        var price = spendResources ? WithoutRecord(() => CalculateBuildPremiumCost(id, level)) : 0;
        if (spendResources && !PayPremium(id, template.Id, price))
            return false;

        BuildWithLentWorker(id, template, level);
        // A level with duration 0 was already finished inside Build, and raising it again would
        // count it twice. A longer one is completed here without EndBuild, since the worker count
        // is already restored.
        if (building.BIsBuilding == 1)
        {
            building.BIsBuilding = 0;
            building.Level++;
        }

        return Succeed(building, Premium(price), template.ExperienceReward[building.Level]);
    }

    public virtual bool FinishBuild(string id)
    {
        if (!TryFind(id, out var building, out var template) || !CheckBuilding(building))
            return false;
        // The end second itself is enough: for a build started at 100 with duration 60, a call at
        // 159 fails and one at 160 succeeds.
        if (TimeLeft(building, template, building.Level + 1) > 0)
            return Fail(Errors.GenerateInvalidOperationError(id, template.Id));

        EndBuild(building, template);
        building.Level++;
        return Succeed(building, xp: template.ExperienceReward[building.Level]);
    }

    public virtual bool FinishBuildInstantly(string id, bool spendResources = true)
    {
        if (
            !TryFind(id, out var building, out var template)
            || !CheckBuilding(building)
            || !CheckBuildable(id, template, building.Level + 1)
        )
            return false;
        var price = TimePrice(TimeLeft(building, template, building.Level + 1));
        if (spendResources && !PayPremium(id, template.Id, price))
            return false;

        EndBuild(building, template);
        building.Level++;
        return Succeed(building, Premium(price), template.ExperienceReward[building.Level]);
    }

    /// <summary>
    /// Refunds the running build; a cancelled creation is destroyed. False, with no record, for an idle building.
    /// </summary>
    public virtual bool CancelBuild(string id)
    {
        if (!TryFind(id, out var building, out var template) || building.BIsBuilding == 0)
            return false;
        // The running build leads to Level + 1, so its costs are found there. They come back in
        // full, however much time has passed.
        var refund = Costs(template, building.Level + 1);
        foreach (var (resource, amount) in refund)
            Resources.Store(resource, amount);
        EndBuild(building, template);
        Succeed(building, refund);
        // Level -1 means that the first build never finished. Its removal goes unrecorded, so
        // LastOperation still shows the refund.
        return building.Level >= 0 || WithoutRecord(() => Destroy(id));
    }

    /// <summary>Removes a building in any state. Nothing is refunded and no worker comes back.</summary>
    public virtual bool Destroy(string id)
    {
        if (!TryFind(id, out var building))
            return false;
        RemoveData(id);
        // RemoveData leaves the count alone. Without this line the lost building would still use
        // up its template's limit.
        _quantities[building.TemplateId] = QuantityOf(building.TemplateId) - 1;
        return Succeed(building);
    }

    private BuildingDynamicModel AddInstance(string id, string templateId)
    {
        var building = new BuildingDynamicModel
        {
            Id = id,
            TemplateId = templateId,
            Level = -1,
        };
        // SetData also counts the instance. It skips an id that is taken, so callers must have
        // passed CheckCreation, or the returned object would not be the stored one.
        SetData([building]);
        return building;
    }

    private (string, int)[] Premium(int amount) => [(Resources.GetPremiumId(), amount)];

    private bool PayPremium(string id, string templateId, int price)
    {
        if (!CheckAffordable(id, templateId, Premium(price)))
            return false;
        Resources.Spend(Resources.GetPremiumId(), price);
        return true;
    }

    // An instant build needs no free worker, and leaves as many as there were.
    private void BuildWithLentWorker(string id, BuildingStaticModel template, int level)
    {
        int? held = NeedsWorker(template) ? Resources.Get(template.WorkerRequired) : null;
        // With 0 held, the loan makes 1 and Build takes it; a duration of 0 gives it back. Setting
        // the old amount afterwards ends at 0 either way.
        if (held is not null)
            Resources.Store(template.WorkerRequired, 1);
        WithoutRecord(() => Build(id, level, spendResources: false));
        if (held is { } amount)
            Resources.Set(template.WorkerRequired, amount);
    }

    private void BeginBuild(BuildingDynamicModel building, BuildingStaticModel template)
    {
        building.StartBuildTime = Time;
        building.LastProductionTime = building.StartBuildTime;
        building.BIsBuilding = 1;
        // BIsBuilding must be set before this call, which ends the boost of a building under
        // construction.
        UpdateBoostStateInternal(building, template);
    }

    private void EndBuild(BuildingDynamicModel building, BuildingStaticModel template)
    {
        building.BIsBuilding = 0;
        // Restarting the production clock keeps the time spent building from being credited.
        building.LastProductionTime = Time;
        if (NeedsWorker(template))
            FreeWorker(template.WorkerRequired);
    }
}
