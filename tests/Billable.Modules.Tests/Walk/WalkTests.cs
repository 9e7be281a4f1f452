/*
 * Walks units over a floor and checks where they stand, when they arrive and what they report.
 * Each Walker is at once the unit being moved and the listener for its controller, and all
 * controllers share one UnitWalkSystem. A test gives orders through `Walk`, then calls Run, which
 * advances the engine and the system in small steps and returns the walker's position after each.
 * At the default speed of 2, a path of length 10 takes five seconds.
 */
using System.Numerics;
using Billable.Engine.Paths;
using Billable.Engine.Storage;
using Billable.Engine.Tree;
using Billable.Modules.Walk;
using Billable.Testing;

namespace Billable.Modules.Tests.Walk;

public sealed class WalkTests : IDisposable
{
    private readonly TestStage _game = new();
    private readonly UnitWalkSystem _system = new();
    private readonly Walker _walker;

    public WalkTests()
    {
        _game.Root.AddChild("Floor").Add(new NavigationArea { Size = new Vector3(30, 0, 30) });
        _walker = AddWalker();
    }

    private UnitWalkController Walk => _walker.Controller;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AWalkIsTimedBySpeedAndRetimedByPausesAndSpeedChanges()
    {
        // One second at speed 2 leads to x = 2, where the pause holds the walker. The new speed of
        // 4 covers the other 8 units in two seconds. The arrival is reported by a later pass of
        // the loop, hence 0 first and 1 after the extra quarter second.
        Walk.MoveWithPath([At(0, 0), At(10, 0)]);
        Run(1);
        Walk.Pause();
        Walk.ApplyNewSpeed(4);
        Run(2);
        Assert.Equal(At(2, 0), _walker.Position);

        Walk.Resume();
        Run(2);
        Assert.Equal(At(10, 0), _walker.Position);
        Assert.Equal(0, _walker.Arrivals);
        Run(0.25f);
        Assert.Equal(1, _walker.Arrivals);

        // Pausing and resuming a finished walk must neither restart it nor report it again.
        Walk.Pause();
        Walk.Resume();
        Run(1);
        Assert.Equal(1, _walker.Arrivals);
    }

    /// <summary>
    /// The first path turns by 90 degrees and becomes line, curve, line. The second bends by only
    /// about 4 degrees (0.35 over 5) and stays two straight lines.
    /// </summary>
    [Theory]
    [InlineData(5f, 5f, 3)]
    [InlineData(10f, 0.35f, 2)]
    public void OnlyRealCornersAreRounded(float x, float z, int count)
    {
        var segments = new UnitWalkModel(useCurves: true).Cut([At(0, 0), At(5, 0), At(x, z)], float.PositiveInfinity).ToList();

        Assert.Equal(count, segments.Count);
        Assert.All(
            segments.Where(segment => segment.IsCurve),
            curve => Assert.Equal(new(At(3.6f, 0), At(5, 1.4f), At(5, 0)), curve)
        );
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void AWalkCutShortEndsAtItsGoalAndArrivesOnlyIfAsked(bool fireEvents, int arrivals)
    {
        Walk.MoveWithPath([At(0, 0), At(10, 0)]);
        Run(1);

        Walk.FinishInstantly(fireEvents);
        // The 8 units left would take four seconds, so six are enough to expose a walk that had
        // secretly gone on.
        Run(6);

        Assert.Equal(At(10, 0), _walker.Position);
        Assert.Equal(arrivals, _walker.Arrivals);
    }

    [Fact]
    public void CloseCornersNeverSendTheWalkerBackwards()
    {
        // These corners are 1 apart, less than the 1.4 used for rounding, so neighbouring curves
        // would overlap if they were not shortened.
        Walk.MoveWithPath([At(0, 0), At(1, 0), At(1, 1), At(2, 1)]);

        var trail = Run(3);

        Assert.All(trail.Zip(trail.Skip(1)), step => Assert.True(step.Second.X >= step.First.X && step.Second.Z >= step.First.Z));
        Assert.Equal(At(2, 1), _walker.Position);
        Assert.Equal(1, _walker.Arrivals);
    }

    [Fact]
    public void RoundingAFoundPathDoesNotCutThroughTheWall()
    {
        // The wall covers z from -20 to 0 at x = 0, so the way leads around its end near the
        // origin.
        _game.Root.AddChild("Wall").Add(new Obstacle { Center = At(0, -10), Size = new Vector3(0.2f, 1, 20) });
        Walk.MoveWithPathfinding(At(-1, -5), At(1, -5));

        // The walker stands at the origin until its path is found, and that point lies inside the
        // zone forbidden below. The first position is therefore left out.
        var trail = Run(8).Skip(1);

        Assert.DoesNotContain(trail, point => Math.Abs(point.X) < 0.2f && point.Z < 0.1f);
        Assert.Equal(At(1, -5), _walker.Position);
        Assert.Equal(1, _walker.Arrivals);
    }

    [Fact]
    public void StoppingAlsoGivesUpThePathBeingSearchedFor()
    {
        Walk.MoveWithPathfinding(At(0, 0), At(3, 0));
        Walk.ForceStopWalk();
        // Moved far from the path, the walker would give itself away if the search result were
        // still applied.
        _walker.Position = At(9, 9);

        Run(3);

        Assert.Equal(At(9, 9), _walker.Position);
        Assert.Equal(0, _walker.Arrivals);
    }

    [Fact]
    public void AWalkStartedOnArrivalIsWalkedInFull()
    {
        // The first walk takes half a second and the second two, so three seconds suffice for
        // both. The second starts inside the arrival callback and must survive the end of the
        // first.
        _walker.OnFirstArrival = () => Walk.MoveWithPath([At(1, 0), At(1, 4)]);
        Walk.MoveWithPath([At(0, 0), At(1, 0)]);

        Run(3);

        Assert.Equal(At(1, 4), _walker.Position);
        Assert.Equal(2, _walker.Arrivals);
    }

    [Fact]
    public void ANamedWalkIsReplayedWithoutASearchEvenFromThePreferences()
    {
        Walk.MoveWithPathfinding(At(0, 0), At(4, 0), "door", "desk");
        Run(3);
        _system.Cache.Save(_game.Get<Preferences>());
        _system.Cache.Load(_game.Get<Preferences>());

        // The end points are deliberately wrong: the pair of names must bring back the stored path
        // from (0, 0) to (4, 0), of which one second covers 2 units.
        Walk.MoveWithPathfinding(At(9, 9), At(9, 9), "door", "desk");
        Run(1);

        Assert.Equal(At(2, 0), _walker.Position);
    }

    [Fact]
    public void AMissingWayIsReportedAndMovesNobody()
    {
        // At 40 long the wall overreaches the floor's 30, so there is no way around it.
        _game.Root.AddChild("Wall").Add(new Obstacle { Center = At(2, 0), Size = new Vector3(0.2f, 1, 40) });
        Walk.MoveWithPathfinding(At(0, 0), At(4, 0));

        Run(1);

        Assert.Contains("no way", _walker.Error);
        Assert.Single(_game.Log.TakeErrors());
        Assert.Equal(At(0, 0), _walker.Position);
        Assert.Equal(0, _walker.Arrivals);
    }

    [Fact]
    public void AFullSystemHandsOnTheSlotOfADestroyedWalker()
    {
        Walk.MoveWithPath([At(0, 0), At(1, 0)]);
        // Fills the system to its limit, so that the next walker gets no handle and one error is
        // logged.
        while (_system.CanCreateMoreUnits)
            _system.AddNewUnit(new Node("Other").Transform);
        Assert.Equal(UnitWalkController.NO_JOB_HANDLE, AddWalker().Controller.JobHandle);
        Assert.Single(_game.Log.TakeErrors());

        _walker.Node.Destroy();
        _game.Tick();
        var heir = AddWalker();
        heir.Controller.MoveWithPath([At(0, 0), At(0, 2)]);
        // The destroyed walker's slot already belongs to the heir, so this late dispose must not
        // take it away.
        Walk.Dispose();
        Run(2);

        Assert.Equal(At(0, 2), heir.Position);
        Assert.Equal(1, heir.Arrivals);
        Assert.Equal(0, _walker.Arrivals);
    }

    private static Vector3 At(float x, float z) => new(x, 0, z);

    private Walker AddWalker()
    {
        var walker = _game.Root.AddChild("Walker").Add<Walker>();
        walker.Controller = new UnitWalkController(walker.Node.Add<Seeker>(), walker, walker, useCurves: true);
        walker.Controller.Initialize(_system);
        return walker;
    }

    private List<Vector3> Run(float seconds)
    {
        // A 64th is exact in binary, so the added steps reach whole seconds without rounding error
        // and positions can be compared exactly.
        const float Step = 1f / 64;
        var trail = new List<Vector3>();
        for (var time = 0f; time < seconds; time += Step)
        {
            _game.Tick(deltaTime: Step);
            // The job started in one pass is ended in the next, before its events are handed out
            // and a new job starts.
            _system.EndJob();
            _system.ProcessEvents();
            _system.StartJob(Step);
            trail.Add(_walker.Position);
        }

        return trail;
    }

    private sealed class Walker : Component, INavigationUnit, INavigationEventsListener
    {
        public UnitWalkController Controller { get; set; } = null!;
        public Vector3 Position
        {
            get => Transform.Position;
            set => Transform.Position = value;
        }
        public Quaternion Rotation { get; set; }
        public float Speed { get; set; } = 2;
        public float RotationSpeed => 360;
        public bool IsMoving { get; set; }
        public Seeker? PathfindingSeeker => Node.Get<Seeker>();
        public int Arrivals { get; private set; }
        public string? Error { get; private set; }
        public Action? OnFirstArrival { get; set; }

        public void OnNavigationCompleted()
        {
            // Only the first arrival runs the callback; a walk started by it arrives too and would
            // otherwise start another without end.
            if (++Arrivals == 1)
                OnFirstArrival?.Invoke();
        }

        public void OnNavigationSegmentCompleted(Vector3 directionNextPoint) { }

        public void OnNavigationError(string errorMessage) => Error = errorMessage;
    }
}
