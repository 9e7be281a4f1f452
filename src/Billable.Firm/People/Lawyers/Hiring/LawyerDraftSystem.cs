/*
 * Keeps the list of candidates and replaces it when the timer runs out or a video is spent. Tick
 * drives the timer and refills the video allowance, and GenerateCandidates clears the old list,
 * fills a new one and restarts the timer. Candidates exist as lawyers in LawyersSystem from the
 * start, so those not hired must be fired when the list is dropped. Initialize comes before
 * LoadPersistentData, which overwrites the timer and the videos left.
 */
using Billable.Engine.Injection;
using Billable.Firm.Data.Design;
using Billable.Firm.Data.Globals;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Core.Utilities;
using Billable.Framework.Server;

namespace Billable.Firm.People.Lawyers.Hiring;

/// <summary>The short list of candidates, renewed on a timer or, a few times a day, by a video.</summary>
public sealed class LawyerDraftSystem
{
    private const string DraftPrefix = "DRAFT";

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly LawyersSystem _lawyers = null!;

    [Inject]
    private readonly ILawyerHiringSystem _hiring = null!;

    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly ServerTimeController _time = null!;

    [Inject]
    private readonly ZodBonusesService _bonuses = null!;

    [Inject]
    private readonly IGlobalsSystem _globals = null!;

    /// <summary>
    /// Hired candidates stay in the list until it is next cleared.
    /// </summary>
    private readonly List<LawyerDraftCandidate> _candidates = [];
    private float _timeLeft;
    /// <summary>
    /// Server time of the last refill of the allowance, not of the last video watched.
    /// </summary>
    private int _lastVideoRefreshTimestamp;

    public IReadOnlyList<LawyerDraftCandidate> DraftCandidates => _candidates;

    public int MaxRefreshWithVideo { get; private set; }

    public int LeftRefreshWithVideo { get; private set; }

    public void Initialize()
    {
        // With no time left, the first Tick draws candidates unless a loaded record sets a longer
        // time.
        _timeLeft = 0;
        _candidates.Clear();
        MaxRefreshWithVideo = _design.Config.GetValueOrDefault("config")?.MaxVideoDraftRefresh ?? 0;
        LeftRefreshWithVideo = MaxRefreshWithVideo;
    }

    public void Dispose() => ClearDraft();

    public float TimeLeft() => _timeLeft;

    public void Tick(float deltaTime)
    {
        // Stops at 0 and stays there while the player is choosing, so the new list comes on the
        // first tick after that.
        _timeLeft = Math.Max(0, _timeLeft - deltaTime);
        if (_timeLeft == 0 && !IsPlayerChoosing())
            GenerateCandidates();
        var now = _time.GetServerTimestamp();
        // The day runs from the last refill, not from midnight.
        if (now - _lastVideoRefreshTimestamp >= TimeUtils.SECONDS_IN_DAY)
        {
            LeftRefreshWithVideo = MaxRefreshWithVideo;
            _lastVideoRefreshTimestamp = now;
        }
    }

    public bool CanRefreshFromVideo() => LeftRefreshWithVideo > 0;

    /// <summary>
    /// The allowance is not checked here, so CanRefreshFromVideo has to be asked first. Unlike the
    /// timer, this replaces the list even while a candidate still awaits an offer.
    /// </summary>
    public void RefreshCandidatesWithVideo()
    {
        LeftRefreshWithVideo--;
        GenerateCandidates();
    }

    public void GenerateCandidates()
    {
        ClearDraft();
        var count = GetNumberOfCandidates();
        while (_candidates.Count < count)
        {
            var lawyer = _lawyers.CreateLawyerForDraft(DraftPrefix);
            lawyer.LawyerModel.BaseSalary = _hiring.GetInitialOfferForCandidate(lawyer);
            _candidates.Add(new LawyerDraftCandidate(lawyer, _hiring));
        }

        // Restarted on either route, so a refresh by video also puts off the next timed one.
        _timeLeft = GetSecondsBetweenDraftRefresh();
        _ui.RefreshMenus();
    }

    /// <summary>
    /// Hired candidates are left out, since they are no longer on offer and would come back as
    /// candidates after loading.
    /// </summary>
    public LawyerDraftSystemPersistentModel GeneratePersistentData() =>
        new()
        {
            Candidates =
            [
                .. _candidates.Where(candidate => !candidate.Hired).Select(candidate => candidate.GeneratePersistentData()),
            ],
            TimeLeft = _timeLeft,
            VideosLeft = LeftRefreshWithVideo,
            LastTimestamp = _lastVideoRefreshTimestamp,
        };

    public void LoadPersistentData(LawyerDraftSystemPersistentModel record)
    {
        _timeLeft = record.TimeLeft;
        LeftRefreshWithVideo = record.VideosLeft;
        // A saved time ahead of the server's would hold back the next refill for more than a day,
        // so it is cut to now.
        _lastVideoRefreshTimestamp = Math.Min(record.LastTimestamp, _time.GetServerTimestamp());
        // Must come before the loop, or the restored candidates would be fired along with the old
        // ones.
        ClearDraft();
        foreach (var saved in record.Candidates)
        {
            var lawyer = _lawyers.CreateLawyerFromPersistentModel(saved.Lawyer);
            lawyer.LawyerModel.Hired = false;
            _candidates.Add(
                new(lawyer, _hiring) { OfferReceived = saved.OfferReceived, OfferReceivedAmount = saved.OfferReceivedAmount }
            );
        }
    }

    /// <summary>
    /// Skips hired candidates, because firing them would take away lawyers whom the player has just
    /// won for the firm.
    /// </summary>
    private void ClearDraft()
    {
        foreach (var candidate in _candidates.Where(candidate => !candidate.Hired))
            _lawyers.FireLawyer(candidate.Candidate);
        _candidates.Clear();
    }

    // Nobody may take the place of the candidate to whom the player is about to make an offer.
    private bool IsPlayerChoosing() =>
        _ui.LawyerDraftMenuController.IsShowingCandidates && _candidates.Exists(static candidate => !candidate.OfferReceived);

    /// <summary>
    /// A total of 0 or less leaves the list empty until the next refresh.
    /// </summary>
    private int GetNumberOfCandidates() =>
        _globals.GetInt(VendrelGlobalsConstants.BASE_DRAFT_CANDIDATES) + _bonuses.GetLawyerDraftBonusCandidatesAmount();

    /// <summary>
    /// A multiplier below 1 shortens the wait: 0.5 on a base of 3600 seconds gives 1800.
    /// </summary>
    private float GetSecondsBetweenDraftRefresh() =>
        _bonuses.GetLawyerDraftRefreshMultiplier() * _globals.GetInt(VendrelGlobalsConstants.BASE_SECONDS_BETWEEN_DRAFT_REFRESH);
}
