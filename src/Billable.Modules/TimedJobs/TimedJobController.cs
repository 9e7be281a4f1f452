/*
 * Carries one job from waiting through working to finished, adding scaled time to its model on
 * each tick. Start or Load sets it working, Tick moves it on, and Finish ends it, whether called
 * by Tick or from outside. Effects are told first, then the view if one is bound, then the
 * listener, so the listener finds the others up to date. A job that has not been started is
 * neither working nor finished, and its ticks do nothing.
 */
using Billable.Engine.Injection;

namespace Billable.Modules.TimedJobs;

/// <summary>Work of a fixed duration that reports to one listener and drives its effects and its progress view.</summary>
public class TimedJobController(
    TimedJobModel model,
    ITimedJobSpeedFactorService speedFactorService,
    ITimedJobEventsListener listener
)
{
    [Inject(Optional = true)]
    private readonly ITimedJobViewsPool? _viewsPool = null;

    public TimedJobModel Model => model;

    public ITimedJobSpeedFactorService SpeedFactorService => speedFactorService;

    public ITimedJobView? View { get; private set; }

    public bool IsWorking { get; private set; }

    public bool IsFinished { get; private set; }

    /// <summary>
    /// A duration of zero or less counts as complete, which avoids dividing by zero. Otherwise 3 of
    /// 12 seconds give 0.25, and overshoot is held at 1.
    /// </summary>
    public float Progress => model.Duration > 0 ? Math.Clamp(model.TimeElapsed / model.Duration, 0f, 1f) : 1f;

    /// <summary>A running job starts over.</summary>
    public void Start()
    {
        IsWorking = true;
        IsFinished = false;
        model.TimeElapsed = 0;
        foreach (var effect in model.Effects)
            effect.Start();
        View?.ShowStart();
        listener.OnJobStarted(this);
    }

    public void Tick(float deltaTime)
    {
        if (!IsWorking)
            return;
        model.TimeElapsed += speedFactorService.GetSpeedFactor() * deltaTime;
        // The last tick goes straight to Finish with no Apply(1), so an effect has to reach its
        // end state in its own Finish.
        if (model.TimeElapsed >= model.Duration)
        {
            Finish();
            return;
        }

        ApplyEffects(Progress);
        View?.ShowProgress(Progress);
        listener.OnJobProgress(this);
    }

    /// <summary>Also the way to cancel a job before its time.</summary>
    public void Finish()
    {
        if (IsFinished)
            return;
        // Both flags change before any callback, so a callback that calls Finish again returns at
        // the guard above.
        IsWorking = false;
        IsFinished = true;
        foreach (var effect in model.Effects)
            effect.Finish();
        View?.ShowFinish();
        listener.OnJobFinished(this);
    }

    public void ApplyEffects(float progress)
    {
        foreach (var effect in model.Effects)
            effect.Apply(progress);
    }

    public void BindView(ITimedJobView view)
    {
        View = view;
        // A view bound in the middle of a job, for instance from OnJobStarted, still gets its
        // start call.
        if (IsWorking)
            view.ShowStart();
    }

    public void UnbindView() => View = null;

    public virtual ITimedJobView SpawnInWorld()
    {
        var view = _viewsPool?.Spawn() ?? throw new InvalidOperationException($"No {nameof(ITimedJobViewsPool)} is bound.");
        BindView(view);
        return view;
    }

    public virtual void DespawnFromWorld()
    {
        // Kept aside because UnbindView clears the property. The pool is handed null when no view
        // was bound.
        var view = View;
        UnbindView();
        _viewsPool?.Despawn(view);
    }

    /// <summary>
    /// Resumes in place of <see cref="Start"/>. The job keeps the duration it was made with, which may have changed since.
    /// </summary>
    public void Load(TimedJobSaveModel saveModel)
    {
        model.SpeedFactor = saveModel.SpeedFactor;
        model.TimeElapsed = saveModel.TimeElapsed;
        // With 30 seconds saved and a duration now of 20, the job is finished at once. Only the
        // listener hears of a load; effects are next called by Tick.
        IsWorking = model.TimeElapsed < model.Duration;
        IsFinished = !IsWorking;
        if (IsFinished)
        {
            listener.OnJobFinished(this);
            return;
        }

        listener.OnJobStarted(this);
        listener.OnJobProgress(this);
    }

    public TimedJobSaveModel Save() =>
        new()
        {
            Duration = model.Duration,
            TimeElapsed = model.TimeElapsed,
            SpeedFactor = model.SpeedFactor,
        };
}
