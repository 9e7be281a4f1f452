/*
 * Drives the Kernel through scene changes on a simulated stage and reads the order of the steps
 * from one shared journal. The constructor builds a kernel with a boot list, registers four scenes
 * and settles in "first" before a test begins. ProbeScene writes when it is built, entered or
 * left, and ProbeScreen writes when it is shown or hidden. The tests ask for scenes directly or
 * through tasks started by Run, then tick until ChangingMainScene falls or a set time has passed.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Framework.Core.Messaging;
using Billable.Framework.Core.Scenes;
using Billable.Framework.Core.Tasks;
using Billable.Framework.Ui.StartUp;
using Billable.Testing;

namespace Billable.Framework.Tests.Core;

public sealed class KernelTests : IDisposable
{
    private readonly List<string> _journal = [];
    private readonly TestStage _game;
    private readonly Kernel _kernel;

    public KernelTests()
    {
        // The tests pass these ids to EnterScene: 1 is the ordinary target, 2 stays in its held
        // enter task, and 3 is additive, so it loads beside the main scene instead of replacing
        // it.
        SceneModel[] scenes =
        [
            new()
            {
                Id = 0,
                SceneName = "first",
                SceneControllerName = "first controller",
            },
            new()
            {
                Id = 1,
                SceneName = "game",
                SceneControllerName = "game controller",
            },
            new()
            {
                Id = 2,
                SceneName = "stuck",
                SceneControllerName = "stuck controller",
            },
            new()
            {
                Id = 3,
                SceneName = "overlay",
                LoadType = LOAD_TYPE.ADDITIVE_SYNC,
            },
        ];
        // The kernel is made before the stage because the container registers this very instance;
        // its node can join the tree only once the stage exists.
        var node = new Node("Kernel");
        _kernel = node.Add(new Kernel { Tasks = node.Add<TaskManager>() });
        _kernel.Tasks.Add(new ProbeTask("boot", _journal));
        _game = new TestStage(builder =>
        {
            builder.Install(new DIMessageBusInstaller(), new DITaskManagerInstaller());
            builder.Instance(new KernelSettings { Scenes = scenes });
            builder.Instance(_kernel);
            builder.Single<InjectionSystem>();
            foreach (var scene in scenes)
                builder.Instance<ISceneDefinition>(new ProbeScene(scene.SceneName, _journal));
        });
        _game.Root.AddChild(node);
        // The kernel is initialised with "first" already loaded. The ticks let the boot list and
        // the enter task finish, which gives the three entries the journal starts with.
        _game.Get<SceneLoader>().Load("first", SceneLoadMode.Replace);
        _kernel.Initialize();
        _game.Tick(5);
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AChangeRunsItsStepsInOrderBehindTheLoadingScreen()
    {
        var screen = new ProbeScreen(_journal);
        _kernel.EnterScene(1, screen);
        // Ten ticks add nothing after "show": the old scene is not left until the kernel is told
        // that the screen covers it.
        _game.Tick(10);
        Assert.Equal(["load first", "boot", "enter first", "show"], _journal);

        _kernel.MarksLoadingScreenAsShown();
        _game.RunUntil(() => !_kernel.ChangingMainScene);

        // The slice from index 4 skips the entries checked above. "hide at 1" also proves that
        // progress was full when the screen was told to hide.
        Assert.Equal(["exit first", "load game", "enter game", "hide at 1"], _journal[4..]);
        Assert.Null(_game.Get<SceneLoader>().Find("first"));
    }

    [Fact]
    public void ARequestIsRefusedWhileLoadingButTakesOverWhileEntering()
    {
        _kernel.EnterScene(2);
        // Scene 2 is still loading here, so this request is refused and logged. The next one is
        // additive and goes through, which is why three calls give a single error.
        _kernel.EnterScene(1);
        _kernel.EnterScene(3);
        Assert.Equal(["EnterScene ignored, already changing scene"], _game.Log.TakeErrors());
        Assert.Contains("load overlay", _journal);

        // By now "stuck" has loaded and waits in its held enter task. The change still counts as
        // under way, yet a new request is accepted and "stuck" becomes the previous scene.
        _game.Tick(20);
        Assert.True(_kernel.ChangingMainScene);
        _kernel.EnterScene(1);
        _game.RunUntil(() => !_kernel.ChangingMainScene);

        Assert.Equal("stuck", _kernel.PreviousScene!.SceneName);
        Assert.Equal("game", _kernel.CurrentScene!.SceneName);
    }

    [Fact]
    public void GoingBackToTheFirstSceneEntersItOnlyAfterTheBootList()
    {
        var restart = _game.Root.AddChild("Restart").Add<TaskManager>();
        restart.Add<TaskStartKernel>(restart.Add<TaskEnterInitialScene>());
        _journal.Clear();

        _kernel.EnterScene(1);
        // The restart list starts while the change to "game" is still under way. The journal shows
        // "game" fully entered before it is left again, and "boot" coming between loading and
        // entering "first".
        restart.StartTasks();
        _game.Run(1);

        Assert.Equal(["exit first", "load game", "enter game", "exit game", "load first", "boot", "enter first"], _journal);
    }

    [Fact]
    public void RestartingAbandonsAStuckChangeForTheSceneBeforeIt()
    {
        Run(new TaskEnterScene { SceneName = "game" });
        // Run stops after its twenty ticks, so it returns with the change into "stuck" unfinished
        // and "game" as the scene before it.
        Run(new TaskEnterScene { SceneId = 2 });
        Assert.True(_kernel.ChangingMainScene);

        _kernel.RestartScene();
        _game.RunUntil(() => !_kernel.ChangingMainScene);

        Assert.Equal("game", _game.Get<SceneLoader>().Main?.Name);
    }

    [Fact]
    public void ASecondarySceneIsUnloadedAndOneThatIsNotThereHoldsNothingUp()
    {
        _kernel.EnterScene(3);

        // The first pass unloads the overlay and the second finds none; the task has to complete
        // both times, or a list waiting for it would hang.
        for (var run = 0; run < 2; run++)
            Assert.True(Run(new TaskUnloadScene { SceneName = "overlay" }).IsCompleted);

        Assert.Null(_game.Get<SceneLoader>().Find("overlay"));
    }

    [Fact]
    public void ThePlainLoadingScreenLetsTheChangeGoOnByItself()
    {
        var node = _game.Root.AddChild(new Node("Loading") { Active = false });
        var screen = node.Add(new DefaultLoadingScreen { ProgressBar = node.AddChild("Bar").Add<Slider>() });
        screen.Initialize();

        // Nothing in this test calls MarksLoadingScreenAsShown, so the change can end only if the
        // screen reports itself as shown.
        _kernel.EnterScene(1, screen);
        _game.RunUntil(() => !_kernel.ChangingMainScene);
        _game.Tick(2);

        Assert.Equal(1f, screen.Progress);
        Assert.False(screen.IsVisible);
    }

    [Fact]
    public void ASceneNamesItsContainerForThoseOutsideIt()
    {
        var controller = _kernel.ControllerOf(_kernel.CurrentScene)!;
        controller.EnterTasks.Add<TaskSetSceneContext>();

        // The scene was already entered in the constructor, so the task added above runs only
        // through this second Enter.
        controller.Enter();

        Assert.Same(controller.Node.Injector, _game.Get<InjectionSystem>().Container);
        Assert.NotSame(_game.Root.Injector, controller.Node.Injector);
    }

    /// <summary>
    /// Starts a fresh list with just this task and ticks twenty times whether or not it completes,
    /// so the caller must check the outcome on the returned task or on the kernel.
    /// </summary>
    private T Run<T>(T task)
        where T : Framework.Core.Tasks.Task
    {
        var list = _game.Root.AddChild("List").Add<TaskManager>();
        list.Add(task);
        list.StartTasks();
        _game.Tick(20);
        return task;
    }

    private sealed class ProbeScene(string name, List<string> journal) : ISceneDefinition
    {
        public string Name => name;

        public void Build(Node root, ContainerBuilder builder)
        {
            journal.Add($"load {name}");
            var controller = SceneController.AddTo(root, $"{name} controller");
            // Only "stuck" gets a held task, which never completes by itself and so keeps
            // ChangingMainScene true.
            controller.EnterTasks.Add(new ProbeTask($"enter {name}", journal, held: name == "stuck"));
            controller.ExitTasks.Add(new ProbeTask($"exit {name}", journal));
        }
    }

    private sealed class ProbeScreen(List<string> journal) : ILoadingScreen
    {
        public bool IsVisible => false;

        public float Progress { get; set; }

        public void Show() => journal.Add("show");

        public void Hide() => journal.Add($"hide at {Progress}");
    }
}
