using Billable.Engine.Diagnostics;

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

/// <inheritdoc cref="ITutorialsService"/>
public sealed class TutorialsService(ITutorialSettingsProvider settings, ITutorialControllerFactory factory) : ITutorialsService
{
    public const string UNKNOWN_TUTORIAL = "Unknown";

    private readonly OrderedDictionary<string, TutorialController> _controllers = [];
    private TutorialController? _currentTutorial;

    public bool IsAnyTutorialRunning => _currentTutorial is { IsPlaying: true };

    public void Initialize()
    {
        foreach (var setting in settings.GetTutorials())
        {
            if (setting.View is not { } view)
                Log.Error($"Missing scene view for tutorial {setting.Id} in settings.");
            else if (_controllers.ContainsKey(view.TutorialId))
                Log.Error($"Tutorial {setting.Id} is listed twice in settings.");
            else if (factory.Create(view.TutorialId, view) is { } controller)
                Add(controller);
            else
                Log.Error($"Missing controller for tutorial {setting.Id} in settings.");
        }
    }

    public string FindTutorialToStart() => _controllers.Values.FirstOrDefault(IsDue)?.Id ?? UNKNOWN_TUTORIAL;

    public void CompleteCompletedTutorials()
    {
        foreach (var controller in _controllers.Values)
        {
            if (!controller.IsCompleted && controller.ShouldBeCompleted())
                controller.Finish();
        }
    }

    public bool TryStartTutorial(string tutorialId)
    {
        if (!_controllers.TryGetValue(tutorialId, out var controller) || !IsDue(controller))
            return false;
        StartTutorial(tutorialId);
        return true;
    }

    public void StartTutorial(string tutorialId)
    {
        if (!_controllers.TryGetValue(tutorialId, out var controller))
            return;
        Log.Info($"#Tutorial# Starting tutorial {tutorialId}");
        _currentTutorial = controller;
        controller.Start();
    }

    public void FinishTutorial(string tutorialId)
    {
        if (!_controllers.TryGetValue(tutorialId, out var controller))
            return;
        Log.Info($"#Tutorial# Finishing tutorial {tutorialId}");
        controller.Finish();
        _currentTutorial = null;
    }

    public void OnGameplayEventTriggered(string eventId) => _currentTutorial?.OnGameplayEventTriggered(eventId);

    public void Dispose()
    {
        foreach (var controller in _controllers.Values)
            controller.Dispose();
        _controllers.Clear();

        // Nothing could finish it any more, so it would count as running for good once the service is initialised again.
        _currentTutorial = null;
    }

    private static bool IsDue(TutorialController controller) =>
        !controller.IsCompleted && !controller.ShouldBeCompleted() && controller.ShouldStart();

    private void Add(TutorialController controller)
    {
        Log.Info($"#Tutorial# Created controller {controller.GetType().Name} for tutorial {controller.Id}");
        controller.Initialize();
        _controllers.Add(controller.Id, controller);
    }
}
