namespace Billable.Engine.Timing;

/// <summary>The calendar time and the zone the player is in.</summary>
public interface IWallClock
{
    DateTime UtcNow { get; }

    TimeSpan ZoneOffset { get; }
}
