/*
 * Decides whether a tutorial may run, where its state machine starts, and what is recorded when it
 * ends. Callers ask CanBeEnabled, set FinishCallback and then call Enable, which jumps to the
 * state that FindStart picks. The graph's actions report progress back through SetProgress and
 * SetTrackingProgress, and end in Finish. The user model holds the id of the running tutorial,
 * which Enable sets and Disable clears.
 */
using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.StateMachines;
using Billable.Engine.Tree;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Users;
using Billable.Framework.Server;
using Billable.Framework.Server.Calls;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Ui;

namespace Billable.Templates.Tutorials;

/// <summary>A component beside a <see cref="TutorialController"/> that may hold it back.</summary>
public interface ITutorialCondition
{
    bool CanEnableTutorial { get; }
}

/// <summary>Runs one tutorial's state machine, which must be on the same node, and keeps its progress on the server.</summary>
public class TutorialController(string tutorialId) : Component
{
    public const int COMPLETED_PROGRESS_LEVEL = 100000;

    [Inject]
    private readonly UserModel _user = null!;

    [Inject]
    private readonly IAnalyticsProvider _analytics = null!;

    [Inject]
    private readonly IGameDynamicModel _dynamicModel = null!;

    [Inject]
    private readonly CallFactory _calls = null!;

    [Inject]
    private readonly GameSettings _settings = null!;

    [Inject]
    private readonly Application _application = null!;

    public string TutorialId => tutorialId;

    /// <summary>
    /// Sent to the server as the chapter, and also the key the controller is bound under, so a
    /// changed prefix or id loses touch with stored progress.
    /// </summary>
    public string ProgressId => $"tutorial_{tutorialId}";

    public string TrackingProgressId => $"tutorial_track_{tutorialId}";

    public bool IsRunning { get; private set; }

    /// <summary>
    /// Enable may call it before returning, when there is nowhere to start, so set it first.
    /// Disable alone does not call it.
    /// </summary>
    public Action? FinishCallback { get; set; }

    [Inject]
    internal FilteredInputModule InputModule { get; } = null!;

    private StateMachine? Fsm => Node.Get<StateMachine>();

    /// <summary>
    /// A comparison with null is false, so with no previous step any step that wants to resume
    /// passes. After step 4, step 2 passes, but another 4 does not: the first of equals stays.
    /// </summary>
    public static bool IsEarlierValidResumableStep(ResumableTutorialStep? newStep, ResumableTutorialStep? previousEarliestStep) =>
        newStep is not null && newStep.ShouldResume() && !(newStep.TutorialStep >= previousEarliestStep?.TutorialStep);

    /// <summary>
    /// The setting counts only in development builds, and a node without an ITutorialCondition
    /// counts as allowed.
    /// </summary>
    public bool CanBeEnabled() =>
        Fsm is not null
        && !(_application.Info.IsDevelopmentBuild && _settings.TUTORIAL_DISABLED)
        && Node.Get<ITutorialCondition>()?.CanEnableTutorial != false
        && !IsTutorialCompleted();

    /// <summary>Starts where it was left; with nowhere to start, the tutorial is complete.</summary>
    public void Enable()
    {
        if (IsRunning)
            return;

        if (Fsm is { } fsm && FindStart(fsm) is { } start)
        {
            // The marks are set before the jump, so that if an action there ends the tutorial at
            // once, Disable finds them to clear.
            IsRunning = true;
            _user.IsTutorialRunning = true;
            _user.CurrentTutorialId = tutorialId;
            fsm.Enabled = true;
            fsm.JumpTo(start.Name);
            return;
        }

        if (SetProgress(COMPLETED_PROGRESS_LEVEL))
            TrackTutorialCompletion();
        FinishCallback?.Invoke();
    }

    public void Disable()
    {
        IsRunning = false;
        // Tutorials that are not running get disabled too, as when all are stopped, and must not
        // clear the marks of the one that is.
        if (_user.CurrentTutorialId == tutorialId)
        {
            _user.IsTutorialRunning = false;
            _user.CurrentTutorialId = null;
        }
        Fsm?.Enabled = false;
    }

    public virtual void ResetTutorial() { }

    /// <summary>Has every step that is still to come make up for itself, and finishes.</summary>
    public virtual void SkipTutorial()
    {
        var steps = Fsm?.Actions.OfType<ResumableTutorialStep>().ToList() ?? [];
        // The cast to int? makes Min give null when no step wants to resume, and then the
        // comparison below skips none. If of steps 1, 2 and 3 only 2 wants to, then 2 and 3 are
        // skipped, whatever 3 says.
        var earliest = steps.Where(step => step.ShouldResume()).Min(step => (int?)step.TutorialStep);
        foreach (var step in steps.Where(step => step.TutorialStep >= earliest))
            step.SkipTutorialStep();

        // Goes through the graph's own ending where there is one, so that its finish callback and
        // any override run as well.
        if (Fsm?.Actions.OfType<FinishTutorial>().FirstOrDefault() is { } ending)
            ending.DoFinishTutorial();
        else
            Finish();
    }

    public void TrackTutorialCompletion() => _analytics.SendEvent(new TutorialCompletionEvent(tutorialId));

    public bool IsTutorialCompleted() => GetProgress() == COMPLETED_PROGRESS_LEVEL;

    /// <summary>As the server last reported it; -1 before the first step.</summary>
    public int GetProgress() => _dynamicModel.GetProgressLevel(ProgressId);

    public int GetTrackingProgress() => _dynamicModel.GetProgressLevel(TrackingProgressId);

    /// <summary>Whether it was sent: progress never goes back.</summary>
    public bool SetProgress(int progressLevel) =>
        !IsTutorialCompleted()
        && SendIf(progressLevel == COMPLETED_PROGRESS_LEVEL || progressLevel > GetProgress(), progressLevel, ProgressId);

    /// <summary>
    /// Kept apart from progress, so that a replayed step is not reported twice: with 2 stored,
    /// reaching step 5 reports 3, 4 and 5.
    /// </summary>
    public bool SetTrackingProgress(int progressLevel) =>
        SendIf(progressLevel > GetTrackingProgress(), progressLevel, TrackingProgressId);

    public void DoSetProgress(int progressLevelToSend, string progressIdToSend) =>
        _calls
            .Create<CallProgressSet>(call =>
            {
                call.Chapter = progressIdToSend;
                call.CurrentLevel = progressLevelToSend;
            })
            .Call(null, null);

    /// <summary>
    /// Disables before the callback, so that a tutorial started from there keeps its own marks on
    /// the user model.
    /// </summary>
    internal void Finish()
    {
        UnfilterInput.Unfilter(InputModule);
        TrackTutorialCompletion();
        Disable();
        FinishCallback?.Invoke();
    }

    /// <summary>The last empty state, or after it the state of the earliest step that wants to be resumed.</summary>
    private static MachineState? FindStart(StateMachine fsm)
    {
        (MachineState? Start, ResumableTutorialStep? Step) earliest = default;
        foreach (var state in fsm.States)
        {
            // All is true of an empty state, which therefore becomes the start and clears the step
            // to beat. An action of another kind casts to null and rules its state out, which is
            // why the Cast below cannot fail. Empty, step 3, step 1 ends at step 1; another empty
            // state after them would win instead.
            if (state.Actions.All(action => IsEarlierValidResumableStep(action as ResumableTutorialStep, earliest.Step)))
                earliest = (state, state.Actions.Cast<ResumableTutorialStep>().LastOrDefault());
        }

        return earliest.Start;
    }

    /// <summary>
    /// The result says that the call was made, not that the server accepted it.
    /// </summary>
    private bool SendIf(bool isNews, int level, string chapter)
    {
        if (isNews)
            DoSetProgress(level, chapter);
        return isNews;
    }
}
