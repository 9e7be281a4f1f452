/*
 * Runs tutorials from state graphs written in YAML and checks what they wait for, report and leave
 * behind. Start writes a graph to a scratch folder, builds a node whose child injector serves that
 * folder, and ticks until the tutorial is under way. The tests then click, skip or stop, and read
 * the user model, the analytics, the calls, or the _lessons list that the Lesson steps write to.
 */
using Billable.Engine.Injection;
using Billable.Engine.StateMachines;
using Billable.Engine.Tree;
using Billable.Firm.Boot;
using Billable.Framework.GameData.Users;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Ui;
using Billable.Templates.Tutorials;
using Billable.Testing;

namespace Billable.Templates.Tests;

public sealed class TutorialTests : ExampleTest
{
    /// <summary>
    /// Point can be left only by a handled touch, and its filter names a single menu entry, so the
    /// tutorial stands still until that entry is clicked.
    /// </summary>
    private const string Pointing = """
        events: [OnTouchHandled]
        states:
          Start: { next: Point }
          Point:
            do: [TrackTutorialStep: 1, FilterInput: ExampleNavigationMenu_Sales]
            on: { OnTouchHandled: End }
          End:
            do: [SetTutorialProgress: 100000, FinishTutorial]
        """;

    /// <summary>
    /// No state names a successor, so Start leads nowhere and a lesson can be entered only by
    /// resuming. The one entered then stays until the tutorial is skipped or stopped.
    /// </summary>
    private const string Resuming = """
        states:
          Start: {}
          Done:
            do: [Lesson: { tutorialStep: 1, isPending: false }]
          Pending:
            do: [Lesson: { tutorialStep: 2, isPending: true }]
          Later:
            do: [Lesson: { tutorialStep: 3, isPending: true }]
          End:
            do: [FinishTutorial]
        """;

    private readonly TutorialController _tutorial = new("intro");
    private readonly List<string> _lessons = [];

    [Fact]
    public void ATutorialWaitsForItsClickAndReportsItsSteps()
    {
        var task = Start(Pointing);
        Assert.True(Get<FilteredInputModule>().IsFilterEnabled);
        Assert.Equal("intro", Get<UserModel>().CurrentTutorialId);

        Click("ExampleNavigationMenu_Sales");

        Assert.True(task.IsCompleted);
        Assert.False(Get<UserModel>().IsTutorialRunning);
        // Step 0 is reported although the graph tracks only step 1. The filter on T keeps design
        // events of other kinds out of the comparison.
        Assert.Equal(
            ["Tutorial:intro:0", "Tutorial:intro:1"],
            Analytics.OfType<DesignEvent>().Select(sent => sent.Id).Where(id => id.StartsWith('T'))
        );
        Assert.Equal([1, 100000], Calls.Select(call => call.CallParameters["current_level"]));
    }

    [Fact]
    public void ItResumesAtTheEarliestPendingStepAndSkippingMakesUpForTheRest()
    {
        var task = Start(Resuming);

        _tutorial.SkipTutorial();

        // Step 1 isn't pending, so it is neither entered nor skipped. Step 2 is entered as the
        // earliest pending one, and skipping then covers it and step 3 after it.
        Assert.Equal(["enter 2", "skip 2", "skip 3"], _lessons);
        Assert.True(task.IsCompleted);
    }

    [Fact]
    public void StoppingAllTutorialsLeavesThemUnfinished()
    {
        var task = Start(Resuming);

        task.Node.Add<TaskStopAllTutorials>().WaitDependencies();
        Stage.Tick(2);

        Assert.False(_tutorial.IsRunning);
        Assert.Null(Get<UserModel>().CurrentTutorialId);
        // The progress call belongs to finishing, so a stopped tutorial must not have sent one.
        Assert.Empty(Calls);
    }

    private TaskInitTutorial Start(string graph)
    {
        // The folder is deleted when this method returns, so the graph has to be read during the
        // ticks below. Moving them out to the tests would leave the state machine without its
        // file.
        using var content = new ScratchContent();
        content.Write("behaviours/Intro.yaml", graph);
        var node = new Node("Intro");
        // The injector is set before the components are added, so that they can draw on the
        // scratch content and the list of lessons.
        node.Injector = Get<Injector>()
            .CreateChild(builder =>
            {
                builder.Instance(content.Folder);
                builder.Instance(_lessons);

                // The firm has a FinishTutorial of its own.
                builder.Install(ActionSource.Of<ZodGameInstaller>(), ActionSource.Of<Lesson>());
                builder.Install(new DITutorialControllersInstaller(_tutorial));
            });
        // Added disabled, so that the graph doesn't run before the tutorial task sets it going.
        // The name matches the file behaviours/Intro.yaml.
        node.Add(new StateMachine("Intro") { Enabled = false });
        node.Add(_tutorial);
        var task = Stage.Root.AddChild(node).Add(new TaskInitTutorial(_tutorial));
        task.WaitDependencies();
        Stage.Tick(2);
        return task;
    }

    /// <summary>
    /// Receives the test's own _lessons list through the child injector. The graph's tutorialStep
    /// and isPending fill in the properties, which lets each state decide whether it is a place to
    /// resume.
    /// </summary>
    public sealed class Lesson(List<string> heard) : ResumableTutorialStep
    {
        public bool IsPending { get; set; }

        public override bool ShouldResume() => IsPending;

        public override void SkipTutorialStep() => heard.Add($"skip {TutorialStep}");

        protected override void OnEnter() => heard.Add($"enter {TutorialStep}");
    }
}
