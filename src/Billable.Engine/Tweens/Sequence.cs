using Billable.Engine.Tree;

namespace Billable.Engine.Tweens;

/// <summary>
/// Tweens, callbacks and other sequences on one timeline. Steps due at the same moment play in the order they were added.
/// </summary>
public sealed class Sequence : Tween
{
    private readonly List<(float At, Tween? Tween, Action? Callback)> _steps = [];
    private float _lastAppendedAt;
    private int _reached;

    internal Sequence(Node? owner)
        : base(owner) { }

    /// <summary>Plays a tween after everything added so far. From now on it is this sequence that drives it.</summary>
    public Sequence Append(Tween tween)
    {
        _lastAppendedAt = Duration;
        return Insert(_lastAppendedAt, tween);
    }

    /// <summary>Plays a tween together with the step appended last.</summary>
    public Sequence Join(Tween tween) => Insert(_lastAppendedAt, tween);

    public Sequence Insert(float at, Tween tween)
    {
        if (tween.Loops < 0 || tween.Parent is not null || tween == this)
            throw new ArgumentException("A sequence takes only tweens that end and that are in no sequence yet.", nameof(tween));
        tween.Parent = this;
        return Add(at, tween, null);
    }

    public Sequence AppendInterval(float seconds)
    {
        _lastAppendedAt = Duration;
        Duration += Math.Max(seconds, 0);
        return this;
    }

    public Sequence AppendCallback(Action callback)
    {
        _lastAppendedAt = Duration;
        return InsertCallback(_lastAppendedAt, callback);
    }

    public Sequence InsertCallback(float at, Action callback) => Add(at, null, callback);

    internal override void Rewind()
    {
        base.Rewind();
        BeginNextLoop();
    }

    private protected override void BeginNextLoop()
    {
        _reached = 0;
        foreach (var step in _steps)
            step.Tween?.Rewind();
    }

    private protected override void Draw(float time, int loop)
    {
        for (var i = 0; i < _steps.Count && _steps[i].At <= time && IsActive; i++)
        {
            var (at, tween, callback) = _steps[i];
            // Compared as the next step's time was summed, so that rounding cannot let that step overtake this one.
            tween?.PlayTo(time >= at + tween.TotalDuration ? float.PositiveInfinity : time - at);
            if (i < _reached)
                continue;
            _reached = i + 1;
            Raise(callback);
        }
    }

    private Sequence Add(float at, Tween? tween, Action? callback)
    {
        _steps.Insert(_steps.FindLastIndex(step => step.At <= at) + 1, (at, tween, callback));
        Duration = Math.Max(Duration, at + (tween?.TotalDuration ?? 0));
        return this;
    }
}
