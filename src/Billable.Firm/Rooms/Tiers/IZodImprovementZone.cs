namespace Billable.Firm.Rooms.Tiers;

/// <summary>A room with tiers of improvements.</summary>
public interface IZodImprovementZone
{
    ZodZoneImprovementSubController Improvements { get; }
}
