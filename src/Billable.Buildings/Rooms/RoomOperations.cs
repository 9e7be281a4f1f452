using Billable.Buildings.Construction;

namespace Billable.Buildings.Rooms;

/// <summary>
/// Production of a building staffed by workers. Each operation answers how much the building's store grew:
/// 0 for a missing argument, -1 for a missing instance or template.
/// </summary>
public static class RoomOperations
{
    public static int ProduceResourcesClient(BuildingsController? controller, string? id, Worker?[]? workers) =>
        ProduceResources(controller, id, workers);

    public static int ProduceResources(BuildingsController? controller, string? id, IReadOnlyList<Worker?>? workers) =>
        ProduceResourcesInternal(controller, id, workers, combined: false);

    public static int ProduceResourcesCombinedClient(BuildingsController? controller, string? id, Worker?[]? workers) =>
        ProduceResourcesCombined(controller, id, workers);

    /// <summary>
    /// For a building that shares its cap with the warehouse. The workers' bonus is capped by its own storage alone.
    /// </summary>
    public static int ProduceResourcesCombined(BuildingsController? controller, string? id, IReadOnlyList<Worker?>? workers) =>
        ProduceResourcesInternal(controller, id, workers, combined: true);

    private static int ProduceResourcesInternal(
        BuildingsController? controller,
        string? id,
        IReadOnlyList<Worker?>? workers,
        bool combined
    )
    {
        if (controller is null || id is null || workers is null)
            return 0;
        if (controller.GetData(id) is not { } building)
            return -1;
        if (building.BIsBuilding == 1 || building.Level < 0)
            return 0;

        var before = building.StoredResources;
        var produced = combined ? controller.ProduceCombinedResources(id) : controller.ProduceResources(id);
        if (controller.GetTemplate(building.TemplateId) is not { } template)
            return -1;

        // Production is negative over the cap; workers must not take units away.
        var bonus = (int)Math.Floor(workers.Sum(worker => worker?.ProductionBoostFactor ?? 0) * Math.Max(produced, 0));
        var storage = template.ResourceStorage[BuildingsController.ProductionLevel(building, template)];
        building.StoredResources = Math.Min(storage, building.StoredResources + bonus);
        return building.StoredResources - before;
    }
}
