using Billable.Engine.Injection;
using Billable.Firm.Hud.MenuStack;

namespace Billable.Firm.Progression.Video;

/// <inheritdoc/>
public sealed class VideoProfitsService : IVideoProfitsService
{
    public const float VIDEO_PROFITS_TIME_PER_VIDEO = 600;
    public const float VIDEO_PROFITS_LIMIT_TIME = 3600;
    public const float VIDEO_PROFITS_PERCENTAGE_BONUS = 0.5f;

    [Inject] private readonly ZodUISystem _ui = null!;

    private float _remainingTime;

    public VideoProfitsSaveModel GeneratePersistentData() => new() { RemainingTime = _remainingTime };

    public void LoadPersistentData(VideoProfitsSaveModel profitSaveModel) => _remainingTime = profitSaveModel.RemainingTime;

    public void Tick(float deltaTime)
    {
        if (_remainingTime <= 0)
            return;

        Add(-deltaTime);
        if (_remainingTime <= 0)
            _ui.Header.Refresh();
    }

    public float GetProfitsLimitTime() => VIDEO_PROFITS_LIMIT_TIME;

    public float GetProfitsRemainingTime() => _remainingTime;

    public float GetProfitsBonus() => _remainingTime > 0 ? VIDEO_PROFITS_PERCENTAGE_BONUS : 0;

    public int GetProfitsBonusPercent() => (int)(VIDEO_PROFITS_PERCENTAGE_BONUS * 100);

    public void ClearTimeLeft() => _remainingTime = 0;

    public void OnProfitVideoWatched()
    {
        Add(VIDEO_PROFITS_TIME_PER_VIDEO);
        _ui.Header.Refresh();
    }

    private void Add(float seconds) => _remainingTime = Math.Clamp(_remainingTime + seconds, 0, VIDEO_PROFITS_LIMIT_TIME);
}
