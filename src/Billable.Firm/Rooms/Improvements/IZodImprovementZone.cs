namespace Billable.Firm.Rooms.Improvements;

/// <summary>A room with tiers of improvements.</summary>
public interface IZodImprovementZone
{
    ZodZoneImprovementSubController Improvements { get; }
}
