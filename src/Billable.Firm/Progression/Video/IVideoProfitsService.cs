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
    [JsonProperty("remainingTime")] public float RemainingTime { get; set; }
}
