using Billable.Modules.Behaviours;

namespace Billable.Modules.Tutorials;

/// <summary>The scene object that carries a tutorial's state machine.</summary>
public interface ITutorialView
{
    string TutorialId { get; }

    IFsm Fsm { get; }

    /// <summary>Leaves the view hidden and its machine off.</summary>
    void Initialize();

    void Enable();

    void Disable();

    void SendEvent(string eventName);

    void Dispose();
}

/// <summary>One entry of the game's list of tutorials.</summary>
public interface ITutorialSetting
{
    string Id { get; }

    int Steps { get; set; }

    ITutorialView? View { get; }

    int LastCompletedStep { get; set; }
}

/// <summary>Lists the game's tutorials, the most urgent first.</summary>
public interface ITutorialSettingsProvider
{
    IReadOnlyList<ITutorialSetting> GetTutorials();
}

/// <summary>Decides what counts as completed, and keeps the saved record.</summary>
public interface ITutorialProgressService
{
    void CompleteStep(string tutorialId, int step);

    void Complete(string tutorialId);

    bool IsCompleted(string tutorialId);

    void LoadPersistentData(TutorialsPersistentData data);

    TutorialsPersistentData GeneratePersistentData();
}

/// <summary>The game's reaction to a tutorial's progress.</summary>
public interface ITutorialEventsListener
{
    void OnTutorialStepCompleted(string tutorialId, int step);

    void OnTutorialFinished(string tutorialId);
}

/// <summary>Makes the injected controller of a tutorial, or none for an id that has no rules.</summary>
public interface ITutorialControllerFactory
{
    TutorialController? Create(string id, ITutorialView view);
}
