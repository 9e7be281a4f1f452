/*
 * Records the last step reported for a tutorial and which tutorials are done, and passes saved
 * progress on to the settings when it is loaded.
 */
namespace Billable.Modules.Tutorials;

/// <summary>Progress for a game with no rules of its own: a tutorial is completed once it is said to be.</summary>
public sealed class DefaultTutorialProgressService(ITutorialSettingsProvider settings) : ITutorialProgressService
{
    private TutorialsPersistentData _progress = new();

    public void CompleteStep(string tutorialId, int step) => _progress.TutorialsSteps[tutorialId] = step;

    public void Complete(string tutorialId)
    {
        if (IsCompleted(tutorialId))
            return;
        _progress.CompletedTutorials.Add(tutorialId);
        // A finished tutorial needs no step record. Without one, loading takes the completed
        // branch and sets the last step to the full count, such as 5 of 5.
        _progress.TutorialsSteps.Remove(tutorialId);
    }

    public bool IsCompleted(string tutorialId) => _progress.CompletedTutorials.Contains(tutorialId);

    public void LoadPersistentData(TutorialsPersistentData data)
    {
        _progress = data.Copy();
        foreach (var setting in settings.GetTutorials())
        {
            // A step record wins over completion. A tutorial with neither keeps the value its
            // setting already has.
            if (data.TutorialsSteps.TryGetValue(setting.Id, out var step))
                setting.LastCompletedStep = step;
            else if (IsCompleted(setting.Id))
                setting.LastCompletedStep = setting.Steps;
        }
    }

    public TutorialsPersistentData GeneratePersistentData() => _progress.Copy();
}
