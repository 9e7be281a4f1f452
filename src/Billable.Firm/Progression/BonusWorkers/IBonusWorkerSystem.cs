namespace Billable.Firm.Progression.BonusWorkers;

/// <summary>The bonus workers, and the queues of jobs that were paused when a worker's time ran out.</summary>
public interface IBonusWorkerSystem
{
    void Initialize();

    void Tick(float deltaTime);

    void Dispose();

    BonusWorkersPersistentData Save();

    void Load(BonusWorkersPersistentData record);

    BonusWorkerController? GetBonusWorkerById(string id);

    BonusWorkerController? GetBonusWorkerAssignedToItemId(string type, string itemId);

    /// <returns>The jobs whose worker ran out during the absence, each with the seconds of it that were left.</returns>
    OrderedDictionary<string, int> SimulateOfflineForBonusWorkersByType(string type, int seconds);

    int CountAvailableBonusWorkers(string type);

    /// <summary>The free worker with the least time left.</summary>
    BonusWorkerController? GetBonusWorkerAvailable(string type);

    void PutBonusWorkerToWork(BonusWorkerController worker, string? itemId);

    bool TryPutBonusWorkerToRest(string type, string itemId);

    bool IsAnyWorkPending(string type);

    void PushPendingWorkItemId(string type, string itemId);

    /// <summary>Takes the first queued job that belongs to the loaded building; empty when there is none.</summary>
    string PopPendingWorkItemId(string type);

    void TryMarkPendingWorkAsFinished(string type, string itemId);

    float GetBonusWorkerRemainingTime(string type);
}
