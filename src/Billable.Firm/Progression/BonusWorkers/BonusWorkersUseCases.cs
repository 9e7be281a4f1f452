/*
 * Passes calls from the game loop, saving and the interface on to the worker system, which holds
 * workers and queues, and to the service, which matches jobs to workers. These classes keep no
 * state of their own. Initialize must come before loading, since saved workers are looked up by id
 * in the list it builds. StartService belongs after loading, because it hands out the jobs that
 * loading has queued.
 */
using Billable.Engine.Localisation;
using Billable.Framework.Ui.Formatting;

namespace Billable.Firm.Progression.BonusWorkers;

/// <summary>What the game loop asks of the bonus workers.</summary>
public sealed class GameBonusWorkersUseCases(IBonusWorkerSystem workers, IBonusWorkersService jobs)
{
    public void Initialize() => workers.Initialize();

    public void StartService() => jobs.StartService();

    public void Dispose() => workers.Dispose();

    public void Tick(float deltaTime) => workers.Tick(deltaTime);
}

/// <summary>What saving and loading ask of the bonus workers.</summary>
public sealed class SaveBonusWorkersUseCases(IBonusWorkerSystem workers)
{
    public BonusWorkersPersistentData GeneratePersistentData() => workers.Save();

    /// <summary>
    /// A null record loads as an empty one, which still clears the queues.
    /// </summary>
    public void LoadPersistentData(BonusWorkersPersistentData? record) =>
        workers.Load(record ?? new BonusWorkersPersistentData());
}

/// <summary>What the HUD and the shop ask of the bonus workers.</summary>
public sealed class UIBonusWorkersUseCases(IBonusWorkerSystem workers, IBonusWorkersService jobs, Localizer texts)
{
    /// <summary>
    /// Adds up the active workers of the type: 60 and 30 seconds left give 90.
    /// </summary>
    public float GetBonusWorkerRemainingTime(string type) => workers.GetBonusWorkerRemainingTime(type);

    public string GetBonusWorkerRemainingTimeFormatted(string type) =>
        GetBonusWorkerRemainingTime(type).ToShortReadableTime(texts, 3, TIME_UNIT.SECOND, TIME_UNIT.DAY);

    public string GetBonusWorkerType(string workerId) => workers.GetBonusWorkerById(workerId)?.WorkerType ?? "";

    public string GetBonusWorkerIconForHUD(string workerId) => workers.GetBonusWorkerById(workerId)?.IconHUD ?? "";

    public bool TryAddBonusToWorker(string workerId, int seconds)
    {
        if (workers.GetBonusWorkerById(workerId) is not { } worker)
            return false;
        // Only active workers count as free, so the time goes in before the waiting jobs are
        // handed out.
        worker.AddBonusTime(seconds);
        jobs.HandOutWaitingJobs(worker.WorkerType);
        return true;
    }
}
