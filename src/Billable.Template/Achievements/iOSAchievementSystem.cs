namespace Billable.Templates.Achievements;

/// <summary>For a platform that is told the whole percentage each time.</summary>
public sealed class iOSAchievementSystem : AchievementSystem
{
    protected override void Report(string nativeId, int progress, Action<bool> onAnswer) =>
        Platform.ReportProgress(nativeId, progress, onAnswer);
}
