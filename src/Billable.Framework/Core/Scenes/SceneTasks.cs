using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Framework.Core.Tasks;

namespace Billable.Framework.Core.Scenes;

/// <summary>
/// Asks for a scene, by name if one is given and else by id, and completes without waiting for it. The game does not use it.
/// </summary>
public sealed class TaskEnterScene : InstantTask
{
    [Inject]
    private readonly Kernel _kernel = null!;

    public int SceneId { get; init; }

    public string SceneName { get; init; } = "";

    protected override void Run()
    {
        if (SceneName.Length == 0)
            _kernel.EnterScene(SceneId);
        else if (_kernel.Settings.GetSceneByName(SceneName) is { } scene)
            _kernel.EnterScene(scene);
        else
            Log.Error($"The scene doesn't exist, name: {SceneName}");
    }
}

/// <summary>Completes as soon as no change of the main scene is under way.</summary>
public sealed class TaskWaitForSceneChange : RoutineTask
{
    [Inject]
    private readonly Kernel _kernel = null!;

    protected override IEnumerable<Wait> Run()
    {
        yield return Wait.Until(() => !_kernel.ChangingMainScene);
    }
}

/// <summary>Lets a running change end, goes back to the first scene and completes once it is there.</summary>
public sealed class TaskEnterInitialScene : RoutineTask
{
    [Inject]
    private readonly Kernel _kernel = null!;

    protected override IEnumerable<Wait> Run()
    {
        var settled = Wait.Until(() => !_kernel.ChangingMainScene);
        yield return settled;
        _kernel.EnterScene(_kernel.Settings.InitialSceneId);
        yield return settled;
    }
}

/// <summary>Unloads a scene, if it is loaded, and frees its memory. The game does not use it.</summary>
public sealed class TaskUnloadScene : Task
{
    [Inject]
    private readonly SceneLoader _scenes = null!;

    public required string SceneName { get; init; }

    protected override void DoStart() => StartRoutine(Unload());

    private IEnumerable<Wait> Unload()
    {
        if (_scenes.Find(SceneName) is null)
        {
            Complete();
            yield break;
        }

        yield return Wait.For(_scenes.UnloadAsync(SceneName));
        StartRoutine(CleanMemory());
        Complete();
    }

    private static IEnumerable<Wait> CleanMemory()
    {
        yield return Wait.EndOfFrame;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized);
    }
}

/// <summary>Runs the kernel's boot list again.</summary>
public sealed class TaskStartKernel : InstantTask
{
    [Inject]
    private readonly Kernel _kernel = null!;

    protected override void Run() => _kernel.StartTasks();
}

/// <summary>Stops the kernel's boot list and the current scene's lists.</summary>
public sealed class TaskStopKernel : InstantTask
{
    [Inject]
    private readonly Kernel _kernel = null!;

    protected override void Run() => _kernel.StopTasks();
}
