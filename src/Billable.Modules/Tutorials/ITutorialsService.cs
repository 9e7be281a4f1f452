namespace Billable.Modules.Tutorials;

/// <summary>Starts and finishes the tutorials of the game's settings. When to try is the game's decision.</summary>
public interface ITutorialsService
{
    bool IsAnyTutorialRunning { get; }

    void Initialize();

    /// <summary>The first tutorial that is due, in the settings' order, or <see cref="TutorialsService.UNKNOWN_TUTORIAL"/>.</summary>
    string FindTutorialToStart();

    /// <summary>Finishes every tutorial that has nothing left to teach, even the one that is playing.</summary>
    void CompleteCompletedTutorials();

    /// <summary>Starts the tutorial if it is due.</summary>
    bool TryStartTutorial(string tutorialId);

    /// <summary>Starts the tutorial whether or not it is due, and leaves any other one playing.</summary>
    void StartTutorial(string tutorialId);

    void FinishTutorial(string tutorialId);

    void OnGameplayEventTriggered(string eventId);

    void Dispose();
}
