/*
 * Keeps a single number, the seconds of boost left, which is also all that is saved. Each watched
 * video adds to it and Tick takes from it, both through Add, which holds it between 0 and the
 * limit. The bonus is all or nothing: the full share while time remains, otherwise 0. The listener
 * hears of time added and of the boost running out, so that the header can refresh.
 */
using Billable.Engine.Injection;
using Newtonsoft.Json;

namespace Billable.Firm.Progression.Video;

/// <summary>The boost to profits that videos buy, for a time that also runs down while the player is away.</summary>
public interface IVideoProfitsService
{
    VideoProfitsSaveModel GeneratePersistentData();

    void LoadPersistentData(VideoProfitsSaveModel profitSaveModel);

    void Tick(float deltaTime);

    float GetProfitsLimitTime();

    float GetProfitsRemainingTime();

    /// <summary>0 once the time has run out.</summary>
    float GetProfitsBonus();

    /// <summary>What the boost is worth, whether or not it runs.</summary>
    int GetProfitsBonusPercent();

    void ClearTimeLeft();

    void OnProfitVideoWatched();
}

/// <summary>The saved boost.</summary>
public sealed class VideoProfitsSaveModel
{
    [JsonProperty("remainingTime")]
    public float RemainingTime { get; set; }
}

/// <inheritdoc/>
public sealed class VideoProfitsService : IVideoProfitsService
{
    public const float VIDEO_PROFITS_TIME_PER_VIDEO = 600;
    public const float VIDEO_PROFITS_LIMIT_TIME = 3600;
    public const float VIDEO_PROFITS_PERCENTAGE_BONUS = 0.5f;

    [Inject]
    private readonly VideoProfitsEventsListener _listener = null!;

    private float _remainingTime;

    public VideoProfitsSaveModel GeneratePersistentData() => new() { RemainingTime = _remainingTime };

    public void LoadPersistentData(VideoProfitsSaveModel profitSaveModel) => _remainingTime = profitSaveModel.RemainingTime;

    public void Tick(float deltaTime)
    {
        // Without this return, a spent boost would be reported as depleted again on every tick.
        if (_remainingTime <= 0)
            return;

        Add(-deltaTime);
        if (_remainingTime <= 0)
            _listener.OnBonusTimeDepleted();
    }

    public float GetProfitsLimitTime() => VIDEO_PROFITS_LIMIT_TIME;

    public float GetProfitsRemainingTime() => _remainingTime;

    public float GetProfitsBonus() => _remainingTime > 0 ? VIDEO_PROFITS_PERCENTAGE_BONUS : 0;

    /// <summary>
    /// 0.5 times 100 gives 50.
    /// </summary>
    public int GetProfitsBonusPercent() => (int)(VIDEO_PROFITS_PERCENTAGE_BONUS * 100);

    /// <summary>
    /// Does not tell the listener, and the next Tick returns early, so no depletion is reported.
    /// </summary>
    public void ClearTimeLeft() => _remainingTime = 0;

    public void OnProfitVideoWatched()
    {
        Add(VIDEO_PROFITS_TIME_PER_VIDEO);
        _listener.OnBonusTimeAdded();
    }

    /// <summary>
    /// Time above the limit is lost: 3300 seconds left plus 600 gives 3600, not 3900.
    /// </summary>
    private void Add(float seconds) => _remainingTime = Math.Clamp(_remainingTime + seconds, 0, VIDEO_PROFITS_LIMIT_TIME);
}
