using System.Numerics;
using Billable.Engine.Diagnostics;
using Billable.Engine.Tree;

namespace Billable.Engine.Collision;

/// <summary>Reports the trigger volumes that its node enters and leaves. Switching either side off counts as leaving.</summary>
public sealed class TriggerProbe : Component
{
    private readonly List<BoxCollider> _inside = [];
    private readonly List<BoxCollider> _found = [];
    private Question? _lastQuestion;
    private float _clearance;

    public event Action<BoxCollider>? Entered;

    public event Action<BoxCollider>? Exited;

    public float Radius { get; set; } = 0.25f;

    public IReadOnlyList<BoxCollider> Inside => _inside;

    protected override void OnLateUpdate()
    {
        var colliders = Stage.Get<Colliders>();
        var question = new Question(Transform.Position, Radius, colliders.TriggersVersion);
        if (WouldGetTheSameAnswer(question))
            return;

        _lastQuestion = question;
        _found.Clear();
        // A little less than measured, so that rounding never delays an entrance.
        _clearance = 0.99f * colliders.FindTriggers(question.Position, Radius, _found);
        LeaveTheRest();
        // By index: a handler may disable this probe, which empties the list.
        for (var i = 0; i < _found.Count; i++)
        {
            if (_inside.Contains(_found[i]))
                continue;
            var volume = _found[i];
            _inside.Add(volume);
            volume.Notify(this, entered: true);
            Log.GuardEach(Entered, volume);
        }
    }

    protected override void OnDisabled()
    {
        _lastQuestion = null;
        _found.Clear();
        LeaveTheRest();
    }

    // Most probes stand still, or walk about well inside a trigger and far from any other.
    private bool WouldGetTheSameAnswer(Question question)
    {
        if (_lastQuestion is not { } last || question with { Position = last.Position } != last)
            return false;
        return question.Position == last.Position
            || (Vector3.Distance(question.Position, last.Position) <= _clearance && ReachesAllFound(question.Position));
    }

    private bool ReachesAllFound(Vector3 position)
    {
        foreach (var volume in _found)
        {
            if (!volume.Overlaps(position, Radius))
                return false;
        }

        return true;
    }

    private void LeaveTheRest()
    {
        for (var i = _inside.Count - 1; i >= 0; i = Math.Min(i, _inside.Count) - 1)
        {
            var volume = _inside[i];
            if (_found.Contains(volume))
                continue;
            _inside.RemoveAt(i);
            volume.Notify(this, entered: false);
            Log.GuardEach(Exited, volume);
        }
    }

    private readonly record struct Question(Vector3 Position, float Radius, int TriggersVersion);
}
