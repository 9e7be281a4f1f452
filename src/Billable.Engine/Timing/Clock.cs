namespace Billable.Engine.Timing;

/// <summary>Game time, real time and the calendar, all in seconds. The only source of time for game code.</summary>
public sealed class Clock(IWallClock wall)
{
    /// <summary>A longer frame is cut to this in game time.</summary>
    public const float MaxDeltaTime = 1f / 3f;

    public long Frame { get; private set; }

    /// <summary>How fast game time runs against real time.</summary>
    public float Scale { get; set; } = 1f;

    public float DeltaTime { get; private set; }

    public double GameTime { get; private set; }

    /// <summary>What the player has lived through since the last frame, so next to nothing of a standstill.</summary>
    public float RealDeltaTime { get; private set; }

    /// <summary>
    /// Whether the frame makes up for a standstill. That takes game time only, since the player has not lived through it.
    /// </summary>
    public bool IsMakingUp { get; private set; }

    /// <summary>Since start-up, including time spent in the background, but no standstill that was made up for.</summary>
    public double RealTime { get; private set; }

    public DateTime UtcNow => wall.UtcNow;

    public TimeSpan ZoneOffset => wall.ZoneOffset;

    public DateTime LocalNow => DateTime.SpecifyKind(UtcNow + ZoneOffset, DateTimeKind.Unspecified);

    /// <summary>
    /// Counts real time in which no frame ran. The host calls it before it reports a return from the background.
    /// </summary>
    public void Skip(double realSeconds) => RealTime += realSeconds;

    internal void Advance(float realDeltaTime, float missedTime = 0)
    {
        Frame++;
        RealDeltaTime = realDeltaTime;
        RealTime += realDeltaTime;
        IsMakingUp = missedTime > 0;
        DeltaTime = Math.Min(realDeltaTime + missedTime, MaxDeltaTime) * Scale;
        GameTime += DeltaTime;
    }
}
