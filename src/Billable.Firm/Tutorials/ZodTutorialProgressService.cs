namespace Billable.Firm.Tutorials;

/// <summary>What is saved of the tutorials.</summary>
public sealed class TutorialsPersistentData;

/// <summary>Remembers which tutorials have been completed.</summary>
public interface ITutorialProgressService
{
    bool IsCompleted(string tutorialId);

    TutorialsPersistentData GeneratePersistentData();

    void LoadPersistentData(TutorialsPersistentData model);
}

/// <inheritdoc/>
// TODO: record and save progress. Until then every tutorial counts as completed, so that no room waits for one.
public sealed class ZodTutorialProgressService : ITutorialProgressService
{
    public bool IsCompleted(string tutorialId) => true;

    public TutorialsPersistentData GeneratePersistentData() => new();

    public void LoadPersistentData(TutorialsPersistentData model) { }
}
