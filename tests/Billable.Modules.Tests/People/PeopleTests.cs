/*
 * Runs people through a behaviour graph, covering walking, turning, animations, spawning and timed
 * jobs. An event sent to a person moves its graph, the graph's actions command navigation or the
 * animator, and their completion comes back as another event. Run is the game loop of these tests:
 * it ticks the walk system, the people and the stage in a fixed order. Views return to a pool and
 * are reused, so some tests look for traces of the person before.
 */
using System.Numerics;
using Billable.Engine.Animation;
using Billable.Engine.Injection;
using Billable.Engine.Paths;
using Billable.Engine.StateMachines;
using Billable.Engine.Tree;
using Billable.Modules.Behaviours;
using Billable.Modules.People;
using Billable.Modules.TimedJobs;
using Billable.Modules.Walk;
using Billable.Testing;

namespace Billable.Modules.Tests.People;

public sealed class PeopleTests : IDisposable
{
    /// <summary>
    /// Idle leads to Arrived on NAVIGATION_COMPLETED, which serves as a detector: a person still in
    /// Idle has received no completion event, not even a stray one.
    /// </summary>
    private const string Graph = """
        variables: { PeopleId: int }
        events: [WALK, HIRE, ERRAND, BOW, NAVIGATION_COMPLETED]
        states:
          Idle: { on: { WALK: Walk, HIRE: Hire, ERRAND: Turn, BOW: Bow, NAVIGATION_COMPLETED: Arrived } }
          Walk:
            do: [PeopleMoveToPoint: { worldPoint: [3, 0, 0], hasToLook: true, rotation: [0, 180, 0] }]
            on: { NAVIGATION_COMPLETED: Wave }
          Wave:
            do: [PeopleTriggerAnimation: { triggerName: wave, onAnimationFinishedEvent: WAVED }]
            on: { WAVED: Arrived }
          Hire: { steps: [Delay, HireSomebody, PeopleDespawn, PeopleStopMoving] }
          Turn: { do: [PeopleRotate: [0, 90, 0]], on: { NAVIGATION_COMPLETED: Fetch } }
          Fetch: { do: [Fetch], next: Arrived }
          Bow:
            do: [PeopleChangeAnimationState: { parameterName: bowing, parameterValue: true, onAnimationFinishedEvent: BOWED }]
            on: { BOWED: Rise }
          Rise: { do: [PeopleChangeAnimationState: { parameterName: bowing }], next: Arrived }
          Arrived: {}
        """;

    /// <summary>
    /// The wave and bow clips last one second, and the waiting times in the tests are chosen around
    /// that.
    /// </summary>
    private static readonly AnimatorController Figure = new AnimatorController("Figure")
        .Parameter("isMoving")
        .Parameter("bowing")
        .Trigger("wave")
        .State("idle")
        .State("wave", 1)
        .State("bow", 1)
        .Transition("idle", "bow", when: "bowing")
        .Transition(null, "wave", when: "wave");

    private readonly ScratchContent _content = new();
    private readonly JobViews _jobViews = new();
    private readonly TestStage _game;
    private readonly IPeopleSystem _people;

    public PeopleTests()
    {
        // The graph is written before anything can ask for it; BuildView's state machine refers to
        // it by the name person.
        _content.Write("behaviours/person.yaml", Graph);
        _game = new TestStage(
            builder =>
            {
                builder.Install(
                    new PeopleModuleInstaller(),
                    new PeopleDefaultsInstaller(new Template(BuildView)),
                    ActionSource.Of<PeopleTests>()
                );
                builder.Single<UnitWalkSystem>();
                builder.Single<Templates>();
                builder.Instance<ITimedJobViewsPool>(_jobViews);
            },
            _content.Folder
        );
        _game.Root.AddChild("Floor").Add(new NavigationArea { Size = new Vector3(12, 1, 12) });
        _people = _game.Get<IPeopleSystem>();
        _people.Initialize();
    }

    public void Dispose()
    {
        _game.Dispose();
        _content.Dispose();
    }

    [Fact]
    public void APersonWalksFacingAheadTurnsOnArrivalAndHearsItsAnimationEnd()
    {
        // From here, position plus direction is zero.
        var person = Enter(1, at: -Vector3.UnitX);
        // The walk covers 4 units, from x = -1 to 3. After one second the person faces along X at
        // yaw 90; by 3.3 seconds it has arrived, turned to 180 and begun to wave, and the end of
        // that clip leads to Arrived.
        person.SendEvent("WALK");
        Run(1);
        Assert.True(person.BaseView!.IsMoving);
        Assert.Equal(90, person.BaseView.Transform.Yaw, tolerance: 10);
        Run(2.3f);
        Assert.Equal("Wave", StateOf(person));
        Assert.False(person.BaseView.IsMoving);
        Assert.Equal(3, person.BaseView.Position.X, tolerance: 0.01);
        // Half a turn may be reported as 180 or -180, hence the absolute value.
        Assert.Equal(180, Math.Abs(person.BaseView.Transform.Yaw), tolerance: 0.1);
        Run(1);
        Assert.Equal("Arrived", StateOf(person));
    }

    [Fact]
    public void ANewCommandCutsATurnOrAPendingWalkShortWithoutAnEvent()
    {
        var person = Enter(1);
        // Each command cuts off the one before: the turn by a walk, that walk by another, and the
        // last by the teleport. Idle afterwards shows that none of them reported completion.
        person.Navigation.Look(Vector3.UnitZ);
        person.Navigation.MoveTo(new Vector3(5, 0, 0), Quaternion.Identity);
        Run(1);
        Assert.True(person.BaseView!.IsMoving);

        person.Navigation.MoveTo(new Vector3(-5, 0, 0), Quaternion.Identity);
        person.Navigation.Teleport(Vector3.UnitZ, Quaternion.Identity);
        Run(1);
        Assert.Equal(Vector3.UnitZ, person.BaseView.Position);
        Assert.Equal("Idle", StateOf(person));

        // A turn left to finish does raise the event, which proves that the silence before was not
        // a broken link.
        person.Navigation.Look(Vector3.UnitX);
        Run(1);
        Assert.Equal(90, person.BaseView.Transform.Yaw, tolerance: 0.1);
        Assert.Equal("Arrived", StateOf(person));
    }

    [Fact]
    public void AListenerAddedOnArrivalHearsOnlyOfItsOwnWalk()
    {
        var person = Enter(1);
        person.SendEvent("ERRAND");
        Run(1);
        // The end of the turn enters Fetch, which registers its listener during that very
        // notification. Hearing the turn's end would finish it too early, so it must still be
        // running here and end with its own walk of 3 units.
        Assert.Equal("Fetch", StateOf(person));
        Run(2);
        Assert.Equal("Arrived", StateOf(person));
    }

    [Fact]
    public void ABehaviourMayAddAndRemovePeopleDuringTheTick()
    {
        // The Hire state spawns person 3 and removes person 1 while the people are being ticked,
        // so the system's list changes during its own loop.
        Enter(1).SendEvent("HIRE");
        Enter(2);
        Run(TestStage.FrameTime * 2);
        Assert.Equal([2, 3], _people.Find(_ => true).Select(person => person.Model.Id));
        // The newcomer is already listed but has not entered a state; that takes one more frame.
        Assert.Null(StateOf(_people.Find(3)!));
        Run(TestStage.FrameTime);
        Assert.Equal("Idle", StateOf(_people.Find(3)!));
    }

    [Fact]
    public void AReusedViewKeepsNothingOfItsLastPerson()
    {
        var first = Enter(1);
        var view = first.BaseView!;
        first.SendEvent("WALK");
        Run(0.5f);
        first.DespawnFromWorld();
        // Read after the person has left, so a walk still attached to the view would show up as a
        // change of position.
        var leftAt = view.Position;
        Run(1);
        Assert.Equal(leftAt, view.Position);

        var second = Enter(2);
        Run(3);
        // The same view must carry the new id and a fresh Idle state, with nothing left of the
        // interrupted walk.
        Assert.Same(view, second.BaseView);
        Assert.Equal(2, view.Fsm.GetInt("PeopleId"));
        Assert.Equal("Idle", StateOf(second));
        Assert.False(view.IsMoving);
    }

    [Fact]
    public void AGeneratedIdIsNeverInUseAndAKnownIdKeepsItsPerson()
    {
        var person = _people.Spawn(6, "clerk");
        _people.Spawn(5, "clerk");
        // Person 5 was added last, yet the new id is 7, beyond the highest one in use.
        Assert.Equal(7, _people.GenerateUniqueId());
        Assert.Same(person, _people.Spawn(6, "clerk"));
        Assert.Null(_people.Spawn(8, "nobody"));
        _people.Dispose();
        Assert.Null(_people.FindFirst(_ => true));
    }

    [Fact]
    public void AJobsViewFollowsThePersonAndLingersASecond()
    {
        var person = Enter(1);
        // The job lasts 2 seconds, so the second tick of 1 ends it.
        var job = new TimedJobController(new TimedJobModel(1, 2, []), new TimedJobSpeedFactorDefaultService(), person.TimedJob);
        person.TimedJob.StartJob(_game.Stage.Injector.Inject(job));
        person.Navigation.Teleport(Vector3.One, Quaternion.Identity);
        person.TimedJob.Tick(1);
        Assert.Equal(Vector3.One, job.View?.Position);
        person.TimedJob.Tick(1);
        // The job is cleared at once, but its view is still out after 0.9 seconds and back in the
        // pool after 1.1.
        Run(0.9f);
        Assert.Null(person.TimedJob.CurrentJob);
        Assert.Equal(1, _jobViews.InUse);
        Run(0.2f);
        Assert.Equal(0, _jobViews.InUse);
    }

    [Fact]
    public void AnAnimationStateIsHeldUntilItsClipHasEnded()
    {
        var person = Enter(1);
        Run(0.1f);

        person.SendEvent("BOW");
        // Half a second is within the one-second clip, so the parameter must still be set. After
        // 1.5 seconds BOWED has led to Rise, which clears it by leaving out parameterValue.
        Run(0.5f);
        Assert.True(person.BaseView!.Animator!.GetBool("bowing"));

        Run(1);
        Assert.False(person.BaseView.Animator.GetBool("bowing"));
        Assert.Equal("Arrived", StateOf(person));
    }

    private static string? StateOf(PeopleController person) => ((Fsm)person.Fsm!).Machine.ActiveState?.Name;

    private static Node BuildView()
    {
        var node = new Node("Person");
        node.Add(new StateMachine("person"));
        node.Add<Fsm>();
        node.Add<Seeker>();
        node.Add(new PeopleDefaultView { Animator = node.Add(new Animator(Figure)) });
        return node;
    }

    private PeopleController Enter(int id, Vector3 at = default)
    {
        var person = _people.Spawn(id, "clerk")!;
        person.SpawnInWorld();
        // Placed after spawning, with an identity rotation, so each test starts from a known
        // position and facing.
        person.Navigation.Teleport(at, Quaternion.Identity);
        return person;
    }

    private void Run(float seconds)
    {
        var walk = _game.Get<UnitWalkSystem>();
        // Rounding to whole frames keeps a float quotient such as 1.9999 from changing the number
        // of ticks.
        for (var frames = MathF.Round(seconds / TestStage.FrameTime); frames > 0; frames--)
        {
            // Collects the walk job begun in the previous frame and delivers its events before a
            // new one starts, so an arrival is heard before the people are ticked.
            walk.EndJob();
            walk.ProcessEvents();
            walk.StartJob(TestStage.FrameTime);
            _people.Tick(TestStage.FrameTime);
            _game.Tick();
        }
    }

    private sealed class HireSomebody(IPeopleSystem people) : StateAction
    {
        protected override void OnEnter() => people.Spawn(people.GenerateUniqueId(), "clerk")!.SpawnInWorld();
    }

    private sealed class Fetch : PeopleStateMachineBaseAction, IPeopleNavigationEventsListener
    {
        public void OnTargetPointReached(PeopleController person) => Finish();

        public void OnPathNodeReached(PeopleController person, Vector3 directionNextNode) { }

        public void OnLookDirectionReached(PeopleController person) { }

        public void OnNavigationError(string errorMessage) => Assert.Fail(errorMessage);

        protected override void OnEnterInternal()
        {
            // Keeps the action open past its entry; Finish, called on arrival, is what lets the
            // graph go on to Arrived.
            KeepRunning();
            // Registered before the walk is ordered, so that its arrival cannot be missed.
            Person.Navigation.AddExternalEventsListener(this);
            Person.Navigation.MoveTo(new Vector3(3, 0, 0));
        }
    }

    private sealed class Templates : IPeopleStaticModelsService
    {
        /// <summary>
        /// Clerk is the one known template, which is why spawning a nobody gives null.
        /// </summary>
        public PeopleStaticModel? FindPeopleStaticModel(string id) => id == "clerk" ? new PeopleStaticModel { Id = id } : null;
    }

    private sealed class JobViews : ITimedJobViewsPool
    {
        /// <summary>
        /// Counts views handed out and not yet returned, which lets the job test see how long a
        /// view lingers.
        /// </summary>
        public int InUse { get; private set; }

        public ITimedJobView Spawn()
        {
            InUse++;
            return new Node("Job").Add<TimedJobDefaultView>();
        }

        public void Despawn(ITimedJobView? view) => InUse--;
    }
}
