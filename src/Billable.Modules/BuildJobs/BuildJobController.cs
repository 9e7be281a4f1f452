namespace Billable.Modules.BuildJobs;

/// <summary>Measures the construction of one level: it can be paused, sped up, finished at once, saved and resumed.</summary>
public sealed class BuildJobController(
    IReadOnlyList<float> speedFactors,
    float duration,
    IBuildJobListener? listener,
    IBuildJobBonusProvider? bonusProvider = null
)
{
    private IBuildJobListener? _listener = listener;

    public BuildJobModel Model { get; } = new(speedFactors, duration);

    public bool IsWorking { get; private set; }

    public bool IsPaused { get; set; }

    public int SpeedLevel
    {
        get => Model.SpeedLevel;
        set => Model.SpeedLevel = value;
    }

    // Clamped here too: a save may come from a time when there were more speed levels.
    public float SpeedFactor => (bonusProvider?.Bonus ?? 1f) * Model.SpeedFactors[ClampLevel(SpeedLevel)];

    public float OriginalDuration => Model.Duration;

    /// <summary>Real seconds for the whole job at the current speed.</summary>
    public float Duration => SpeedFactor > 0 ? Model.Duration / SpeedFactor : Model.Duration;

    public float Progress => Model.Duration > 0 ? (float)Math.Clamp(Model.TimeElapsed / Model.Duration, 0, 1) : 1f;

    public float RemainingDuration => Duration * (1 - Progress);

    public void StartJob()
    {
        Model.TimeElapsed = 0;
        SpeedLevel = 0;
        IsWorking = true;
        _listener?.OnBuildJobStarted();
    }

    public void Tick(float deltaTime)
    {
        if (!IsPaused)
            ForceTick(deltaTime);
    }

    /// <summary>Advances even a paused job.</summary>
    public void ForceTick(float deltaTime)
    {
        if (!IsWorking)
            return;
        Model.TimeElapsed += Math.Max(SpeedFactor, 0) * deltaTime;
        if (Model.TimeElapsed >= Model.Duration)
            FinishJob();
        else
            _listener?.OnBuildJobUpdated(Progress);
    }

    public void FinishJob()
    {
        if (!IsWorking)
            return;
        _listener?.OnBuildJobFinished();
        SpeedLevel = 0;
        _listener = null;
        IsWorking = false;
    }

    public void SetSpeedLevel(int speedLevel)
    {
        SpeedLevel = ClampLevel(speedLevel);
        _listener?.OnBuildJobSpeedChanged(SpeedLevel);
    }

    public void SpeedUp() => SetSpeedLevel(SpeedLevel + 1);

    public void SpeedDown() => SetSpeedLevel(SpeedLevel - 1);

    /// <summary>The job keeps the duration it was made with, which may have changed since the save.</summary>
    public void Load(BuildJobSaveModel saveModel)
    {
        SpeedLevel = saveModel.SpeedLevel;
        Model.TimeElapsed = saveModel.TimeElapsed;
        if (Model.TimeElapsed >= Model.Duration)
        {
            _listener?.OnBuildJobFinished();
            return;
        }

        IsWorking = true;
        _listener?.OnBuildJobStarted();
        _listener?.OnBuildJobUpdated(Progress);
    }

    public BuildJobSaveModel Save() =>
        new()
        {
            Duration = Model.Duration,
            // Rounding must not make a running build look complete: such a record is not resumed.
            TimeElapsed = Math.Min((float)Model.TimeElapsed, MathF.BitDecrement(Model.Duration)),
            SpeedLevel = SpeedLevel,
        };

    private int ClampLevel(int speedLevel) => Math.Clamp(speedLevel, 0, Model.SpeedFactors.Count - 1);
}
