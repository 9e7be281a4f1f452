using Billable.Engine.Localisation;
using Billable.Framework.Ui;

namespace Billable.Firm.Progression.TimeReduction;

/// <summary>What the game loop and the offline simulation ask of the time reducer.</summary>
public sealed class GameProgressTimeReducerUseCases(ProgressTimeReducerSystem reducer)
{
    public void Initialize() => reducer.Initialize();

    public void Dispose() => reducer.Dispose();

    public void SimulationTick(float deltaTime) => reducer.SimulationTick(deltaTime);
}

/// <summary>Called once for every video watched on a build or an investigation.</summary>
public sealed class AdsCooldownUseCases(ProgressTimeReducerSystem reducer)
{
    public void StartCooldown(string progressId, int maxProgressTime) => reducer.StartCooldown(progressId, maxProgressTime);
}

/// <summary>What saving and loading ask of the time reducer.</summary>
public sealed class SaveProgressTimeReducerUseCases(ProgressTimeReducerSystem reducer)
{
    public ProgressTimeReducerPersistentData GeneratePersistentData() => reducer.GeneratePersistentData();

    public void LoadPersistentData(ProgressTimeReducerPersistentData? record) =>
        reducer.LoadPersistentData(record ?? new ProgressTimeReducerPersistentData());
}

/// <summary>What the video buttons ask of the time reducer.</summary>
public sealed class UIProgressTimeReducerUseCases(ProgressTimeReducerSystem reducer, Localizer texts)
{
    public int GetReductionTime(int remainingTime) => reducer.GetReductionTime(remainingTime);

    public int GetRemainingCooldown(string progressId) => reducer.GetRemainingCooldown(progressId);

    public string GetAdsWatchedText(string progressId, int maxProgressTime)
    {
        var left = reducer.GetRemainingAds(progressId, maxProgressTime);
        var limit = reducer.GetAdsLimit(maxProgressTime);
        return $"{texts.Get("UI_ADS", TextSheets.Ui)} {left}/{limit}";
    }

    public bool CanShowAds(string progressId, int maxProgressTime) => reducer.GetRemainingAds(progressId, maxProgressTime) > 0;
}
