using System.Numerics;

namespace Billable.Modules.Cameras;

/// <summary>The feel of panning: the view eases after a target that the pointer drags and that glides on once let go.</summary>
internal sealed class PanMotion
{
    private const float FollowRate = 15f;

    /// <summary>How quickly the measured pace forgets: a pointer that rests for a fifth of a second throws nothing.</summary>
    private const float PaceRate = 20f;

    // In metres a second.
    private const float SlowestThrow = 1.5f;
    private const float FastestThrow = 90f;
    private const float RestingSpeed = 0.06f;

    private const float ArrivalDistance = 0.002f;

    private Vector3 _dragged;
    private Vector3 _velocity;

    public enumStatus Status { get; private set; }

    public Vector3 Target { get; set; }

    public void Grab(Vector3 focus) => Begin(enumStatus.SWIPE, focus);

    public void EaseTo(Vector3 target) => Begin(enumStatus.AUTOMOVE, target);

    public void Stop() => Begin(enumStatus.NONE, Target);

    public void Drag(Vector3 delta)
    {
        Target += delta;
        _dragged += delta;
    }

    public void Release(bool canThrow)
    {
        if (Status != enumStatus.SWIPE)
            return;
        var speed = canThrow ? _velocity.Length() : 0;
        Status = speed < SlowestThrow ? enumStatus.AUTOMOVE : enumStatus.INTERTIA;
        _velocity *= speed < SlowestThrow ? 0 : Math.Min(FastestThrow / speed, 1);
    }

    /// <summary>Measures the drag's pace, or carries the target along its glide.</summary>
    public void Advance(float deltaTime, float friction)
    {
        if (Status == enumStatus.SWIPE && deltaTime > 0)
        {
            _velocity = Vector3.Lerp(_dragged / deltaTime, _velocity, MathF.Exp(-PaceRate * deltaTime));
            _dragged = Vector3.Zero;
        }
        else if (Status == enumStatus.INTERTIA)
        {
            Target += _velocity * deltaTime;
            _velocity *= MathF.Exp(-friction * deltaTime);
        }
    }

    /// <summary>The view's next focus on its way to the target.</summary>
    public Vector3 Follow(Vector3 focus, float deltaTime)
    {
        var next = Vector3.Lerp(focus, Target, Math.Min(FollowRate * deltaTime, 1));
        if (Status != enumStatus.SWIPE && _velocity.Length() < RestingSpeed && Vector3.Distance(next, Target) < ArrivalDistance)
            Stop();
        return next;
    }

    private void Begin(enumStatus status, Vector3 target)
    {
        Status = status;
        Target = target;
        _velocity = Vector3.Zero;
        _dragged = Vector3.Zero;
    }
}
