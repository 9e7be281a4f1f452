using Billable.Engine.Injection;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Progression.Builders;
using Billable.Firm.Progression.Investigations;

namespace Billable.Firm.Progression.BonusWorkers;

/// <summary>Shares jobs between bonus workers and the firm's own builder teams and investigators.</summary>
public interface IBonusWorkersService
{
    void StartService();

    int CountAvailableBonusWorkers(string type);

    BonusWorkerController? GetBonusWorkerAvailable(string type);

    void TryPutBonusWorkerToWork(BonusWorkerController? worker, string itemId);

    /// <summary>For a job that has ended.</summary>
    /// <returns>Whether a bonus worker had it.</returns>
    bool TryPutBonusWorkerToRest(string type, string itemId);

    bool IsAnyWorkPending(string type);

    /// <summary>A hired worker's time has run out, or one of the firm's own has finished a job.</summary>
    void OnBonusItemWorkFinished(string type);

    /// <summary>Gives the waiting jobs of a kind, in their order, to the workers who are free.</summary>
    void HandOutWaitingJobs(string type);

    /// <summary>Whether a job of that kind could begin at once, with a hired worker or with the firm's own.</summary>
    bool IsAnyoneFree(string type);

    bool AreCommonFreeInvestigators();

    int GetCommonBusyInvestigators();
}

/// <inheritdoc/>
public sealed class BonusWorkersService : IBonusWorkersService
{
    private const string Builder = BonusWorkerModuleConstants.BONUS_TYPE_BUILDER;
    private const string Researcher = BonusWorkerModuleConstants.BONUS_TYPE_RESEARCHER;

    [Inject]
    private readonly IBonusWorkerSystem _workers = null!;

    [Inject]
    private readonly BonusJobs _jobs = null!;

    [Inject]
    private readonly IBuildersService _builders = null!;

    [Inject]
    private readonly ZodBuildersEventsListener _buildersListener = null!;

    [Inject]
    private readonly IInvestigationSystem _investigations = null!;

    [Inject]
    private readonly InvestigationEventsListener _researchListener = null!;

    [Inject]
    private readonly ICurrencyService _currencies = null!;

    public void StartService()
    {
        // The account may have lost some of the firm's own, for whom more research was begun.
        foreach (var left in GetCommonResearch().Skip(_currencies.InvestigatorsCurrencyController.GetPremiumAmount()))
        {
            left.PauseInvestigation();
            _workers.PushPendingWorkItemId(Researcher, left.Model.Id);
        }

        // For those who came free, or were hired, while another building was played.
        HandOutWaitingJobs(Builder);
        HandOutWaitingJobs(Researcher);
    }

    public int CountAvailableBonusWorkers(string type) => _workers.CountAvailableBonusWorkers(type);

    public BonusWorkerController? GetBonusWorkerAvailable(string type) => _workers.GetBonusWorkerAvailable(type);

    public void TryPutBonusWorkerToWork(BonusWorkerController? worker, string itemId)
    {
        if (worker is null)
            return;
        _workers.PutBonusWorkerToWork(worker, itemId);
        if (worker.WorkerType == Builder)
            _buildersListener.OnBuilderGoToWork();
    }

    public bool TryPutBonusWorkerToRest(string type, string itemId)
    {
        var freed = _workers.TryPutBonusWorkerToRest(type, itemId);
        if (freed && type == Builder)
            _buildersListener.OnBuilderGoToRest();
        _workers.TryMarkPendingWorkAsFinished(type, itemId);
        if (freed)
            HandOutWaitingJobs(type);
        return freed;
    }

    public bool IsAnyWorkPending(string type) => _workers.IsAnyWorkPending(type);

    public void OnBonusItemWorkFinished(string type)
    {
        if (type == Builder)
            _buildersListener.OnBuilderDestroy();
        else
            _researchListener.OnInvestigatorsAmountChanged(_currencies.InvestigatorsCurrencyController.GetPremiumAmount());
        HandOutWaitingJobs(type);
    }

    public void HandOutWaitingJobs(string type)
    {
        while (IsAnyoneFree(type) && _workers.PopPendingWorkItemId(type) is { Length: > 0 } itemId)
            HandOver(type, itemId);
    }

    public bool IsAnyoneFree(string type) =>
        GetBonusWorkerAvailable(type) is not null || (type == Builder ? _builders.ThereIsAnyIdle : AreCommonFreeInvestigators());

    public bool AreCommonFreeInvestigators() =>
        GetCommonBusyInvestigators() < _currencies.InvestigatorsCurrencyController.GetPremiumAmount();

    public int GetCommonBusyInvestigators() => GetCommonResearch().Count;

    private List<InvestigationController> GetCommonResearch() =>
        _investigations.FindAll(item =>
            item.Model is { InProgress: true, IsPaused: false }
            && _workers.GetBonusWorkerAssignedToItemId(Researcher, item.Model.Id) is null
        );

    private void HandOver(string type, string itemId)
    {
        if (GetBonusWorkerAvailable(type) is { } hired)
            TryPutBonusWorkerToWork(hired, itemId);
        else if (_jobs.Room(type, itemId) is { } room)
            _builders.PutToWork(_builders.AnyIdle, room);
        else
            _jobs.Resume(type, itemId);
    }
}
