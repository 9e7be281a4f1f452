/*
 * Reads UTC from the system and looks up the local zone's offset for that instant.
 */
namespace Billable.Engine.Timing;

/// <summary>The machine's own clock.</summary>
public sealed class SystemWallClock : IWallClock
{
    public DateTime UtcNow => TimeProvider.System.GetUtcNow().UtcDateTime;

    public TimeSpan ZoneOffset => TimeZoneInfo.Local.GetUtcOffset(UtcNow);
}
