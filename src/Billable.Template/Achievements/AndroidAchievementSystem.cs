namespace Billable.Templates.Achievements;

/// <summary>For a platform that counts progress in steps.</summary>
public sealed class AndroidAchievementSystem : AchievementSystem
{
    protected override void Report(string nativeId, int progress, Action<bool> onAnswer) =>
        Platform.Increment(nativeId, progress, onAnswer);
}
