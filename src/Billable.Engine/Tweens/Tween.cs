using Billable.Engine.Diagnostics;
using Billable.Engine.Tree;

namespace Billable.Engine.Tweens;

/// <summary>
/// Something that plays over time, from the next tween update on: never inside the call that makes it. It dies with its
/// owner. An error in a callback is logged and stops nothing. <see cref="TweenOptions"/> adjusts it before it starts.
/// </summary>
public abstract class Tween
{
    private bool _started;
    private bool _killed;
    private bool _busy;
    private bool _completeWhenFree;
    private int _loop;
    private float _elapsed;

    private protected Tween(Node? owner) => Owner = owner;

    public Node? Owner { get; }

    /// <summary>Of one loop, without the delay.</summary>
    public float Duration { get; private protected set; }

    public bool IsComplete { get; private set; }

    /// <summary>Waiting to start or playing: neither complete nor killed.</summary>
    public bool IsActive => !IsComplete && !_killed && Owner is not { IsAlive: false } && Parent is not { IsActive: false };

    internal Sequence? Parent { get; set; }

    internal float Delay { get; set; }

    /// <summary>Negative for no end.</summary>
    internal int Loops { get; set; } = 1;

    internal bool UsesRealTime { get; set; }

    internal Action? Started { get; set; }

    internal Action? Updated { get; set; }

    internal Action? Completed { get; set; }

    internal float TotalDuration => Loops < 0 ? float.PositiveInfinity : Delay + (Duration * Loops);

    /// <summary>Stops where it is and runs no callback.</summary>
    public void Kill() => _killed = true;

    /// <summary>Jumps to the end, running the remaining callbacks in order. An endless tween ends its current loop.</summary>
    public void Complete()
    {
        if (Loops < 0)
            Loops = _loop + 1;
        if (_busy)
            _completeWhenFree = true;
        else
            PlayTo(float.PositiveInfinity);
    }

    internal void Advance(float deltaTime) => PlayTo(_elapsed + deltaTime);

    internal void PlayTo(float time)
    {
        _elapsed = time;
        if (!IsActive || _busy || time < Delay)
            return;
        _busy = true;
        if (!_started)
        {
            _started = true;
            Raise(Started);
        }

        var ended = time >= TotalDuration;
        DrawLoops(time - Delay, ended);
        Raise(Updated);
        _busy = false;

        if (ended && IsActive)
        {
            IsComplete = true;
            Log.GuardEach(Completed);
        }
        else if (_completeWhenFree)
        {
            Complete();
        }
    }

    internal virtual void Rewind()
    {
        _started = false;
        _completeWhenFree = false;
        IsComplete = false;
        _loop = 0;
    }

    /// <summary>Shows the moment <paramref name="time"/> of a loop; infinity is its very end.</summary>
    private protected abstract void Draw(float time, int loop);

    private protected virtual void BeginNextLoop() { }

    private protected void Raise(Action? callback)
    {
        if (callback is not null && IsActive)
            Log.GuardEach(callback);
    }

    private void DrawLoops(float time, bool ended)
    {
        var loop =
            ended ? Loops - 1
            : Duration > 0 ? (int)(time / Duration)
            : _loop + 1;
        for (; _loop < loop && _loop != Loops - 1 && IsActive; _loop++)
        {
            Draw(float.PositiveInfinity, _loop);
            BeginNextLoop();
        }

        if (IsActive)
            Draw(ended ? float.PositiveInfinity : time - (_loop * Duration), _loop);
    }
}
