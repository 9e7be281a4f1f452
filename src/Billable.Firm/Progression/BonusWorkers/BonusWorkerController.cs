namespace Billable.Firm.Progression.BonusWorkers;

/// <summary>One bonus worker, whose time runs down whether or not they have a job.</summary>
/// <param name="row">Their definition.</param>
/// <param name="onFinished">Told when their time runs out, with the job they had.</param>
public sealed class BonusWorkerController(BonusWorkerStaticModel row, Action<BonusWorkerController, string> onFinished)
{
    // A float that holds a week is too coarse to count down by a frame's time.
    private double _remainingTime;

    public string Id => row.Id;

    public string Name => row.Name;

    public string WorkerType => row.Type;

    public string IconHUD => row.HudIcon;

    public float RemainingTime => (float)_remainingTime;

    /// <summary>The room or investigation they work on; empty when free.</summary>
    public string BonusItemId { get; set; } = "";

    public bool Active => row.IsActive && RemainingTime > 0;

    public bool IsBusy => BonusItemId.Length > 0;

    public void Tick(float deltaTime) => SimulateElapsedTime(deltaTime);

    public void SimulateElapsedTime(float seconds) => SetBonusTime(Math.Max(_remainingTime - seconds, 0));

    public void AddBonusTime(float seconds) => SetBonusTime(_remainingTime + seconds);

    public void SetBonusTime(double seconds)
    {
        var wasActive = Active;
        _remainingTime = seconds;
        if (!wasActive || Active)
            return;
        var job = BonusItemId;
        BonusItemId = "";
        onFinished(this, job);
    }

    public BonusWorkerSaveModel Save() =>
        new()
        {
            ModelId = Id,
            BonusRemainingTime = RemainingTime,
            BonusItemId = BonusItemId,
        };
}
