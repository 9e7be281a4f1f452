using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.Data.Design;
using Billable.Firm.LiveOps.Seasons.Prizes;
using Billable.Framework.Server;

namespace Billable.Firm.LiveOps.Seasons;

/// <summary>
/// One season. It waits, is started through the server, gathers points until it is won or time runs out, and finishes once
/// the prizes that it owes have been claimed.
/// </summary>
public sealed class SeasonController(SeasonModel model)
{
    [Inject]
    private readonly ITimeProvider _clock = null!;

    [Inject]
    private readonly ISeasonStartConditionsService _startConditions = null!;

    [Inject]
    private readonly ISeasonEndConditionsService _endConditions = null!;

    [Inject]
    private readonly ISeasonCaseService _cases = null!;

    [Inject]
    private readonly ISeasonPrizeClaimService _claims = null!;

    [Inject]
    private readonly ISeasonPrizeControllerFactory _prizeFactory = null!;

    [Inject]
    private readonly ISeasonPointsMultiplierService _multiplier = null!;

    [Inject]
    private readonly ISeasonEventsListener _listener = null!;

    [Inject]
    private readonly CallFactory _calls = null!;

    [Inject]
    private readonly ZodUserModel _user = null!;

    private readonly List<SeasonPrizeController> _freePrizes = [];
    private readonly List<SeasonPrizeController> _premiumPrizes = [];

    private int _latestStart;
    private bool _isStarting;
    private bool _isFinished;
    private bool _isDisposed;

    public SeasonModel Model => model;

    public string Id => model.StaticModel.Id;

    public int VendrelRelatedLevel => model.StaticModel.VendrelRelatedLevel;

    // Not compared with the clock: one that is set back would have the season start again, without its points.
    public bool HasStarted => model.StartTimestamp > 0;

    public bool SeasonTimeEnded => HasStarted && model.EndTimestamp < _clock.Time;

    /// <summary>Points are gathered only while this holds.</summary>
    public bool IsActive => HasStarted && !SeasonTimeEnded && !_isFinished && !model.Completed;

    public bool HasUnlockedLastClue => _freePrizes is [.., var last] && IsReached(last);

    public bool CompletedSuccessfully => _freePrizes is [.., var last] && IsPrizeClaimed(last.Model);

    public bool HasPendingPrizesToCollect => HasPendingPrize(_freePrizes) || HasPendingPrize(_premiumPrizes);

    public bool HasAllPrizesCollected => _freePrizes.Concat(_premiumPrizes).All(prize => IsPrizeClaimed(prize.Model));

    public void CreatePrizeControllers()
    {
        foreach (var entry in model.Prizes)
        {
            var isPremiumPlace = int.IsEvenInteger(entry.ListIndex);
            if (entry.IsPremium != isPremiumPlace)
                Log.Error(isPremiumPlace ? "Pair index should be premium" : "Odd index should NOT be premium");
            if (_prizeFactory.Create(entry) is { } prize)
                (isPremiumPlace ? _premiumPrizes : _freePrizes).Add(prize);
        }
    }

    /// <summary>A start that is still on its way is ignored from now on.</summary>
    public void Dispose() => _isDisposed = true;

    public void Tick(float deltaTime)
    {
        if (model.Completed || !SeasonTimeEnded)
            return;

        model.Completed = true;
        _listener.OnSeasonTimeout(this);
        TryFinishSeason();
    }

    /// <summary>The account lists the claims of one season only, which is the last one until this one has started.</summary>
    public bool IsPrizeClaimed(SeasonPrizeModel prize) =>
        _user.CurrentSeasonId == Id
        && (prize.IsPremium ? _user.SeasonClaimedPremiumPrizes : _user.SeasonClaimedFreePrizes).Contains(prize.ListIndex);

    /// <summary>Asks the server, if the season is due or forced. After a failure it waits to be asked again.</summary>
    public void TryStartSeason(bool forceStart)
    {
        if (_isStarting || !(forceStart || _startConditions.CanStartSeason(this)))
            return;

        _isStarting = true;
        _calls.Create<CallStartSeason>(call => call.SeasonId = Id).Call(OnStartAnswered, OnStartAnswered);
    }

    /// <summary>With what the season's manager adds.</summary>
    public int GetPointsFor(int amount) => (int)MathF.Round(amount * _multiplier.GetPointsMultiplier());

    public void AddSeasonPoints(int amount)
    {
        var before = model.SeasonPoints;
        model.SeasonPoints += GetPointsFor(amount);
        foreach (var prize in _freePrizes.TakeWhile(IsReached))
        {
            if (prize.Model.Goal > before)
                _listener.OnSeasonLevelUp(this);
        }

        RefreshPrizeClaim();
    }

    /// <summary>It is for the caller to offer only prizes that are reached and unclaimed.</summary>
    public void TryClaimPrize(SeasonPrizeModel prizeModel)
    {
        var prizes = prizeModel.IsPremium ? _premiumPrizes : _freePrizes;
        if (prizes.Find(candidate => candidate.Model == prizeModel) is { } prize)
            _claims.TryClaimPrize(Id, prize, OnPrizeClaimed, _listener.RefreshSeasonMenu);
    }

    /// <summary>Completes and finishes the season, as far as the claims allow.</summary>
    public void RefreshPrizeClaim()
    {
        if (CompletedSuccessfully)
        {
            // The server remembers the win, but an older save may lack its points, and a won season earns no more.
            model.SeasonPoints = Math.Max(model.SeasonPoints, (int)_freePrizes[^1].Model.Goal);
            model.Completed = true;
        }

        if (!TryFinishSeason())
            _listener.RefreshSeasonMenu();
    }

    public bool TryFinishSeason()
    {
        if (_isFinished || !model.Completed || !_endConditions.AreEndConditionsMet(this))
            return false;

        FinishSeason();
        return true;
    }

    public void FinishSeason()
    {
        _isFinished = true;
        _listener.OnSeasonFinished(this);
    }

    public SeasonPersistentModel GeneratePersistentData() =>
        new()
        {
            Id = Id,
            StartTimestamp = model.StartTimestamp,
            LatestStart = Math.Max(model.StartTimestamp, _latestStart),
            SeasonPoints = model.SeasonPoints,
            Completed = model.Completed,
        };

    public void LoadPersistentData(SeasonPersistentModel record)
    {
        // With a start in the future, the clock ran ahead then or runs behind now. So the season begins now, but the start is
        // kept, and counts again as soon as it lies in the past.
        _latestStart = Math.Max(record.StartTimestamp, record.LatestStart);
        model.StartTimestamp = _latestStart <= _clock.Time ? _latestStart : Math.Min(record.StartTimestamp, _clock.Time);
        model.SeasonPoints = (int)record.SeasonPoints;
        model.Completed = record.Completed;
    }

    private bool IsReached(SeasonPrizeController prize) => prize.Model.Goal <= model.SeasonPoints;

    private bool HasPendingPrize(List<SeasonPrizeController> prizes)
    {
        foreach (var prize in prizes)
        {
            if (!IsReached(prize))
                return false;
            if (!IsPrizeClaimed(prize.Model))
                return true;
        }

        return false;
    }

    private void OnStartAnswered(CallBase reply)
    {
        _isStarting = false;
        if (!reply.IsOk || _isDisposed)
            return;

        model.SeasonPoints = 0;
        model.StartTimestamp = _clock.Time;
        _cases.CreateCase(model.StaticModel.CaseId);
        _listener.OnSeasonStarted(this);
    }

    private void OnPrizeClaimed(SeasonPrizeController prize)
    {
        _listener.OnPrizeClaimed(this, prize);
        _listener.RefreshSeasonMenu();
    }
}
