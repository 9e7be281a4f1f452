using Billable.Buildings.Resources;

namespace Billable.Buildings.Construction;

// Sums over all buildings: storage, and the workers that builds occupy.
public partial class BuildingsController
{
    /// <summary>The capacity that finished storage buildings add. Producers do not count.</summary>
    public virtual int CalculateMaxCapacity(string resource) =>
        Holding(resource)
            .Where(b => b.Building.Level >= 0 && b.Template.ResourceProduction[b.Level] == 0)
            .Sum(b => b.Template.ResourceStorage[b.Level]);

    /// <summary>What buildings hold of a resource that has not been collected.</summary>
    public virtual int CalculateCurrentAmount(string resource) => Holding(resource).Sum(b => b.Building.StoredResources);

    public virtual int CalculateWorkerCapacity(string worker) =>
        Holding(worker).Where(b => b.Building.Level >= 0).Sum(b => b.Template.ResourceStorage[b.Level]);

    public virtual int CalculateWorkersInUse(string worker) =>
        BuildingsData.Values.Count(building =>
            building.BIsBuilding == 1 && GetTemplate(building.TemplateId)?.WorkerRequired == worker
        );

    /// <summary>Whether a worker is held. Only when recording does a fully used capacity also refuse.</summary>
    public virtual bool IsWorkerAvailable(string worker, bool recordOperation = false)
    {
        var used = CalculateWorkersInUse(worker);
        var capacity = CalculateWorkerCapacity(worker);
        var held = Resources.Get(worker);
        return used < capacity || !recordOperation ? held > 0 : Fail(Errors.GenerateAllWorkersUsedError(used, capacity, held));
    }

    public virtual void UseWorker(string worker) => Resources.Spend(worker, 1);

    public virtual void FreeWorker(string worker) => Resources.Store(worker, 1);

    public virtual bool RequiresWorker(string templateId) => NeedsWorker(BuildingsTemplates[templateId]);

    private static bool NeedsWorker(BuildingStaticModel template) => template.WorkerRequired != ResourcesWarehouse.None;

    private IEnumerable<(BuildingDynamicModel Building, BuildingStaticModel Template, int Level)> Holding(string resource)
    {
        foreach (var building in BuildingsData.Values)
        {
            if (GetTemplate(building.TemplateId) is not { } template)
                continue;
            var level = ClampLevel(building.Level, template.ResourceStorage);
            if (template.ResourceProduced[level] == resource)
                yield return (building, template, level);
        }
    }
}
