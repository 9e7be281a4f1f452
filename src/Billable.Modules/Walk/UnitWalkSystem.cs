using Billable.Engine.Diagnostics;
using Billable.Engine.Tree;

namespace Billable.Modules.Walk;

/// <summary>
/// Places every walker on its current segment by the walk clock. Each frame the game calls <see cref="EndJob"/>,
/// <see cref="ProcessEvents"/> and <see cref="StartJob"/>, in that order.
/// </summary>
public sealed class UnitWalkSystem
{
    public const int MAX_SIMULATENOUS_PEOPLE = 2500;

    private readonly List<Transform> _transforms = [];
    private readonly List<UnitWalkSegment> _segments = [];
    private readonly List<UnitWalkController> _activeUnits = [];
    private readonly HashSet<UnitWalkController> _listed = [];
    private readonly HashSet<UnitWalkController> _unitsToRemove = [];

    // Not a float: an idle game stays open for days, long after a float stops resolving frames.
    private double _currentTime;

    public UnitWalkCache Cache { get; } = new();

    public bool CanCreateMoreUnits => _transforms.Count < MAX_SIMULATENOUS_PEOPLE || FindAbandonedSlot() >= 0;

    public void Initialize(double startTime = 0) => _currentTime = startTime;

    /// <returns>
    /// The unit's slot, which is its own until its node is destroyed, or <see cref="UnitWalkController.NO_JOB_HANDLE"/>.
    /// </returns>
    public int AddNewUnit(Transform visual)
    {
        if (FindAbandonedSlot() is var slot and >= 0)
        {
            _transforms[slot] = visual;
            _segments[slot] = default;
            return slot;
        }

        if (_transforms.Count == MAX_SIMULATENOUS_PEOPLE)
        {
            Log.Error("MAX SIMULTANEOUS PEOPLE achieved. It's impossible to create more");
            return UnitWalkController.NO_JOB_HANDLE;
        }

        _transforms.Add(visual);
        _segments.Add(default);
        return _transforms.Count - 1;
    }

    public double GetCurrentTime() => _currentTime;

    public UnitWalkSegment GetSegment(int slot) => _segments[slot];

    public void SetSegment(int slot, UnitWalkSegment segment) => _segments[slot] = segment;

    public void AddUnitActive(UnitWalkController unit)
    {
        _unitsToRemove.Remove(unit);
        if (_listed.Add(unit))
            _activeUnits.Add(unit);
    }

    public void RemoveUnitActive(UnitWalkController unit)
    {
        if (_listed.Contains(unit))
            _unitsToRemove.Add(unit);
    }

    public bool IsUnitActiveOrPending(UnitWalkController unit) => _listed.Contains(unit);

    /// <summary>Marks the end of the last placing. Nothing is ever pending: even a full crowd is placed within the call.</summary>
    public void EndJob() { }

    /// <summary>Moves each walker whose segment is over on to its next, one segment a frame at most.</summary>
    public void ProcessEvents()
    {
        for (int i = 0, count = _activeUnits.Count; i < count && i < _activeUnits.Count; i++)
        {
            var unit = _activeUnits[i];
            if (!unit.HasSlot)
                _unitsToRemove.Add(unit);
            else if (_segments[unit.JobHandle].EndTime < _currentTime && !_unitsToRemove.Contains(unit))
                Log.Guard(static walker => walker.OnSegmentCompleted(), unit);
        }

        foreach (var unit in _unitsToRemove)
        {
            _activeUnits.Remove(unit);
            _listed.Remove(unit);
        }

        _unitsToRemove.Clear();
    }

    public void StartJob(float deltaTime)
    {
        _currentTime += deltaTime;
        for (var slot = 0; slot < _segments.Count; slot++)
        {
            if (_segments[slot].InUse && _transforms[slot].Node.IsAlive)
                _segments[slot].Place(_transforms[slot], _currentTime);
        }
    }

    /// <summary>Stops every walk. The walkers keep their slots.</summary>
    public void Reset()
    {
        foreach (var unit in _activeUnits)
            unit.ForceStopWalk();
        _activeUnits.Clear();
        _listed.Clear();
        _unitsToRemove.Clear();
    }

    /// <summary>Lets go of every walker for good.</summary>
    public void Finish()
    {
        Reset();
        _transforms.Clear();
        _segments.Clear();
    }

    public UnitWalkSegment[]? GetFromCache(string from, string to) => Cache.Get(from, to);

    public void AddToCache(string from, string to, UnitWalkModel model) => Cache.Add(from, to, model);

    internal bool Holds(int slot, Transform visual) =>
        slot >= 0 && slot < _transforms.Count && _transforms[slot] == visual && visual.Node.IsAlive;

    private int FindAbandonedSlot() => _transforms.FindIndex(static transform => !transform.Node.IsAlive);
}
