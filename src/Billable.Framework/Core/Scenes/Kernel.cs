using Billable.Engine;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Framework.Core.Tasks;

namespace Billable.Framework.Core.Scenes;

/// <summary>Starts the application with its boot list and changes the main scene. It outlives every scene.</summary>
public sealed class Kernel : Component
{
    public const int FRAME_RATE = 60;

    [Inject]
    private readonly KernelSettings _settings = null!;

    [Inject]
    private readonly SceneLoader _scenes = null!;

    [Inject]
    private readonly Application _application = null!;

    private Routine? _boot;
    private Routine? _change;
    private bool _hasLoadingScreenFinishedShowing;

    /// <summary>The boot list.</summary>
    public required TaskManager Tasks { get; init; }

    public KernelSettings Settings => _settings;

    /// <summary>The scene entered last, or being entered.</summary>
    public SceneModel? CurrentScene { get; private set; }

    public SceneModel? PreviousScene { get; private set; }

    public bool ChangingMainScene { get; private set; }

    /// <summary>From the start of a change until its scene has loaded. Other changes are refused meanwhile.</summary>
    public bool EnterMainSceneLocked { get; private set; }

    /// <summary>Begins the boot. Called once, when the first scene has loaded.</summary>
    public void Initialize()
    {
        _application.TargetFrameRate = FRAME_RATE;
        CurrentScene = _settings.GetSceneByName(_scenes.Main?.Name);
        if (CurrentScene is null)
            Log.Warning("The initial scene isn't defined in KernelSettings. Add it to fix the error.");
        StartTasks();
    }

    /// <summary>Runs the boot list and then starts the current scene's enter list.</summary>
    public void StartTasks()
    {
        Log.Info("#Kernel# Kernel initialized. Start tasks can now be started.");
        _boot = StartRoutine(StartTasksAndWait());
    }

    /// <summary>Stops the boot list and the current scene's lists, but not a change of scene.</summary>
    public void StopTasks()
    {
        _boot?.Stop();
        _boot = null;
        Tasks.StopTasks();
        ControllerOf(CurrentScene)?.StopTasks();
    }

    public void EnterScene(int sceneId, ILoadingScreen? loadingScreen = null)
    {
        if (_settings.GetSceneById(sceneId) is { } scene)
            EnterScene(scene, loadingScreen);
        else
            Log.Error($"The scene doesn't exist, id: {sceneId}");
    }

    public void EnterScene(SceneModel scene, ILoadingScreen? loadingScreen = null)
    {
        if (scene is { SceneControllerName: "", IsAdditive: true })
        {
            StartRoutine(_scenes.LoadScene(scene));
        }
        else if (EnterMainSceneLocked)
        {
            Log.Error("EnterScene ignored, already changing scene");
        }
        else
        {
            _change?.Stop();
            _change = StartRoutine(ExitAndEnterMainScene(scene, loadingScreen));
        }
    }

    /// <summary>Abandons a running change and enters the previous scene again.</summary>
    public void RestartScene()
    {
        _change?.Stop();
        EnterMainSceneLocked = false;
        ChangingMainScene = false;
        if (PreviousScene is not null)
            EnterScene(PreviousScene);
    }

    public void MarksLoadingScreenAsShown() => _hasLoadingScreenFinishedShowing = true;

    /// <summary>The controller of a scene that is loaded and has one.</summary>
    public SceneController? ControllerOf(SceneModel? scene) =>
        scene is null ? null : Stage.Root.Find(scene.SceneControllerName)?.Get<SceneController>();

    private IEnumerable<Wait> StartTasksAndWait()
    {
        Log.Info("#Kernel# Starting kernel initial tasks.");
        Tasks.StartTasks();
        yield return Wait.Until(() => Tasks.BootCompleted);
        try
        {
            (ControllerOf(CurrentScene) ?? throw new InvalidOperationException("There is no scene controller.")).Enter();
        }
        catch (Exception error)
        {
            Log.Warning("Unable to enter current scene from kernel.", error);
        }
    }

    private IEnumerable<Wait> ExitAndEnterMainScene(SceneModel scene, ILoadingScreen? loadingScreen)
    {
        EnterMainSceneLocked = true;
        ChangingMainScene = true;
        PreviousScene = CurrentScene;
        CurrentScene = scene;
        PreviousScene?.LoadProgress = 0f;
        if (loadingScreen is { IsVisible: false })
        {
            loadingScreen.Show();
            yield return Wait.Until(() => _hasLoadingScreenFinishedShowing);
        }

        if (ControllerOf(PreviousScene) is { } leaving)
            yield return Wait.For(leaving.ExitAndWait());
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized);
        if (_scenes.Find(scene.SceneName) is null)
            yield return Wait.For(_scenes.LoadScene(scene, progress => loadingScreen?.Progress = progress));

        EnterMainSceneLocked = false;
        // The initial scene's enter list belongs to the boot routine.
        if (scene.Id != _settings.InitialSceneId && ControllerOf(scene) is { } entering)
            yield return Wait.For(entering.EnterAndWait());

        loadingScreen?.Hide();
        _hasLoadingScreenFinishedShowing = false;
        scene.LoadProgress = 0f;
        ChangingMainScene = false;
    }
}
