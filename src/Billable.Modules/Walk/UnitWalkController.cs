using System.Numerics;
using Billable.Engine.Diagnostics;
using Billable.Engine.Paths;

namespace Billable.Modules.Walk;

/// <summary>Walks one unit along found or given paths and tells its listener how far it has got.</summary>
public sealed class UnitWalkController(
    Seeker? seeker,
    INavigationUnit unit,
    INavigationEventsListener eventsListener,
    bool useCurves
)
{
    public const int NO_JOB_HANDLE = -1;

    private readonly UnitWalkModel _model = new(useCurves);
    private UnitWalkSystem? _walkSystem;
    private Vector3? _lastPointInPath;
    private Vector3 _lastDirectionInPath;
    private (string From, string To) _pointNames = ("", "");

    public bool IsInitialized { get; private set; }

    public bool IsPaused { get; private set; }

    /// <summary>The walker's slot in the walk system, kept across <see cref="Dispose"/>.</summary>
    public int JobHandle { get; private set; } = NO_JOB_HANDLE;

    internal bool HasSlot => _walkSystem?.Holds(JobHandle, unit.Transform) ?? false;

    private double Now => _walkSystem?.GetCurrentTime() ?? 0;

    public void Initialize(UnitWalkSystem walkSystem)
    {
        ForceStopWalk();
        _walkSystem = walkSystem;
        if (!HasSlot)
            JobHandle = walkSystem.AddNewUnit(unit.Transform);
        seeker?.PathCallback = OnPathCalculationCompleted;
        IsInitialized = true;
    }

    public void Dispose()
    {
        ForceStopWalk();
        seeker?.PathCallback = null;
        IsInitialized = false;
    }

    /// <summary>Sets off once the path has been found. A walk whose start has a name is remembered and replayed at once.</summary>
    public void MoveWithPathfinding(Vector3 fromPoint, Vector3 targetPoint, string from = "", string to = "")
    {
        ForceStopWalk();
        _pointNames = (from, to);
        _lastPointInPath = targetPoint;
        _lastDirectionInPath = new UnitWalkSegment(fromPoint, targetPoint).Direction;
        if (from.Length > 0 && _walkSystem?.GetFromCache(from, to) is { } cached)
        {
            Append(cached);
            StartWalk();
        }
        else if (seeker is null)
        {
            Fail("The walker has no seeker.");
        }
        else
        {
            seeker.StartPath(fromPoint, targetPoint);
        }
    }

    /// <summary>Does not stop a walk in progress: the points are queued behind it.</summary>
    public void MoveWithPath(IReadOnlyList<Vector3> points)
    {
        seeker?.CancelRequest();
        ResolvePath(points, leeway: float.PositiveInfinity);
        StartWalk();
    }

    /// <summary>Stops where the unit stands, without an event, and gives up any path still being searched for.</summary>
    public void ForceStopWalk()
    {
        seeker?.CancelRequest();
        _model.Clear();
        Halt();
    }

    public void OnSegmentCompleted()
    {
        _model.Advance();
        // The slot is written before the listener hears anything: it may start another walk at once.
        if (_model.Current is { InUse: true } next)
        {
            SetSlot(next);
            eventsListener.OnNavigationSegmentCompleted(next.Direction);
        }
        else
        {
            Halt();
            eventsListener.OnNavigationCompleted();
        }
    }

    public void Pause()
    {
        IsPaused = true;
        Halt();
    }

    public void Resume()
    {
        if (!IsPaused)
            return;
        IsPaused = false;
        ContinueFromHere();
    }

    /// <summary>A paused walker stays paused, and takes up the speed when it resumes.</summary>
    public void ApplyNewSpeed(float newSpeed)
    {
        unit.Speed = newSpeed;
        if (!IsPaused)
            ContinueFromHere();
    }

    public void FinishInstantly(bool fireEvents)
    {
        if (_lastPointInPath is { } end)
            unit.Transform.Position = end;
        ForceStopWalk();
        eventsListener.OnNavigationSegmentCompleted(_lastDirectionInPath);
        if (fireEvents)
            eventsListener.OnNavigationCompleted();
    }

    private void OnPathCalculationCompleted(PathResult path)
    {
        if (path.Error is { } error)
        {
            Fail(error);
            return;
        }

        ResolvePath(path.Points, path.Leeway);
        if (_pointNames.From.Length > 0)
            _walkSystem?.AddToCache(_pointNames.From, _pointNames.To, _model);
        StartWalk();
    }

    private void ResolvePath(IReadOnlyList<Vector3> points, float leeway)
    {
        if (points.Count < 2)
            return;
        unit.Transform.Position = points[0];
        Append(_model.Cut(points, leeway));
    }

    private void Append(IEnumerable<UnitWalkSegment> segments)
    {
        _model.Add(segments, Now, unit.Speed);
        if (_model.Segments is [.., var last])
        {
            _lastPointInPath = last.End;
            _lastDirectionInPath = last.Direction;
        }
    }

    private void StartWalk()
    {
        IsPaused = false;
        if (!HasSlot)
        {
            _model.Clear();
            Fail("The walker has no slot in the walk system.");
            return;
        }

        Go();
        eventsListener.OnNavigationSegmentCompleted(_model.Current.Direction);
    }

    private void ContinueFromHere()
    {
        if (!_model.Current.InUse)
            return;
        _model.Restart(unit.Transform.Position, Now, unit.Speed);
        Go();
    }

    private void Go()
    {
        SetSlot(_model.Current);
        _walkSystem?.AddUnitActive(this);
    }

    private void Halt()
    {
        SetSlot(default);
        _walkSystem?.RemoveUnitActive(this);
    }

    private void SetSlot(UnitWalkSegment segment)
    {
        if (HasSlot)
            _walkSystem!.SetSegment(JobHandle, segment);
    }

    private void Fail(string error)
    {
        Log.Error($"Failed to calculate pathfinding. \n Error: {error}");
        eventsListener.OnNavigationError(error);
    }
}
