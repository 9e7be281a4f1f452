namespace Billable.Engine.Timing;

/// <summary>A calendar that moves only when told to, for scripted and repeatable runs.</summary>
public sealed class SimulatedWallClock : IWallClock
{
    public DateTime UtcNow { get; set; } = new(2026, 3, 2, 9, 0, 0, DateTimeKind.Utc);

    public TimeSpan ZoneOffset { get; set; }

    public void Advance(double seconds) => UtcNow = UtcNow.AddSeconds(seconds);
}
