using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.Boot;
using Billable.Firm.Data.Design;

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

    /// <summary>
    /// Lets the time pass that another building was played, with those who had a job in the loaded one. The others came along
    /// with the player.
    /// </summary>
    void PlayTripAgain(int seconds, Action play);

    /// <returns>Infinite when nobody is hired.</returns>
    float GetTimeUntilAnyoneLeaves();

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

/// <inheritdoc/>
public sealed class BonusWorkerSystem : IBonusWorkerSystem
{
    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly IBonusWorkersService _service = null!;

    [Inject]
    private readonly BonusJobs _jobs = null!;

    [Inject]
    private readonly GameSystem _game = null!;

    private readonly OrderedDictionary<string, List<string>> _pending = [];
    private List<BonusWorkerController> _workers = [];

    // Their time runs on below zero, which tells how long ago they left.
    private List<BonusWorkerController> _leftElsewhere = [];

    public void Initialize() =>
        _workers = [.. _design.BonusWorkers.Values.Select(row => new BonusWorkerController(row, OnBonusWorkerFinished))];

    public void Tick(float deltaTime)
    {
        // Those who leave now have worked up to now, however long that was.
        foreach (var left in _leftElsewhere)
            left.AddBonusTime(-deltaTime);
        foreach (var worker in _workers)
            worker.Tick(deltaTime);
    }

    public void Dispose() => _workers = [];

    public BonusWorkersPersistentData Save() =>
        new()
        {
            PendingBonusItemIds = new(_pending.Select(queue => KeyValuePair.Create(queue.Key, queue.Value.ToList()))),
            ActiveBonusWorkers = [.. _workers.Where(worker => worker.RemainingTime > 0).Select(worker => worker.Save())],
            JobsLeftElsewhere = [.. _leftElsewhere.Select(left => left.Save())],
        };

    public void Load(BonusWorkersPersistentData record)
    {
        // A build whose time an update has shortened may have ended as its room was loaded.
        _pending.Clear();
        foreach (var (type, queue) in record.PendingBonusItemIds)
        {
            foreach (var itemId in queue.Where(itemId => !_jobs.HasEnded(type, itemId)))
            {
                PushPendingWorkItemId(type, itemId);
                // An investigation's own record says that it waits; a room's does not.
                _jobs.Room(type, itemId)?.Build.TryPauseBuildJob();
            }
        }

        _leftElsewhere.Clear();
        foreach (var left in record.JobsLeftElsewhere)
            AddLeftElsewhere(left.ModelId, left.BonusItemId ?? "", left.BonusRemainingTime);
        foreach (var saved in record.ActiveBonusWorkers)
        {
            if (GetBonusWorkerById(saved.ModelId) is not { } worker)
                continue;
            worker.SetBonusTime(saved.BonusRemainingTime);
            worker.BonusItemId = saved.BonusItemId is { } job && !_jobs.HasEnded(worker.WorkerType, job) ? job : "";
        }
    }

    public BonusWorkerController? GetBonusWorkerById(string id) => _workers.Find(worker => worker.Id == id);

    public BonusWorkerController? GetBonusWorkerAssignedToItemId(string type, string itemId) =>
        GetActiveBonusWorkers(type).FirstOrDefault(worker => worker.IsBusy && worker.BonusItemId == itemId);

    public void PlayTripAgain(int seconds, Action play)
    {
        var everyone = _workers;
        var left = _leftElsewhere;
        _workers = [.. everyone.Concat(left).Where(HasJobHere)];
        _leftElsewhere = [];

        // Their time ran on meanwhile, so they get it back first. Whoever left as the trip began must still be seen to leave.
        _workers.ForEach(worker => worker.SetBonusTime(Math.Max(worker.RemainingTime + seconds, 1)));

        play();

        // A clock that was set back may have left no time for it.
        _workers.Except(everyone).ToList().ForEach(worker => worker.SetBonusTime(0));
        _leftElsewhere = [.. left.Except(_workers)];
        _workers = everyone;
    }

    public float GetTimeUntilAnyoneLeaves() =>
        _workers.Where(worker => worker.Active).Select(worker => worker.RemainingTime).Append(float.PositiveInfinity).Min();

    public int CountAvailableBonusWorkers(string type) => GetActiveBonusWorkers(type).Count(worker => !worker.IsBusy);

    public BonusWorkerController? GetBonusWorkerAvailable(string type) =>
        GetActiveBonusWorkers(type).Where(worker => !worker.IsBusy).MinBy(worker => worker.RemainingTime);

    public void PutBonusWorkerToWork(BonusWorkerController worker, string? itemId)
    {
        if (string.IsNullOrEmpty(itemId))
        {
            Log.Error("Trying to put a worker to work without associated item or task.");
            return;
        }

        worker.BonusItemId = itemId;
        _jobs.Resume(worker.WorkerType, itemId);
        _game.SaveGame(false);
    }

    public bool TryPutBonusWorkerToRest(string type, string itemId)
    {
        if (GetBonusWorkerAssignedToItemId(type, itemId) is not { } worker)
            return false;
        worker.BonusItemId = "";
        _game.SaveGame(false);
        return true;
    }

    public bool IsAnyWorkPending(string type) => _pending.ContainsKey(type);

    public void PushPendingWorkItemId(string type, string itemId)
    {
        _pending.TryAdd(type, []);
        _pending[type].Add(itemId);
    }

    public string PopPendingWorkItemId(string type)
    {
        var itemId = _pending.GetValueOrDefault(type)?.Find(id => _jobs.IsHere(type, id)) ?? "";
        TryMarkPendingWorkAsFinished(type, itemId);
        return itemId;
    }

    public void TryMarkPendingWorkAsFinished(string type, string itemId)
    {
        if (_pending.TryGetValue(type, out var queue) && queue.Remove(itemId) && queue.Count == 0)
            _pending.Remove(type);
    }

    public float GetBonusWorkerRemainingTime(string type)
    {
        var seconds = 0f;
        foreach (var worker in _workers)
            seconds += worker.Active && worker.WorkerType == type ? worker.RemainingTime : 0;
        return seconds;
    }

    private IEnumerable<BonusWorkerController> GetActiveBonusWorkers(string type) =>
        _workers.Where(worker => worker.Active && worker.WorkerType == type);

    private bool HasJobHere(BonusWorkerController worker) => _jobs.IsHere(worker.WorkerType, worker.BonusItemId);

    private void OnBonusWorkerFinished(BonusWorkerController worker, string itemId)
    {
        if (_jobs.TryPause(worker.WorkerType, itemId))
            PushPendingWorkItemId(worker.WorkerType, itemId);
        else if (itemId.Length > 0 && !_jobs.IsHere(worker.WorkerType, itemId))
            AddLeftElsewhere(worker.Id, itemId, seconds: 0);
        _service.OnBonusItemWorkFinished(worker.WorkerType);
        _game.SaveGame(false);
    }

    private void AddLeftElsewhere(string id, string job, float seconds)
    {
        if (!_design.BonusWorkers.TryGetValue(id, out var row))
            return;
        var worker = new BonusWorkerController(row, OnBonusWorkerFinished) { BonusItemId = job };
        worker.SetBonusTime(seconds);
        _leftElsewhere.Add(worker);
    }
}
