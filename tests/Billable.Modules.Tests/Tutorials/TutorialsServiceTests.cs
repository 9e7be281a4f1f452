/*
 * Checks which tutorial is offered, how one ends and what progress is restored. The test class
 * supplies both the settings and the controllers: GetTutorials lists two lessons, and Create wraps
 * a lesson in Rules. A Lesson is its own view, so the tests can read from it whether it is shown,
 * and setting `IsPointless` makes its controller say that it should be completed.
 */
using Billable.Engine.Injection;
using Billable.Modules.Behaviours;
using Billable.Modules.Tutorials;
using Billable.Testing;

namespace Billable.Modules.Tests.Tutorials;

public sealed class TutorialsServiceTests : IDisposable, ITutorialSettingsProvider, ITutorialControllerFactory
{
    private readonly Lesson _first = new("First");
    private readonly Lesson _second = new("Second");
    private readonly TestStage _stage;
    private readonly ITutorialsService _tutorials;
    private readonly ITutorialProgressService _progress;

    public TutorialsServiceTests()
    {
        _stage = new TestStage(builder =>
        {
            builder.Install(new DefaultTutorialGameInstaller());
            builder.Instance<ITutorialSettingsProvider>(this);
            builder.Instance<ITutorialControllerFactory>(this);
        });
        _tutorials = _stage.Get<ITutorialsService>();
        _progress = _stage.Get<ITutorialProgressService>();
        _tutorials.Initialize();
    }

    public void Dispose() => _stage.Dispose();

    IReadOnlyList<ITutorialSetting> ITutorialSettingsProvider.GetTutorials() => [_first, _second];

    /// <summary>
    /// The cast holds because `Lesson.View` returns the lesson itself. A setting with any other
    /// view would fail here.
    /// </summary>
    TutorialController ITutorialControllerFactory.Create(string id, ITutorialView view) =>
        _stage.Get<Injector>().Inject(new Rules((Lesson)view));

    [Fact]
    public void TheFirstThatIsDueIsOfferedAndACompletedOrPointlessOneNeverIs()
    {
        // Settings order decides, so First comes before Second. Completing First and making Second
        // pointless leaves nothing due, which the service reports as "Unknown".
        Assert.Equal("First", _tutorials.FindTutorialToStart());
        _progress.Complete("First");
        Assert.Equal("Second", _tutorials.FindTutorialToStart());
        _second.IsPointless = true;
        Assert.Equal("Unknown", _tutorials.FindTutorialToStart());
        Assert.DoesNotContain(["First", "Second", "Unlisted"], _tutorials.TryStartTutorial);
    }

    [Fact]
    public void APlayingTutorialThatBecomesPointlessIsFinished()
    {
        Assert.True(_tutorials.TryStartTutorial("First"));
        Assert.True(_first.IsShown);
        Assert.True(_tutorials.IsAnyTutorialRunning);

        _first.IsPointless = true;
        // Becoming pointless does not end a tutorial by itself; this call makes the service look.
        // It must hide the view, stop the run and record the completion in the data to be saved.
        _tutorials.CompleteCompletedTutorials();

        Assert.False(_first.IsShown);
        Assert.False(_tutorials.IsAnyTutorialRunning);
        Assert.Equal(["First"], _progress.GeneratePersistentData().CompletedTutorials);
    }

    [Fact]
    public void NothingIsLeftRunningAfterADispose()
    {
        _tutorials.StartTutorial("First");
        _tutorials.Dispose();
        // Initialising again shows that the running tutorial was dropped by the dispose and does
        // not come back with the service.
        _tutorials.Initialize();
        Assert.False(_tutorials.IsAnyTutorialRunning);
    }

    [Fact]
    public void TheDefaultProgressRestoresTheSettingsSteps()
    {
        // First has only step 1 recorded but is completed as a whole, so loading gives it all 3 of
        // its steps. Second is not completed and keeps the 2 it reached.
        _progress.CompleteStep("First", 1);
        _progress.Complete("First");
        _progress.CompleteStep("Second", 2);
        _progress.LoadPersistentData(_progress.GeneratePersistentData());
        Assert.Equal(3, _first.LastCompletedStep);
        Assert.Equal(2, _second.LastCompletedStep);
    }

    private sealed class Lesson(string id) : ITutorialSetting, ITutorialView
    {
        public string Id => id;
        public string TutorialId => id;
        public int Steps { get; set; } = 3;
        public int LastCompletedStep { get; set; }
        public ITutorialView View => this;
        /// <summary>
        /// No state machine stands behind a lesson, and a call on this value would throw. Rules can
        /// leave its SetVariables empty for that reason.
        /// </summary>
        public IFsm Fsm => null!;
        public bool IsShown { get; private set; }
        public bool IsPointless { get; set; }

        public void Initialize() => Disable();

        public void Enable() => IsShown = true;

        public void Disable() => IsShown = false;

        public void SendEvent(string eventName) { }

        public void Dispose() { }
    }

    private sealed class Rules(Lesson lesson) : TutorialController(lesson)
    {
        public override void SetVariables(IFsm controller) { }

        /// <summary>
        /// Wanting to start at any time leaves the choice to settings order, recorded progress and
        /// `IsPointless`.
        /// </summary>
        public override bool ShouldStart() => true;

        public override bool ShouldBeCompleted() => lesson.IsPointless;

        protected override void SubscribeToEventsInternal() { }

        protected override void UnSubscribeToEventsInternal() { }
    }
}
