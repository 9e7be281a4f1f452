namespace Billable.Engine.Animation;

/// <summary>A named state of an animator and the clip it plays.</summary>
public sealed record AnimatorState(string Name, AnimationClip Clip)
{
    /// <summary>In seconds, at a speed of 1.</summary>
    public float Length => Clip.Length;

    public float Speed { get; init; } = 1;

    /// <summary>A float parameter that multiplies the speed.</summary>
    public string? SpeedParameter { get; init; }

    /// <summary>Seconds over which the pose before it blends into this state.</summary>
    public float Fade { get; init; }
}
