namespace Billable.Firm.Progression.BonusWorkers;

/// <summary>Shares jobs between bonus workers and the firm's own builder teams and investigators.</summary>
public interface IBonusWorkersService
{
    int CountAvailableBonusWorkers(string type);

    BonusWorkerController? GetBonusWorkerAvailable(string type);

    void TryPutBonusWorkerToWork(BonusWorkerController? worker, string itemId);

    /// <summary>For a job that has ended.</summary>
    /// <returns>Whether a bonus worker had it.</returns>
    bool TryPutBonusWorkerToRest(string type, string itemId);

    bool IsAnyWorkPending(string type);

    /// <summary>Gives the first waiting job of a kind to one of the firm's own workers, when one is free.</summary>
    void OnBonusItemWorkFinished(string type);

    bool AreCommonFreeInvestigators();

    int GetCommonBusyInvestigators();
}
