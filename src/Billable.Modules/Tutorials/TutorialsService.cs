using Billable.Engine.Diagnostics;

namespace Billable.Modules.Tutorials;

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
        foreach (var (_, controller) in _controllers)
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
