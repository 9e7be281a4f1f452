using Billable.Modules.Tutorials;

namespace Billable.Firm.Tutorials;

/// <summary>Counts a tutorial as completed once it has been finished or has reached its last step.</summary>
public sealed class ZodTutorialProgressService(ITutorialSettingsProvider settings, ZodTutorialAnalyticsService analytics)
    : ITutorialProgressService
{
    private TutorialsPersistentData _progress = new();

    public void CompleteStep(string tutorialId, int step)
    {
        _progress.TutorialsSteps[tutorialId] = step;
        if (step == 1)
            analytics.SendTutorialStartedAnalytic(tutorialId);
        else if (IsCompleted(tutorialId))
            Complete(tutorialId);
    }

    public void Complete(string tutorialId)
    {
        if (!_progress.CompletedTutorials.Contains(tutorialId))
            _progress.CompletedTutorials.Add(tutorialId);
        analytics.SendTutorialFinishedAnalytic(tutorialId);
    }

    public bool IsCompleted(string tutorialId) =>
        _progress.CompletedTutorials.Contains(tutorialId)
        || _progress.TutorialsSteps.GetValueOrDefault(tutorialId) >= StepsOf(tutorialId);

    public bool HasBegun(string tutorialId) => _progress.TutorialsSteps.ContainsKey(tutorialId);

    public void LoadPersistentData(TutorialsPersistentData data) => _progress = data.Copy();

    public TutorialsPersistentData GeneratePersistentData() => _progress.Copy();

    private int? StepsOf(string tutorialId)
    {
        var tutorials = settings.GetTutorials();
        for (var i = 0; i < tutorials.Count; i++)
        {
            if (tutorials[i].Id == tutorialId)
                return tutorials[i].Steps;
        }

        return null;
    }
}
