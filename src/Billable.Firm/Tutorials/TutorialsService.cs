namespace Billable.Firm.Tutorials;

/// <summary>Runs one tutorial at a time.</summary>
public interface ITutorialsService
{
    bool IsAnyTutorialRunning { get; }

    void Initialize();

    void Dispose();

    bool TryStartTutorial(string tutorialId);

    void OnGameplayEventTriggered(string eventId);
}

/// <inheritdoc/>
// TODO: create and run the tutorials. Until then none starts.
public sealed class TutorialsService : ITutorialsService
{
    public bool IsAnyTutorialRunning => false;

    public void Initialize() { }

    public void Dispose() { }

    public bool TryStartTutorial(string tutorialId) => false;

    public void OnGameplayEventTriggered(string eventId) { }
}
